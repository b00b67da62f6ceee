/*
 * Runs several lobby models in one program, joined by a simulated network, and checks what each
 * device sees of seats, games, chat and clocks. The constructor prepares the stores, texts and
 * sounds and then seats Mira as host. Sit adds a further device by taking a connection from the
 * table and building a LobbyModel on it. Messages need simulated time to arrive, so tests act
 * through Do, which lets time pass after the work, or call Pass themselves. Dispose fails a test
 * when the program has gathered failures.
 */
using Multiplay;
using R3;
using Ui;
using UiModel;
using VelkSound;
using VelkTextMaster;

namespace Ludaro.Shell.Tests;

/// <summary>Two or more devices at one table, over a network that takes its time.</summary>
public sealed class LobbyTests : IDisposable
{
    private readonly TestProgram program = new();
    private readonly SimulatedTable table;
    private readonly LobbyModel host;
    /// <summary>
    /// In order of arrival, so index 0 is the host's and index 1 that of the first guest.
    /// </summary>
    private readonly List<Connection> connections = [];
    /// <summary>
    /// Counts the Cover calls of all models together, so a game ended on two devices adds 2.
    /// </summary>
    private int covered;

    public LobbyTests()
    {
        NgWordFilter.Init(new NgWordFilterNone());
        Games.AllGames.Add(program.Host.Assets);
        Static.Repository.Save<ITranslator, VolatileStorage>(program.Await(() => TextMasterLoader.Load("TextMaster_Release_en")));
        program.Await(() => SaveStorages.OpenGuarded("mira"));
        program.Await(() => Static.Repository.Commit(Command.Save(new UnlockedItems([], [], 0))));
        program.Do(() => Sounds.Create());
        Static.Repository.Save(new SoundHolder());
        // Loads just the sounds of the emotes and of received chat, not the whole list.
        program.Await(() => SoundHolder.Load(AddressableAssets.SeList.Where(se => se.Key.ToString().Contains("Emote") || se.Key == Se.CommonChatReceive)
            .ToDictionary()));
        // The fixed seed keeps the network's random choices the same from run to run.
        table = new SimulatedTable(new SimulatedNetwork(program.Host.Loop, seed: 3));
        host = Sit("Mira");
    }

    public void Dispose()
    {
        Assert.Empty(program.Failures);
        program.Dispose();
    }

    [Fact]
    public void ComputersSitBehindPeopleWhoTakeTheirSeatsWithThem()
    {
        // Nine are asked for but only five join, because six can play and Mira is one of them; the
        // other calls change nothing.
        for (var i = 0; i < 9; i++)
            Do(() => host.AddNpc());
        Assert.Equal("Mira, Computer A, Computer B, Computer C, Computer D, Computer E", Seats(host));
        Do(host.RemoveNpc);
        Do(() => host.AddNpc());
        // Moving a computer to the audience frees a playing seat, so one more can come each time.
        // In the end eight sit there, of whom six play.
        Do(() => host.SetPlayerState(1, LobbyPlayerState.Audience));
        Do(() => host.AddNpc());
        Do(() => host.SetPlayerState(2, LobbyPlayerState.Audience));
        Do(() => host.AddNpc());
        Assert.Equal("Mira, Computer A, Computer B, Computer C, Computer D, Computer E, Computer F, Computer G", Seats(host));
        Assert.Equal(6, host.GetPlayPlayers(MainMaster.Find(GameTitle.Morvane)).Length);

        // The last computer, G, goes. Toni is then placed right after Mira, ahead of the
        // computers, and they close up again once he leaves.
        Do(host.RemoveNpc);
        var guest = Sit("Toni");
        Assert.Equal("Mira, Toni, Computer A, Computer B, Computer C, Computer D, Computer E, Computer F", Seats(guest));
        program.Await(guest.LeaveRoom);
        program.Pass(1);
        Assert.Equal("Mira, Computer A, Computer B, Computer C, Computer D, Computer E, Computer F", Seats(host));
        Assert.True(guest.DisconnectRequested.CurrentValue);
        // Only the person is remembered as met, none of the computers.
        Assert.Equal("Mira", Assert.Single(Static.Repository.Load(Tag<PlayedTogether>.Type).Recently).Name.ToString());
    }

    /// <summary>Also when somebody comes who looks like a computer that sits there.</summary>
    [Fact]
    public void NoComputerLooksLikeSomebodyElse()
    {
        for (var i = 0; i < 5; i++)
            Do(() => host.AddNpc());
        LobbyPlayer[] seats = [.. host.LobbyPlayerList.CurrentValue.Players];
        var (mira, computer) = (seats[0].Player, (NpcPlayer)seats[1].Player);
        // Makes the first computer look like Mira and sends that list from the host's connection,
        // so the clash is in place before Toni sits down.
        seats[1] = seats[1] with { Player = computer with { Icon = mira.Icon, Color = mira.Color } };
        Do(() => connections[0].UpdateLobbyPlayerList(new(seats)));
        Sit("Toni");
        var players = host.LobbyPlayerList.CurrentValue.Players.Select(seat => seat.Player).ToArray();
        Assert.Equal(7, players.Length);
        // Only computers are compared with the rest; two people may look alike.
        Assert.All(players.OfType<NpcPlayer>(), npc =>
            Assert.DoesNotContain(players, other => !npc.Equals(other) && (other.Icon == npc.Icon || other.Color == npc.Color)));
        // The untouched computers keep their looks and have moved by one place, since Toni took
        // index 1.
        Assert.Equal(seats[2..], host.LobbyPlayerList.CurrentValue.Players[3..]);
    }

    [Fact]
    public void TheHostStartsAndEndsAGameForEverybody()
    {
        var guest = Sit("Toni");
        // Only the host may start a game, and a quit that comes while none is running must not
        // cover the screen.
        Assert.Throws<InvalidOperationException>(() => program.Await(() => guest.GameStart(default)));
        program.Do(() => connections[0].Publish(new GameQuit()));
        program.Pass(1);
        Assert.Equal(0, covered);

        program.Await(() => host.GameStart(default));
        program.Pass(1);
        var setup = host.Game.CurrentValue!;
        Assert.Equal(["Mira", "Toni"], setup.Players.Select(player => player.Name.ToString()));
        Assert.Equal(setup.RandomSeed, guest.Game.CurrentValue!.RandomSeed);
        Assert.Equal(guest.ConnectTime, setup.StartingUsers[guest.UserId]);
        // The token is taken before quitting, because the next game must come with one that is not
        // cancelled.
        var quit = guest.GameCancellationToken;
        var endedOn = 0;
        // Notes the thread on which the cancellation runs, which has to be the one that drives the
        // program.
        quit.Register(() => endedOn = Environment.CurrentManagedThreadId);
        program.Await(host.QuitGame);
        program.Pass(1);
        Assert.Equal((true, 2, null, null), (quit.IsCancellationRequested, covered, host.Game.CurrentValue, guest.Game.CurrentValue));

        Assert.Equal(Environment.CurrentManagedThreadId, endedOn);

        program.Await(() => host.GameStart(default));
        program.Pass(1);
        Assert.False(host.GameCancellationToken.IsCancellationRequested || guest.GameCancellationToken.IsCancellationRequested);
        // This setup belongs to the game that was quit, so finishing it must leave the running one
        // alone. Only the current setup ends that.
        Do(() => host.GameFinish(setup));
        Assert.NotNull(host.Game.CurrentValue);
        Do(() => host.GameFinish(host.Game.CurrentValue!));
        // Both games count, the one that was quit as well as the finished one.
        Assert.Equal((null, 2), (host.InGamePlayers, host.PlayCount));
        Assert.Null(Sit("Late").Game.CurrentValue);
    }

    [Fact]
    public void TheNextGameOfRuskleKnowsHowOftenSomebodyWasTheImpostor()
    {
        Sit("Toni");
        var toni = host.LobbyPlayerList.CurrentValue.Players[1].Player.InRoomUniquePlayerId;
        // Nobody seated has the id 99, so it drops out, while both entries for Toni are kept.
        foreach (var impostor in new[] { toni, new(99), toni })
            GameScene.Ruskle.RuskleRoleMemory.Current.Push(host.RoomId, impostor);
        var parameter = (RuskleTitleSpecificParameter)GameScene.GameList.Find(GameTitle.Ruskle).CreateParameter(host)!;
        Assert.Equal([toni, toni], parameter.RuskleMemory);
    }

    [Fact]
    public void AComputerThatCameForOneGameGoesWithIt()
    {
        Do(() => host.AddNpc());
        Do(() => host.AddNpc(forOneGame: true));
        program.Await(() => host.GameStart(default));
        // Toni comes after the start, so he has a seat in the lobby but is not among the three in
        // the game.
        Sit("Toni");
        Assert.Equal(3, host.InGamePlayers!.Length);
        Assert.Equal("Mira, Toni, Computer A, Computer B", Seats(host));
        program.Await(host.QuitGame);
        program.Pass(1);
        Assert.Equal("Mira, Toni, Computer A", Seats(host));
    }

    [Fact]
    public void WhoWasKickedStaysOut()
    {
        var guest = Sit("Toni");
        Do(() => host.Kick(guest.UserId));
        Assert.True(guest.Disconnected.CurrentValue);
        Assert.Equal("Mira", Seats(host));
        // The same name is turned away after the kick, while a new one gets in.
        Assert.ThrowsAny<Exception>(() => Sit("Toni"));
        Sit("Ada");
        Assert.Equal("Mira, Ada", Seats(host));
    }

    [Fact]
    public void WhatIsSaidShowsForAWhileUnlessSomebodyIsMutedOrSaysTooMuch()
    {
        var guest = Sit("Toni");
        // Five messages in a row are accepted and the sixth is refused, so the balloon waited for
        // next is the fifth.
        for (var i = 1; i <= 6; i++)
            Assert.Equal(i < 6, program.Do(() => guest.SendChat(new TextChatBody($"Hello {i}"))));
        var balloon = program.Await(() => host.GetChatBalloon(guest.UserId).FirstAsync(balloon => balloon?.Message.ToDisplayString() == "Hello 5"))!;
        Assert.False(balloon.Message.Self);
        // A balloon lasts 3 from its arrival; the margin allows for time that has passed since.
        Assert.InRange(balloon.Until, ChatTime.Time + 2.9, ChatTime.Time + 3);
        program.Await(() => guest.GetChatBalloon(guest.UserId).FirstAsync(balloon => balloon != null));
        Assert.True(guest.GetChatBalloonAll().CurrentValue[guest.UserId].Message.Self);

        // Enough time for the limit on messages to ease, so that the next two are accepted.
        program.Pass(16);
        program.Do(() => guest.SendChat(new TextChatBody("Bye")) && guest.SendChat(new EmoteChatBody(9)));
        balloon = program.Await(() => host.GetChatBalloon(guest.UserId).FirstAsync(said => said?.Message.Body is EmoteChatBody { Emote: 9 }))!;
        host.MutedUsers.Value = [guest.UserId];
        program.Do(() => guest.SendChat(new EmoteChatBody(8)));
        program.Pass(1);
        // Emote 8 came from a muted user, so the balloon with emote 9 must still be the very same
        // object.
        Assert.Same(balloon, host.GetChatBalloon(guest.UserId).CurrentValue);
    }

    [Fact]
    public void DuringAGameThoseWhoComeAndGoAreSeen()
    {
        Sit("Toni");
        program.Await(() => host.GameStart(default));
        program.Pass(1);
        var late = Sit("Late");
        // Nobody sent this: a late arrival shows as emote 98, and leaving shows as emote 99 below.
        Assert.Equal(new EmoteChatBody(98), host.GetChatBalloon(late.UserId).CurrentValue!.Message.Body);
        program.Await(late.LeaveRoom);
        program.Pass(1);
        Assert.Equal(new EmoteChatBody(99), host.GetChatBalloon(late.UserId).CurrentValue!.Message.Body);
    }

    [Fact]
    public void WhoComesLateSetsTheClockByTheHostsOnceThatCountsAndByNobodyElses()
    {
        var guest = Sit("Toni");
        var late = Sit("Late");
        Clock[] clocks = [new(null), new(20), new(30)];
        (host.Clock, guest.Clock, late.Clock) = (clocks[0], clocks[1], clocks[2]);
        // The host's clock has no time yet, so the late one keeps its 30 and does not take the
        // guest's 20.
        Do(late.SetClock);
        Assert.Equal(30, late.Clock.Left);
        // The request made above is still open: once the host has 17, the late clock follows
        // without asking again, and the guest's stays at 20.
        Do(() => clocks[0].Left = 17);
        Assert.Equal([17, 20, 17], clocks.Select(clock => clock.Left));
        // Sent from the guest's connection, so it must be ignored although it is addressed to the
        // late device.
        Do(() => connections[1].Publish(new TimeLeft(late.ConnectionId, 1)));
        Assert.Equal(17, late.Clock.Left);
    }

    private static string Seats(LobbyModel model) => string.Join(", ", model.LobbyPlayerList.CurrentValue.Players.Select(seat => seat.Player.Name));

    private LobbyModel Sit(string name)
    {
        // A name refused here throws before anything is added, so the order of connections stays
        // true.
        var connection = program.Await(() => table.Sit(name));
        connections.Add(connection);
        LobbyModel model = null!;
        Do(() => model = new LobbyModel(new ModelRoot(), connection, Cover, true, "eu", Language.English));
        return model;
    }

    private Task Cover()
    {
        covered++;
        return Task.CompletedTask;
    }

    private void Do(Action work)
    {
        program.Do(work);
        program.Pass(1);
    }

    private sealed class Clock(int? seconds) : ITurnClock
    {
        public int? Left { get; set; } = seconds;

        /// <summary>
        /// Hands out a setter rather than a value, so the time left can be filled in whenever the
        /// answer arrives.
        /// </summary>
        public Action<int> AwaitLeft() => left => Left = left;

        public IDisposable Pause(CancellationToken cancellationToken) => Disposable.Empty;
    }
}
