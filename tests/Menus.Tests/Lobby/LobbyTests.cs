/*
 * Plays through the lobby window as host, member or friend at a shared device and checks seats,
 * buttons, focus, dialogs and the start of a game. Most tests enter with a `SampleRoom`, whose
 * `Asked` list records in order what the window wanted from the room. Two use a real `LobbyModel`
 * on an offline connection, because there the outcome depends on the model's own rules. `Push`,
 * `Click` and `Enter` wait until everything has settled; tests about timing use `Program`
 * directly.
 */
using Ludaro.Stage.Samples.Windows;
using Multiplay;
using R3;
using UiModel;

namespace Ludaro.Menus.Tests;

public sealed class LobbyTests : LobbyHand
{
    /// <summary>
    /// Of three people a host can kick the two others. States can be chosen among friends but not
    /// in a public room, and offline there is neither a code nor an invitation.
    /// </summary>
    [Theory]
    [InlineData(PlayMode.Online, RoomType.WithFriendsAllGames, true, "With friends: Code How Invite Option Enter, 2 kicks, 3 states, computers")]
    [InlineData(PlayMode.Online, RoomType.WithAnyone, true, "With anyone: Code How Invite Option Enter, 2 kicks, 0 states, computers")]
    [InlineData(PlayMode.Online, RoomType.WithFriendsAllGames, false, "With friends: Code How Invite, 0 kicks, 0 states")]
    [InlineData(PlayMode.Offline, RoomType.WithFriendsAllGames, true, "On this device: How Option Enter, 2 kicks, 3 states, computers")]
    public void EverybodySeesWhatTheyCanDo(PlayMode mode, RoomType type, bool isHost, string expected)
    {
        var lobby = Enter(new SampleRoom(3, 1)
        {
            PlayMode = mode,
            RoomType = new ReactiveProperty<RoomType>(type),
            IsHost = new ReactiveProperty<bool>(isHost),
        });
        // Cuts a name at its first space, so "How To Play" appears as "How" in the expected text.
        var buttons = new[] { "Code", "How To Play", "Invite", "Option", "Enter" }
            .Where(name => lobby.Find($"Button Stack/{name} Button").Active).Select(name => name.Split(' ')[0]);
        var seen = $"{lobby.Find<VelkText>("Visiblity Button/Text").Text}: {string.Join(' ', buttons)}, "
            + $"{Count("Kick Button")} kicks, {Count("Type Button")} states{(lobby.Find("NPC").Active ? ", computers" : "")}";
        Assert.Equal(expected, seen);

        int Count(string name) => lobby.FindAll($"Player/{name}").Count(button => button.ActiveInTree);
    }

    [Fact]
    public void WhoWantsOneMoreComputerThanThereAreSeatsIsToldSo()
    {
        // Three people and four computers take seven of eight seats. The first click fills the
        // last seat without a word, and the second one raises the alert.
        var lobby = Enter(new SampleRoom(3, 4));
        foreach (var isFull in new[] { false, true })
        {
            Program.Click(lobby.Find("Add NPC Button"));
            Program.Pass(0.5);
            Assert.Equal(isFull, Program.Canvas.FindAll("Alert").Count > 0);
        }
    }

    [Fact]
    public void AGamepadReachesEverything()
    {
        var room = new SampleRoom(3, 0);
        var lobby = Enter(room);
        Assert.Equal("Enter Button", Focus);
        Push(UiControlInput.Left, UiControlInput.Submit);
        Assert.Equal("Type Button", Focus);
        Assert.Equal("SetPlayerState 0 Audience", room.Asked[^1]);
        // The first Submit is on the kick button and the second confirms, so a single press sends
        // nobody away.
        Push(UiControlInput.Down, UiControlInput.Left, UiControlInput.Submit, UiControlInput.Submit);
        Assert.Equal($"Kick {SamplePeople.Get(1).UserId}", room.Asked[^1]);
        Push(UiControlInput.Down, UiControlInput.Down, UiControlInput.Left, UiControlInput.Submit, UiControlInput.Submit);
        Push(UiControlInput.Right, UiControlInput.Submit);
        Assert.Equal(["AddNpc", "AddNpc", "RemoveNpc"], room.Asked[^3..]);
        // Three people less the one kicked, two computers added and one removed: 3 - 1 + 2 - 1 =
        // 3.
        Assert.Equal("3/8", lobby.Find<VelkText>("Players/Num").Text);

        Push(UiControlInput.Right, UiControlInput.Up, UiControlInput.Submit, UiControlInput.Right);
        Assert.Equal(DiceMorvane.ExpansionDie, room.GameRule.CurrentValue.DiceMorvane);
        // Closing the house rules returns the focus to the button that opened them, and the
        // changed rule is already in the title.
        Push(UiControlInput.Cancel);
        Assert.Equal("Option Button", Focus);
        Assert.Equal("Morvane/Special die", lobby.Find<VelkText>("Game/Title/Text").Text);
        // The first Cancel asks whether to leave and the second declines. Only Cancel followed by
        // Submit leaves, closing the window before the room.
        Push(UiControlInput.Cancel, UiControlInput.Cancel);
        Assert.DoesNotContain("LeaveRoom", room.Asked);
        Push(UiControlInput.Cancel, UiControlInput.Submit);
        Assert.Equal(["Close", "LeaveRoom"], room.Asked[^2..]);
        Assert.Equal(0, room.DisableInputsCount.Value);
    }

    [Fact]
    public void AStickThatIsHeldWhileTheHouseRulesOpenMovesNothingBelowThem()
    {
        var lobby = Enter(new SampleRoom(3, 0));
        var friend = Program.Connect(1);
        // The stick moves the focus from "Enter" up to "Option" and stays tilted while the rules
        // open. `Click` then waits 1.5 seconds, time enough for repeats to move the focus below if
        // they got through.
        friend.Tilt(right: false, System.Numerics.Vector2.UnitY);
        Program.Frames(2);
        Assert.Equal("Option Button", Focus);
        Click(lobby.Find("Option Button"));
        friend.Tilt(right: false, default);
        Push(UiControlInput.Cancel);
        Assert.Equal("Option Button", Focus);
    }

    /// <summary>The second one isn't asked whether to leave the table, and comes there a moment later.</summary>
    [Theory]
    [InlineData(0.05)]
    [InlineData(0.1)]
    [InlineData(0.2)]
    [InlineData(0.4)]
    public void TwoWhoCloseTheHouseRulesCloseNothingElse(double seconds)
    {
        Enter(new SampleRoom(3, 0));
        var friend = Program.Connect(1);
        Push(UiControlInput.Up, UiControlInput.Submit);
        Program.Press(UiControlInput.Cancel);
        // The friend's Cancel comes while the rules are closing or just after. It must be dropped,
        // for otherwise it would reach the lobby and open the question whether to leave.
        Program.Pass(seconds);
        Program.Press(UiControlInput.Cancel, friend);
        Program.Pass(Settled);
        Assert.Equal("Option Button", Focus);
        // Proves that the friend isn't shut out for good: once all has settled, the same press
        // does open the question.
        Program.Press(UiControlInput.Cancel, friend);
        Program.Pass(Settled);
        Assert.Equal("OK Button", Focus);
    }

    [Fact]
    public void TheFocusStaysInSightWhenAnotherMemberBecomesHost()
    {
        var isHost = new ReactiveProperty<bool>(true);
        Enter(new SampleRoom(3, 0) { IsHost = isHost });
        Assert.Equal("Enter Button", Focus);
        // Without the host's role "Enter" disappears, so the focus has to move to a button that is
        // still visible, here "Invite". Further down the same happens from "Type", which a member
        // doesn't have either.
        Program.Do(() => isHost.Value = false);
        Program.Pass(Settled);
        Assert.Equal("Invite Button", Focus);
        Push(UiControlInput.Left);
        Assert.Equal("Invite Button", Focus);
        Program.Do(() => isHost.Value = true);
        Program.Pass(Settled);
        Push(UiControlInput.Left);
        Assert.Equal("Type Button", Focus);
        Program.Do(() => isHost.Value = false);
        Program.Pass(Settled);
        Assert.Equal("Invite Button", Focus);
    }

    [Fact]
    public void NobodyIsTakenAwayBeforeHavingLeft()
    {
        var room = new SampleRoom(4, 0);
        var lobby = Enter(room);
        Program.Heard();
        var seats = room.Seats;
        // The second person leaves, and the third 0.2 seconds later, in the middle of the first
        // one's animation. The sound comes at once, but both names stay in their rows until the
        // way out is over, here still 0.45 seconds after the first change.
        Program.Do(() => room.Seats = [seats[0], seats[2], seats[3]]);
        Assert.Equal([Se.CommonMemberLeave], Program.Heard());
        Program.Pass(0.2);
        Program.Do(() => room.Seats = [seats[0], seats[3]]);
        Program.Pass(0.1);
        Assert.Equal("Mira Otto ゆきんこ WWWWWWWWWW", Names());
        Program.Pass(0.15);
        Assert.Equal("Mira Otto ゆきんこ WWWWWWWWWW", Names());
        Program.Pass(1);
        Assert.Equal("Mira WWWWWWWWWW", Names());
        Program.Heard();
        // Somebody comes back at the front, so new seats have to follow the order of the room
        // rather than be appended.
        Program.Do(() => room.Seats = [seats[1], seats[0], seats[3]]);
        Assert.Equal([Se.CommonMemberJoin], Program.Heard());
        Program.Pass(1);
        Assert.Equal("Otto Mira WWWWWWWWWW", Names());
        // One single X among the visible rows means that no row has stopped halfway while sliding
        // in or aside.
        Assert.Single(lobby.FindAll("Player/Name").Where(row => row.ActiveInTree).Select(row => row.Transform.Position.X).Distinct());

        string Names() => string.Join(' ', lobby.FindAll("Player/Name/Text")
            .Where(text => text.ActiveInTree).Select(text => text.Get<VelkText>()!.Text));
    }

    [Fact]
    public void WhatSomebodySaysStandsAtTheirSeatForAWhile()
    {
        var room = new SampleRoom(3, 0);
        // Keeps the balloons of the taken seats, so that the positions in the array match the
        // three people.
        var balloons = Enter(room).FindAll("Player/Chat Message").Where(balloon => balloon.Parent!.Active).ToArray();
        Program.Do(() => room.Said.OnNext(new DisplayChatMessage(false, SamplePeople.Get(1), new TextChatBody("Ready?"))));
        Program.Pass(1);
        Assert.Equal([false, true, false], balloons.Select(balloon => balloon.Active));
        Program.Pass(5);
        Assert.DoesNotContain(balloons, balloon => balloon.Active);
    }

    /// <summary>
    /// One person alone gets a computer first, two start as they are, and with seven nothing is
    /// asked of the room.
    /// </summary>
    [Theory]
    [InlineData(1, "AddNpc GameStart")]
    [InlineData(2, "GameStart")]
    [InlineData(7, "")]
    public void TheHostStartsWithEnoughPlayers(int people, string asked)
    {
        var room = new SampleRoom(people, 0);
        var lobby = Enter(room);
        Click(lobby.Find("Enter Button"));
        // The number of dialogs differs between the cases, so Submit is repeated until the lobby
        // is on top again. This relies on Submit closing each of them.
        while (Page != lobby)
            Push(UiControlInput.Submit);
        Assert.Equal(asked, string.Join(' ', room.Asked));
        Assert.Equal(0, room.DisableInputsCount.Value);
    }

    /// <summary>However long ago somebody has pressed a key.</summary>
    [Fact]
    public void ComputersThatPlayOnBeginTheNextGameByThemselves()
    {
        // Pressed before demo mode is switched on, to show that an earlier key doesn't stop the
        // automatic start. The exact list also proves that it starts once and not repeatedly in
        // ten seconds.
        Program.Press(UiControlInput.Submit);
        Static.Repository.Save(new EnableDemoMode());
        var room = new SampleRoom(2, 0);
        Enter(room);
        Program.Pass(10);
        Assert.Equal(["GameStart"], room.Asked);
    }

    [Fact]
    public void OnePersonAndTwoComputersPlayOneGameOnThisDevice()
    {
        Program.Await(() => Static.Repository.Commit(Command.Save(new UnlockedItems([], [], 0))));
        var room = Program.Await(() => OfflineMode.Connect().CreateRoom(GameTitle.Zentro, SamplePeople.Get(0), [], 7, true));
        var connection = Program.Do(() => new Connection(room.Value, 7));
        // A real model instead of a sample, since the computers have to be seated by its own
        // logic. The `SampleRoom` given to the view below isn't the room being played in.
        var model = Program.Do(() => new LobbyModel(new ModelRoot(), connection, () => Task.CompletedTask, true, null, Language.English));
        var view = new LobbyWindow(model, Shelf, Box, new OutGameBackgroundExpansionOperator(), new SampleRoom(1, 0), default);
        Program.Await(() => WindowManager.Instance.OpenAsync(model, view, WindowLayer.Options));
        Program.Pass(Settled);
        // The first Submit presses the start button and the second accepts the offer to play
        // against computers.
        Push(UiControlInput.Submit, UiControlInput.Submit);
        Assert.Equal(["Mira", "Computer A", "Computer B"], model.InGamePlayers!.Select(player => player.Name.ToString()));
        Assert.Equal(0, model.DisableInputsCount.Value);
        Program.Await(model.QuitGame);
        // After the game the two computers are gone again and the person is left alone in the
        // lobby.
        Assert.Single(model.LobbyPlayerList.CurrentValue.Players);
    }

    /// <summary>Beside enough names it isn't players that are missing.</summary>
    [Theory]
    [InlineData(2, "Everyone needs their own device for this game.\nLet Mira play against computers?")]
    [InlineData(6, "Everyone needs their own device for this game.\nTo play together here, choose another game.")]
    public void FriendsAtOneDeviceAreToldThatEachNeedsTheirOwn(int guests, string said)
    {
        Program.Await(() => Static.Repository.Commit(Command.Save(new UnlockedItems([], [], 0))));
        var me = SamplePeople.Get(0);
        GuestPlayer[] friends =
            [.. Enumerable.Range(1, guests).Select(i => new GuestPlayer(me.UserId, new($"Guest {i}"), me.Icon, default, i, 0))];
        var room = Program.Await(() => OfflineMode.Connect().CreateRoom(GameTitle.Zentro, me, friends, 7, true));
        var model = Program.Do(() => new LobbyModel(
            new ModelRoot(), new Connection(room.Value, 7), () => Task.CompletedTask, true, null, Language.English));
        var view = new LobbyWindow(model, Shelf, Box, new OutGameBackgroundExpansionOperator(), new SampleRoom(1, 0), default);
        Program.Await(() => WindowManager.Instance.OpenAsync(model, view, WindowLayer.Options));
        Program.Pass(Settled);
        Push(UiControlInput.Submit);
        // The text holds word joiners (U+2060), which are invisible and only govern line breaks.
        // They are removed because the comparison would fail on them.
        Assert.Equal(said, Page.Find<VelkText>("Content/Text").Text.Replace("\u2060", ""));
    }

    [Fact]
    public void FriendsAtATableForTwoAreToldThatComputersHaveNoSeat()
    {
        // Two people already fill the maximum of two, so no computer can be offered and the
        // message has to speak of seats.
        Enter(new SampleRoom(2, 0)
        {
            GameRule = new ReactiveProperty<GameRule>(GameRule.DefaultOnline(GameTitle.Krandel)),
            LobbyPlayerMax = new ReactiveProperty<int>(2),
        });
        Push(UiControlInput.Submit);
        Assert.Contains("This table has too few seats", Page.Find<VelkText>("Content/Text").Text);
    }

    /// <param name="chosen">How many controllers were chosen for the table before.</param>
    [Theory]
    [InlineData(3, 3, false, "GameStart")]
    [InlineData(3, 1, false, "connect GameStart")]
    [InlineData(3, 1, true, "connect A controller is missing")]
    public void AGameWithAControllerForEverybodyWaitsForThem(int people, int chosen, bool goesBack, string expected)
    {
        // With three controllers mapped for three people the game starts at once. With one mapped
        // the connect flow is called first, and if it reports going back, the start is given up.
        ControllerId[] ids = [.. Enumerable.Range(0, people).Select(i => new ControllerId(i))];
        Static.Repository.Save(new ControllerMap(
            ids.Take(chosen).Index().ToDictionary(entry => entry.Index, entry => entry.Item), new DefaultControllerConnectOptions(people)));
        var room = new SampleRoom(1, 0)
        {
            PlayMode = PlayMode.Offline,
            GameRule = new ReactiveProperty<GameRule>(GameRule.DefaultOffline(GameTitle.Ferrow)),
        };
        // Adds the guests after the one person already seated. They carry the user id of the room,
        // so all of them belong to this device.
        room.Seats = [.. room.Seats, .. Enumerable.Range(1, people - 1).Select(i => new LobbyPlayer(
            new GuestPlayer(room.UserId, new($"Guest {i}"), SamplePeople.Get(i).Icon, default, i, 0), LobbyPlayerState.Play))];
        InputManager.ControllerConnectFlow = _ =>
        {
            room.Asked.Add("connect");
            return Task.FromResult((ids, goesBack));
        };
        var lobby = Enter(room);
        Click(lobby.Find("Enter Button"));
        // The flow is set on a static member and not on an object of this test, so it is taken
        // back once the click has been dealt with.
        InputManager.ControllerConnectFlow = null;
        // Stands for any window above the lobby: the words are the test's own and aren't read from
        // the screen.
        var told = Page == lobby ? [] : new[] { "A controller is missing" };
        Assert.Equal(expected, string.Join(' ', [.. room.Asked, .. told]));
    }

    [Fact]
    public void APublicRoomRestsAfterAGameAndThenInvitesToTheNext()
    {
        // A `PlayCount` of 1 stands for a game already played. The button then counts down, still
        // showing 9 after the 1.5 seconds of `Enter`, and a click in that time does nothing.
        var room = new SampleRoom(2, 0) { RoomType = new ReactiveProperty<RoomType>(RoomType.WithAnyone), PlayCount = 1 };
        var lobby = Enter(room);
        var (start, hint) = (lobby.Find("Enter Button"), lobby.Find("Game Start Attention"));
        Assert.StartsWith("Start in 9", start.Find<VelkText>("Text").Text);
        Click(start);
        Assert.Empty(room.Asked);
        Program.Pass(8);
        Assert.Equal(("Start", 0), (start.Find<VelkText>("Text").Text, hint.Transform.LocalScale.X));
        // The hint waits a little longer than the button: it is still at scale 0 when "Start"
        // appears, shows two seconds later and goes away with the click.
        Program.Pass(2);
        Assert.InRange(hint.Transform.LocalScale.X, 0.8f, 1.1f);
        Click(start);
        Assert.Equal((0, "GameStart"), (hint.Transform.LocalScale.X, room.Asked[^1]));
    }

    [Fact]
    public void TheRulesCloseWhenAnotherGameIsChosenOrTheLobbyEnds()
    {
        var lobby = Enter(new SampleRoom(2, 0));
        Click(lobby.Find("Option Button"));
        Assert.Equal("Lobby Option", Page.Name);
        // The rules belong to the game on the shelf, so another title has to close them and leave
        // the lobby itself open.
        Program.Do(() => Shelf.Value = GameTitle.Tessaly);
        Program.Pass(Settled);
        Assert.Same(lobby, Page);
        Click(lobby.Find("Option Button"));
        Assert.Equal("Lobby Option", Page.Name);
        Program.Do(lobby.Destroy);
        Program.Pass(Settled);
        // An empty list shows that the rules window went along with the lobby, although `Destroy`
        // was called on the lobby alone.
        Assert.Empty(WindowManager.Instance.Windows.CurrentValue);
    }

    [Fact]
    public void TheBannerOfAnOpeningNamesThePlayerWhereSeveralShareADevice()
    {
        var player = new SampleRoom(1, 0).InGamePlayers![0];
        var (shown, silent) = (new IntroWindow(enabled: true), new IntroWindow(enabled: false));
        // The disabled banner is checked before the other is opened, because `Page` looks at the
        // uppermost window. The enabled one stays hidden until it is given a player, and null
        // hides it again.
        Open(silent);
        Program.Do(() => silent.Show(player));
        Assert.False(Page.Active);
        Open(shown);
        Assert.False(Page.Active);
        Program.Do(() => shown.Show(player));
        Assert.True(Page.Active);
        Assert.Equal("Your turn, Mira!", Page.Find<VelkText>("Text").Text);
        Program.Do(() => shown.Show(null));
        Assert.False(Page.Active);
    }
}
