/*
 * Drives the window that lies over a running game, `CommonInGameWindow`, with simulated pads, keys
 * and mouse, and checks its turn banner, clock, attention balloon and menu. A test usually builds
 * a `SampleRoom`, opens the window over it with `Open`, sends input through `program`, lets time
 * pass by hand and then reads scene objects, sounds or the requests noted in `room.Asked`. Where
 * several people sit at one device, `Share` registers them, opens the window and maps controllers
 * to them. Windows, controllers and asked players are reached through static members, so the order
 * of steps within a test matters.
 */
using System.Numerics;
using Ludaro.Stage.Samples.Windows;
using R3;
using Ui.UiElements;

namespace Ludaro.Menus.Tests;

/// <summary>The header of a table, and the menu that it opens.</summary>
public sealed class InGameTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of this class for each test case and disposes it afterwards, so
    /// no case inherits the windows or devices of another case's program.
    /// </summary>
    private readonly MenusProgram program = new();
    /// <summary>
    /// Starts with the host's own id alone. A change has to assign a new array, since writing into
    /// the present one would notify nobody.
    /// </summary>
    private readonly ReactiveProperty<UserId[]> online = new([new("0")]);

    public void Dispose() => program.Dispose();

    [Theory]
    [InlineData("own", "Your turn!", false)]
    [InlineData("own with guests", "Your turn, Mira!", true)]
    [InlineData("other device", "Play for Mira!", true)]
    [InlineData("taken over", "Play for Mira!", true)]
    [InlineData("computer", "Your turn!", false)]
    [InlineData("not me", "Mira's turn", false)]
    public void TheBannerSaysWhoHasToAct(string who, string text, bool showIcon)
    {
        var (name, self, other) = (new UserName("Mira"), new UserId("0"), new UserId("9"));
        // Two labels end in the last arm and get the same player with a foreign id. "other device"
        // and "not me" differ just in the flag passed to `GetTurnText`: true gives "Play for
        // Mira!" without regard to the id, false gives "Mira's turn".
        IPlayer player = who switch
        {
            "own" => new UserPlayer(self, name, default, default, HasGuest: false),
            "own with guests" => new UserPlayer(self, name, default, default, HasGuest: true),
            "taken over" => new GuestPlayer(self, name, default, default, 1, ConvertFromNpcIndex: 1),
            "computer" => new NpcPlayer(name, default, default, default, 1),
            _ => new UserPlayer(other, name, default, default, HasGuest: false),
        };
        var texts = ShippedTexts.English.GetTranslator<UiText>();
        Assert.Equal((text, showIcon), CommonInGameWindow.GetTurnText(new SampleRoom(2, 0), texts, who != "not me", player));
    }

    [Fact]
    public void ATurnIsAnnouncedToThePlayerWhoseItIs()
    {
        var room = new SampleRoom(1, 2);
        var header = Open(room);
        var banner = header.Root.Find("Your Turn");
        // Taken before the first turn, so that any offset an animation leaves behind shows up in
        // the later comparisons.
        var home = banner.Transform.LocalPosition;
        // Empties the list of sounds, so that the next call returns just what the turn has played.
        program.Heard();

        // `Do` hands back the running task without waiting for it, which lets the test look into
        // the middle of the announcement: banner and rumble are on after 0.5 seconds, and all is
        // over after 1.4.
        var turn = program.Do(() => header.View.TurnStart(room.InGamePlayers![0], header.View.Time, default, default));
        Assert.Equal([Se.CommonTurnMe], program.Heard());
        program.Pass(0.5);
        Assert.True(banner.Active && program.Pad.Motors.Low > 0);
        program.Pass(0.9);
        Assert.True(turn.IsCompletedSuccessfully);
        AssertAway();

        using var cancel = new CancellationTokenSource();
        // A turn is cancelled 0.1 seconds in and the next begins before any frame has passed. The
        // cancelled one must neither hide the banner that now belongs to its successor nor leave
        // it displaced, hence the check of both `Active` and the position half a second later.
        turn = program.Do(() => header.View.TurnStart(room.InGamePlayers![0], header.View.Time, cancel.Token, default));
        program.Pass(0.1);
        cancel.Cancel();
        var next = program.Do(() => header.View.TurnStart(room.InGamePlayers![0], header.View.Time, default, default));
        program.Pass(0.5);
        Assert.True(turn.IsCanceled && banner.Active);
        Assert.Equal(home, banner.Transform.LocalPosition);
        program.Await(() => next);
        AssertAway();

        program.Heard();
        // The turn of somebody else has its own sound and no banner. The clock, started with false
        // as its last argument, still reads 10 more than two seconds later, whereas the clock test
        // further down passes true and sees the number fall.
        program.Do(() => header.View.Time.Start(10, false, false));
        program.Await(() => header.View.TurnStart(room.InGamePlayers![1], header.View.Time, default, default));
        Assert.Equal([Se.CommonTurnOthers], program.Heard());
        Assert.False(banner.Active);
        program.Pass(2.1);
        Assert.Equal("10", header.Root.Find<VelkText>("Time/Current").Text);

        // Compares position and activity together, so a banner that is hidden but stands in the
        // wrong place fails as well.
        void AssertAway() => Assert.Equal((home, false), (banner.Transform.LocalPosition, banner.Active));
    }

    [Fact]
    public void AHostWhoPlaysAloneInPublicHearsThatSomebodyHasCome()
    {
        // Alone in a public room the balloon is there with scale 0. It grows to about 1 when a
        // second id comes online and shrinks back within half a second when that id goes.
        var isPublic = new ReactiveProperty<RoomType>(RoomType.WithAnyone);
        var header = Open(new SampleRoom(1, 3) { RoomType = isPublic, OnlineMembers = online });
        var balloon = header.Root.Find("Attention");
        program.Pass(3);
        Assert.Equal(0, balloon.Transform.LocalScale.X);
        program.Do(() => online.Value = [new("0"), new("1")]);
        program.Pass(2.1);
        Assert.InRange(balloon.Transform.LocalScale.X, 0.9f, 1.1f);
        program.Do(() => online.Value = [new("0")]);
        program.Pass(0.5);
        Assert.Equal(0, balloon.Transform.LocalScale.X);
        // With two people at the table the balloon isn't merely scaled to 0 but inactive. The
        // lookup starts from the window just opened, because the first one is still there and has
        // a balloon of its own.
        Assert.False(Open(new SampleRoom(2, 3) { RoomType = isPublic }).Root.Find("Attention").Active);
    }

    /// <summary>
    /// Being host isn't enough to end the game: in a public room with a second person the host also
    /// just leaves. Alone in public, or among friends, the host's button ends the game for the
    /// table.
    /// </summary>
    [Theory]
    [InlineData(true, RoomType.WithFriendsAllGames, 3, "End game", "done QuitGame")]
    [InlineData(true, RoomType.WithAnyone, 1, "End game", "done QuitGame")]
    [InlineData(true, RoomType.WithAnyone, 2, "Leave table", "done Close LeaveRoom")]
    [InlineData(false, RoomType.WithFriendsSingleGame, 2, "Leave table", "done Close LeaveRoom")]
    public void TheHostEndsTheGameAndEverybodyElseLeavesIt(bool isHost, RoomType type, int people, string label, string asked)
    {
        var room = new SampleRoom(people, 2)
        {
            IsHost = new ReactiveProperty<bool>(isHost),
            RoomType = new ReactiveProperty<RoomType>(type),
        };
        Open(room);
        program.Press(UiControlInput.Start);
        // The menu needs a few frames to open. Read earlier, `Uppermost` would still be the window
        // of the game.
        program.Frames(3);
        var menu = Uppermost;
        Assert.Equal(label, menu.Find<VelkText>("Exit Button/Text").Text);
        program.Click(menu.Find("Exit Button"));
        program.Pass(0.6);
        // The first round declines the question: the same menu must be on top again, and nothing
        // may have been asked of the room.
        program.Press(UiControlInput.Cancel);
        program.Pass(0.6);
        Assert.Same(menu, Uppermost);
        Assert.Empty(room.Asked);

        program.Click(menu.Find("Exit Button"));
        program.Pass(0.6);
        // After a click the first Submit only brings the focus into sight, and the second one
        // answers. Cancel above needed no such extra press.
        program.Press(UiControlInput.Submit);
        program.Pass(0.3);
        program.Press(UiControlInput.Submit);
        program.Pass(1);
        // "done" comes from the callback given in `Open`, the other words from the room. Joined in
        // order, they also prove that the callback runs before the room is asked to quit or to
        // close and leave.
        Assert.Equal(asked, string.Join(' ', room.Asked));
        // Input is switched off by counting, so anything but 0 would mean that a step switched it
        // off without switching it on again.
        Assert.Equal(0, room.DisableInputsCount.Value);
    }

    /// <summary>
    /// Offline the clock stands while a window covers the table, so 9 stays 9. Online it runs on:
    /// after 6.2 seconds 9 - 6 = 3 is left.
    /// </summary>
    [Theory]
    [InlineData(PlayMode.Offline, false, 9)]
    [InlineData(PlayMode.Offline, true, 9)]
    [InlineData(PlayMode.Online, false, 3)]
    public void NoClockRunsBehindAWindowWhereNobodyWaitsElsewhere(PlayMode mode, bool isQuestion, int left)
    {
        var room = new SampleRoom(1, 2) { PlayMode = mode };
        var header = Open(room);
        program.Do(() => header.View.Time.Start(5, false, true));
        if (isQuestion)
            program.Await(() => MessageDialogWindow.Open(room, DialogType.YesNo, MessageDialogText.ConfirmGameQuitInGame));
        else
            program.Press(UiControlInput.Start);
        program.Frames(3);
        // Starts the clock again while the window is already open, since a clock begun behind a
        // window has to stand still just like one that was running before.
        program.Do(() => header.View.Time.Start(9, false, true));
        var began = GameTime.Time;
        program.Pass(6.2);
        // Checks the display and `GameTime` against the same number. The cast cuts 6.2 down to 6,
        // which matches a display that rounds the remaining 2.8 up to 3.
        Assert.Equal((left, left), (int.Parse(header.Root.Find<VelkText>("Time/Current").Text), 9 - (int)(GameTime.Time - began)));
        program.Press(UiControlInput.Cancel);
        program.Pass(2.2);
        // With the window closed, time runs in both modes: 2.2 seconds take 2 more, from 9 to 7
        // offline and from 3 to 1 online.
        Assert.Equal((left - 2, left - 2), (int.Parse(header.Root.Find<VelkText>("Time/Current").Text), 9 - (int)(GameTime.Time - began)));
    }

    [Fact]
    public void AfterAClickTheFirstKeyOpensTheMenu()
    {
        Open(new SampleRoom(1, 2));
        program.Click(program.Box("Elsewhere", 0, 0, 9, 9));
        // One press has to do. Start isn't spent on showing the focus after a click, as the first
        // Submit is.
        program.Press(UiControlInput.Start);
        program.Frames(3);
        Assert.True(WindowManager.Instance.CoversTable());
    }

    [Fact]
    public void APressEndsTheBannerOfTheOwnTurn()
    {
        var room = new SampleRoom(1, 2);
        var header = Open(room);
        var turn = program.Do(() => header.View.TurnStart(room.InGamePlayers![0], header.View.Time, default, default));
        // A press right at the start doesn't end the banner, so a key still meant for something
        // else can't swallow the announcement. The same key 0.4 seconds later does, well before
        // the 1.4 seconds that the banner may otherwise take.
        program.Press(UiControlInput.Submit);
        program.Pass(0.4);
        Assert.False(turn.IsCompleted);
        program.Press(UiControlInput.Submit);
        program.Frames(3);
        Assert.True(turn.IsCompletedSuccessfully);
    }

    [Fact]
    public void WhileNobodyIsAskedTheFirstKeyAfterAClickHasNoFocusToShow()
    {
        var room = new SampleRoom(1, 2);
        var header = Open(room);
        // An empty list means that nobody is asked, which differs from having no `AskedPlayers` at
        // all. The object lasts until the test ends.
        using var asked = program.Do(() => new AskedPlayers([]));
        program.Click(program.Box("Elsewhere", 0, 0, 9, 9));
        var turn = program.Do(() => header.View.TurnStart(room.InGamePlayers![0], header.View.Time, default, default));
        // Long enough that a press counts, as in the test above, yet only half of the time that
        // the banner may take by itself. So it is the single Submit that ends the turn.
        program.Pass(0.7);
        program.Press(UiControlInput.Submit);
        program.Frames(3);
        Assert.True(turn.IsCompletedSuccessfully);
    }

    [Fact]
    public void TheMenuShowsWhoIsHereAndTheRoomsCode()
    {
        var room = new SampleRoom(3, 1);
        var header = Open(room);
        // The pause button gives way while the chat window is open and has to come back before it
        // can be clicked below.
        room.SetChatWindowState(true);
        Assert.False(header.Root.Find("Pause").Active);
        room.SetChatWindowState(false);
        program.Click(header.Root.Find("Pause/Button"));
        program.Frames(3);
        var menu = Uppermost;
        Assert.Equal("4/8", menu.Find<VelkText>("Players/Num").Text);
        // The search also returns rows in hidden parts of the tree, so they are filtered by
        // `ActiveInTree`. Three people and one computer make the four names and the 4 of "4/8".
        Assert.Equal(["Mira", "Otto", "ゆきんこ", "WWWWWWWWWW"], menu.FindAll("Player/Name/Text")
            .Where(text => text.ActiveInTree).Select(text => text.Get<VelkText>()!.Text));
        var code = menu.Find<VelkText>("Code Button/Text");
        Assert.Contains("WKM742", code.Text);
        // Clicking the code toggles it: the first click hides it, the second shows it again.
        program.Click(code.Object);
        Assert.DoesNotContain("WKM742", code.Text);
        program.Click(code.Object);
        Assert.Contains("WKM742", code.Text);
        // With the chat system on, Start leads from the menu to the window named "Mute".
        // `TheKeyOfTheMenuClosesIt` switches chat off, and there the same key closes the menu.
        program.Press(UiControlInput.Start);
        program.Frames(3);
        Assert.Equal("Mute", Uppermost.Name);
    }

    /// <summary>Whether something else has taken a press is only known in the next frame, and then there may be nobody to name.</summary>
    [Fact]
    public void AFriendMayClickAtTheMomentInWhichTheQuestionEnds()
    {
        // The pad goes to the first person and the keyboard, and with it the mouse, to the second.
        // As just the first is asked, the click is judged to be someone else's.
        var people = Share(new SampleRoom(2, 2), program.Pad, program.Keyboard);
        // `Share` has created the object. Taking it with `using` makes the test its owner, so it
        // is disposed at the end.
        using var asked = AskedPlayers.Current!;
        program.Do(() => asked.Ask([people[0]], []));
        program.Click();
        Assert.Equal(Verdict.Others, program.Do(() => Core.Host.Presses.Judge(null)));
        program.Do(() => asked.Ask([], []));
        // No assertion follows: the point is that the frame which deals with the click runs
        // through although nobody is left to name.
        program.Frames();
    }

    /// <summary>Also while the game opens a window, when nothing hears keys.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFriendsKeyLeavesTheMouseToWhoeverIsAsked(bool isOpening)
    {
        var room = new SampleRoom(2, 2);
        // Here the keyboard, and so the mouse, belongs to whoever is asked, and the pad to the
        // friend. `Press` without a device uses the pad, so the Submit below is the friend's and
        // must not turn the input mode away from `Touch`.
        var people = Share(room, program.Keyboard, program.Pad);
        using var asked = AskedPlayers.Current!;
        program.Do(() => asked.Ask([people[0]], []));
        program.Click(program.Canvas);
        if (isOpening)
            program.Do(() => AlertWindow.Open(room, AlertText.ChatLimit));
        program.Press(UiControlInput.Submit);
        Assert.Equal(InputMode.Touch, InputManager.Mode.CurrentValue);
    }

    /// <summary>Where nobody took the keyboard, or whoever plays did, that player has the mouse.</summary>
    [Fact]
    public void TheMouseOfAFriendWhoLooksOnPlaysNobodysHand()
    {
        var people = Share(new SampleRoom(1, 2), program.Pad);
        using var asked = AskedPlayers.Current!;
        // Player 0 is the one asked. At first no one has the keyboard, so the mouse counts as
        // theirs. When the keyboard goes to index 1, the mouse goes along and isn't asked, and
        // with the keyboard at index 0 it is theirs again.
        program.Do(() => asked.Ask(people, []));
        Assert.True(InputManager.IsAsked(PointerKind.Mouse));
        Map(program.Pad, program.Keyboard);
        Assert.False(InputManager.IsAsked(PointerKind.Mouse));
        Map(program.Keyboard, program.Pad);
        Assert.True(InputManager.IsAsked(PointerKind.Mouse));
        Assert.Equal(0, InputManager.FindPlayer(PointerKind.Mouse));
    }

    /// <summary>Nobody else does, but their controller may be lost in the middle.</summary>
    [Fact]
    public void WhoeverWantsToEndTheGameAnswersAlsoWithAnotherController()
    {
        // Connected before `Share`, because `Map` looks up every device among the known
        // controllers and throws if one isn't there.
        var other = program.Connect(1);
        var people = Share(new SampleRoom(2, 2), program.Pad, other);
        using var asked = AskedPlayers.Current;
        var question = AskToEndTheGame();

        // Online the table goes on, and asks others.
        using var calling = program.Do(() => AskedPlayers.Call(people[1]));
        program.Press(UiControlInput.Cancel, other);
        program.Pass(0.6);
        Assert.Same(question, Uppermost);
        // Replaces the map, so that the same controller now belongs to player 0. The identical
        // press then closes the question.
        Map(other);
        program.Press(UiControlInput.Cancel, other);
        program.Pass(0.6);
        Assert.NotSame(question, Uppermost);
    }

    /// <summary>A direction that is held is told again and again, also in the frame in which the mouse is let go.</summary>
    [Fact]
    public void AFriendWhoHoldsTheStickTakesNoClickFromWhoeverIsAsked()
    {
        Share(new SampleRoom(2, 2), program.Keyboard, program.Pad);
        using var asked = AskedPlayers.Current;
        // The way of `AskToEndTheGame`, with keys: E opens the menu, two steps down reach the exit
        // button and Enter opens the question. It is spelled out because the person asked holds
        // the keyboard here, and `Press` would use the friend's pad.
        foreach (var key in new[] { Key.E, Key.Down, Key.Down, Key.Enter })
        {
            program.Keyboard.Set(key, true);
            program.Frames();
            program.Keyboard.Set(key, false);
            program.Pass(0.6);
        }
        var question = Uppermost;
        // The stick stays tilted to the end of the test, so its repeats go on during the click.
        program.Pad.Tilt(right: false, Vector2.UnitX);
        program.Pass(0.6);
        program.Point(question.Find("Cancel Button"));
        program.Mouse.Set(PointerButton.Main, true);
        program.Frames();
        program.Mouse.Set(PointerButton.Main, false);
        // One long frame of 0.15 seconds instead of several short ones, so that a repeat of the
        // stick falls into the very frame that sees the button released.
        program.Host.Loop.Step(0.15);
        program.Pass(0.6);
        Assert.NotSame(question, Uppermost);
    }

    /// <summary>The focus stays, too: otherwise the first key would only show it on "Yes", and the second press that.</summary>
    [Fact]
    public void AFriendsClickDoesNotAnswerWhetherTheGameShallEnd()
    {
        var room = new SampleRoom(2, 2);
        Share(room, program.Pad, program.Keyboard);
        using var asked = AskedPlayers.Current;
        var question = AskToEndTheGame();
        // Moves the mouse to the origin, away from the buttons, so that the click could at most
        // affect the focus.
        program.Mouse.Move(default);
        program.Click();
        program.Pass(0.6);
        Assert.Same(question, Uppermost);
        program.Press(UiControlInput.Down);
        program.Press(UiControlInput.Submit);
        program.Pass(0.6);
        Assert.NotSame(question, Uppermost);
        // Tells the two outcomes apart: Down and Submit choose the refusal and ask nothing of the
        // room. Had the click taken the focus away, the same keys would have confirmed, and
        // `Asked` would hold entries.
        Assert.Empty(room.Asked);
    }

    /// <summary>But two who want it at the same moment have it.</summary>
    [Fact]
    public void TheKeyOfTheMenuClosesIt()
    {
        var header = Open(new SampleRoom(1, 3) { ChatSystemEnabled = false });
        var friend = program.Connect(1);
        program.Press(UiControlInput.Start);
        program.Pass(0.3);
        // A Start 0.3 seconds after the menu was opened is taken for a second wish to open it and
        // changes nothing. Half a second later the key closes the menu.
        program.Press(UiControlInput.Start, friend);
        program.Pass(0.5);
        Assert.NotSame(header.Root, Uppermost);
        program.Press(UiControlInput.Start);
        program.Pass(0.5);
        Assert.Same(header.Root, Uppermost);
    }

    [Fact]
    public void AManualThatDoesNotOpenCountsAsClosed()
    {
        // Makes loading fail, to show that the open state is taken back on an error too.
        program.Host.Assets.Provide<ManualAsset>("Manual/Morvane", () => throw new IOException("It can't be read."));
        var header = Open(new SampleRoom(1, 1));
        program.Press(UiControlInput.Start);
        program.Frames(3);
        var failures = 0;
        // Counts the expected failure in place of the loop's usual handling. Exactly one has to be
        // reported, so the error is neither swallowed nor told twice.
        program.Host.Loop.Failed = _ => failures++;
        Assert.False(header.View.ManualWindowIsOpen.CurrentValue);
        List<bool> told = [];
        // Subscribing delivers the present value at once, which is the first false in the list.
        // The true and the false after it come from the failed attempt.
        header.View.ManualWindowIsOpen.Subscribe(told.Add);
        program.Click(Uppermost.Find("How To Play Button"));
        program.Frames(5);
        Assert.Equal([false, true, false], told);
        Assert.Equal(1, failures);
    }

    /// <summary>
    /// Read anew at each use, from the front of the window list. To learn whether a window is still
    /// on top, a test keeps an earlier result and compares. With no window open the index throws.
    /// </summary>
    private static SceneObject Uppermost => WindowManager.Instance.Windows.CurrentValue[0].Window.Root;

    /// <summary>As many people sit down at this device, each with a controller.</summary>
    private IPlayer[] Share(SampleRoom room, params InputDevice[] controllers)
    {
        // Everybody gets the user id of the room and an index from 0 upwards. `Map` counts in the
        // same way, so the first device passed belongs to the first person returned. The
        // `AskedPlayers` created here become `AskedPlayers.Current`, which the tests take over and
        // dispose.
        IPlayer[] people = [.. controllers.Select((_, index) => new GuestPlayer(room.UserId, new($"{index}"), default, default, index, 0))];
        program.Do(() => new AskedPlayers(people));
        Open(room);
        Map(controllers);
        return people;
    }

    /// <summary>
    /// Saves a whole new map rather than adding to the old one: the position of a device is the
    /// index of its player, and a device left out has no player. `Map(other)` thus gives player 0
    /// that controller and takes the pad away.
    /// </summary>
    private static void Map(params InputDevice[] controllers) => Static.Repository.Save(new ControllerMap(
        controllers.Index().ToDictionary(
            one => one.Index, one => InputManager.Controllers.CurrentValue.First(own => own.Device == one.Item).ControllerId), null));

    /// <summary>
    /// Goes from the table to the question by the pad, so it is the pad's owner who asks. The two
    /// steps down reach the exit button, and the 0.6 seconds after each press let windows finish
    /// opening.
    /// </summary>
    private SceneObject AskToEndTheGame()
    {
        foreach (var input in new[] { UiControlInput.Start, UiControlInput.Down, UiControlInput.Down, UiControlInput.Submit })
        {
            program.Press(input);
            program.Pass(0.6);
        }
        return Uppermost;
    }

    /// <summary>
    /// Returns once the window is open. The room serves as model and in two further roles, and the
    /// callback notes "done", which lets a test see when it ran in relation to the room's other
    /// requests.
    /// </summary>
    private Window<CommonInGameWindow> Open(SampleRoom room) => program.Await(() => WindowManager.Instance.OpenAsync(
        room,
        new CommonInGameWindow(room, room, room, enableRound: true, TimeUiElements.CountdownRedNormal, () =>
        {
            room.Asked.Add("done");
            return Task.CompletedTask;
        }),
        WindowLayer.Game));
}
