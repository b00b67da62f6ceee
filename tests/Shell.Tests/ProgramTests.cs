/*
 * Runs the whole program without a window and operates it as a player does, by finding things on
 * the screen and clicking them. Start sets the main flow going, and WaitFor then steps the loop
 * until the wanted item can be reached; Click builds on it. Tests that need a game with a certain
 * behaviour call Provide before Start, which puts a BareTitle in a real game's place. Much of the
 * state is static, such as the repository, the game list and the debug switches, so preparation
 * comes before Start and Dispose ends the program before its host goes.
 */
using System.Diagnostics;
using Ludaro.Games;
using Ludaro.Shell.Tests.Guessing;
using Game;
using GameScene;
using Multiplay;
using R3;
using Ui;
using UiModel;
using VelkUi;

namespace Ludaro.Shell.Tests;

/// <summary>The whole program as a player goes through it, only without a window.</summary>
public sealed partial class ProgramTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so each has a program of its own.
    /// </summary>
    private readonly TestProgram program = new();

    public ProgramTests()
    {
        ZaboCore.Debug.DebugSkipAnimation = true;
        program.Do(() => AllGames.Add(program.Host.Assets));
    }

    /// <summary>
    /// Some tests have already called Finish themselves, so it has to bear a second call. It needs
    /// the host and therefore comes before the program is disposed.
    /// </summary>
    public void Dispose()
    {
        // Wherever a test ends, a player may close the window.
        App.Start.Finish(program.Host);
        // The switches are static and would otherwise carry over into the next test.
        ZaboCore.Debug.Reset();
        program.Dispose();
    }

    [Fact]
    public void AGameIsPlayedToItsResultAndTheLobbyComesBack()
    {
        Start();
        Click("On this device");
        WaitFor("Just me");
        // The lobby gets a second to settle before it is noted, and the same second again at the
        // end, so that both lists show it at rest.
        program.Pass(1);
        var before = WhatIsThere();
        Click("Just me");
        // This makes the player a watcher, so the two computers play to the result without further
        // clicks. The button reads "Watches" afterwards.
        Click("Plays");
        Click("Add NPC Button");
        Click("Add NPC Button");
        Click("Start");
        Click("MRV Result/Back Button");
        Click("Watches");
        Assert.Equal(GameTitle.Morvane, Static.Repository.Load(Tag<PlayRecordCommon>.Type).LastPlay);
        Click("Leave table");
        Click("Yes");
        WaitFor("Together");
        program.Pass(1);
        Assert.Equal(before, WhatIsThere());
    }

    /// <summary>
    /// After the table is left, the menu with "Just me" must come. If the entrance were followed
    /// again, another game would begin instead.
    /// </summary>
    [Fact]
    public void AnEntranceLeadsIntoAGameOnce()
    {
        Start(new DebugEntrance(DebugEnterMode.OfflineMorvane) { Computers = 6, IsWatching = true });
        Click("MRV Result/Back Button");
        Click("Leave table");
        Click("Yes");
        Click("Just me");
    }

    [Fact]
    public void AFinishedGameIsSavedBeforeItsResultIsClosed()
    {
        Start(new DebugEntrance(DebugEnterMode.OfflineMorvane) { Computers = 2, IsWatching = true });
        WaitFor("MRV Result/Back Button");
        // Waits for the save alone and touches nothing. The result's button must then still be
        // there, which Find checks at that very moment without waiting.
        program.Await(() => Frame.Until(() => Static.Repository.Exists(Tag<PlayCountForReview>.Type)));
        Assert.NotNull(Find("MRV Result/Back Button"));
    }

    /// <summary>
    /// The connection is cut once in the lobby and once in a running game. Both must lead to the
    /// same question and, after "No", to a menu that works.
    /// </summary>
    [Theory]
    [InlineData(DebugEnterMode.OfflineLobby, "House rules")]
    [InlineData(DebugEnterMode.OfflineMorvane, "Place your diver")]
    public void ALostConnectionLeadsToTheTitleWhichSaysSo(DebugEnterMode mode, string seen)
    {
        var table = new SimulatedTable(new SimulatedNetwork(program.Host.Loop, seed: 3));
        Connection? connection = null;
        Start(new DebugEntrance(mode) { Computers = 1, Room = async () => connection = await table.Sit("Mira") });
        // The connection is set only when the program sits down, so the table must be visible
        // before it can be cut off.
        WaitFor(seen);
        program.Do(() => table.CutOff(connection!));
        Click("No");
        Click("On this device");
        Click("Just me");
        Click("Leave table");
    }

    /// <summary>One person, one computer, and somebody who comes late from another device.</summary>
    [Fact]
    public void AnotherGameRunsOnTheSameFrame()
    {
        GameList.Add(new GuessingGame(GameTitle.Morvane), program.Host.Assets);
        var table = new SimulatedTable(new SimulatedNetwork(program.Host.Loop, seed: 3));
        Start(new DebugEntrance(DebugEnterMode.OfflineLobby) { Room = () => table.Sit("Mira") });
        Click("Add NPC Button");
        Click("Start");
        Click("9!");
        var late = new GameSeat(program.Await(() => table.Sit("Late")), seed: 1);
        // Late sits down after the start, so the first lobby message to reach this seat must be
        // the one that tells of the running game.
        var start = (GameStart)program.Await(async () => await late.Connection.LobbyMessage.FirstAsync());
        program.Do(() => late.Play(start.SetupParams, new GuessingGame(GameTitle.Morvane), secondsToThink: 1));
        // The player has guessed 9 and goes on with 8, 7 and so on down to 2, or stops as soon as
        // the result is there.
        for (var number = 8; Find("Guessing Result/Back Button") == null && number > 1; number--)
        {
            // Another player's guess may end the game, so waiting for the number alone could go on
            // for ever.
            program.Await(() => Frame.Until(() => Find($"{number}!") != null || Find("Guessing Result/Back Button") != null));
            if (Find($"{number}!") != null)
                Click($"{number}!");
        }
        Click("Guessing Result/Back Button");
        WaitFor("House rules");
        Assert.True(late.IsOver && late.HasCaughtUp);
        var match = (GuessingMatch)late.Match;
        // The late seat keeps a match of its own. That its last guess is the secret shows that it
        // followed the game to the same end.
        Assert.Equal(match.Secret, match.Guesses[^1].Number);
    }

    /// <summary>Where all need everybody, the game doesn't end when they leave.</summary>
    [Fact]
    public void WhoOnlyWatchedPlaysForThoseWhoHaveLeft()
    {
        var table = new SimulatedTable(new SimulatedNetwork(program.Host.Loop, seed: 3));
        using var friends = new GameTable(program.Host, GameTitle.Tessaly, seed: 1, table) { SecondsToThink = 1000 };
        friends.Sit("Otto");
        friends.Sit("Lea");
        // Only the two friends play. The player, who comes afterwards, begins as a watcher.
        friends.Begin(players: 2);
        Start(new DebugEntrance(DebugEnterMode.OfflineLobby) { Room = () => table.Sit("Mira") });
        WaitForWords("Choosing a role…");
        friends.CutOff(friends.Seats[0]);
        friends.CutOff(friends.Seats[0]);
        WaitForWords("Play for ");
        for (var choices = 0; choices < 4; choices++)
            Click("Surprise me");
        WaitForWords("Spend an oxygen card");

        // WaitFor needs a label's whole text and something to click. This accepts the beginning of
        // any label that is active.
        void WaitForWords(string words) => program.Await(() => Frame.Until(() => Reads(words)));
    }

    /// <summary>
    /// A cancellation that nobody asked for must count as a failure like any other exception, not
    /// as leaving the game.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AGameThatFailsLeadsToTheTitleWhichSaysSo(bool byAStrayCancellation)
    {
        List<Exception> failures = [];
        // The expected failure is collected here, because WaitFor stops a test as soon as
        // program.Failures holds anything.
        program.Host.Loop.Failed = failures.Add;
        Provide(GameTitle.Morvane, 
            _ => throw (byAStrayCancellation ? new OperationCanceledException() : new InvalidOperationException("As a test wants it.")));
        Start(new DebugEntrance(DebugEnterMode.OfflineMorvane) { Computers = 1 });
        Click("Close");
        Assert.Single(failures);
        Click("On this device");
    }

    [Fact]
    public void WhoClosesTheWindowInAGameIsAskedFirst()
    {
        var quits = 0;
        program.Host.Quit = () => quits++;
        Provide(GameTitle.Morvane, token => Task.Delay(Timeout.Infinite, token));
        Start(new DebugEntrance(DebugEnterMode.OfflineMorvane) { Computers = 1 });
        // Closing returns true when the window may close at once. Before the game is up there is
        // nothing to ask about.
        Assert.True(program.Host.Closing());
        // Each frame tries to close the window again until it is refused. That refusal also brings
        // up the question which is answered next.
        program.Await(() => Frame.Until(() => !program.Do(program.Host.Closing)));
        Click("No");
        program.Pass(1);
        Assert.False(program.Do(program.Host.Closing));
        Assert.Equal(0, quits);
        Click("Yes");
        Assert.Equal(1, quits);
    }

    /// <summary>As every game does, it uses its windows until it is left.</summary>
    [Fact]
    public void AGameInWhichTheProgramEndsIsLeftBeforeItsWindowsClose()
    {
        var hasBegun = false;
        Provide(GameTitle.Morvane, async token =>
        {
            // Looks at the windows on every frame until the token ends the wait. If they closed
            // before the game was left, the assertion would fail inside the game and show up in
            // program.Failures.
            for (hasBegun = true; ; await Frame.Next(token))
                Assert.NotEmpty(WindowManager.Instance.Windows.CurrentValue);
        });
        Start(new DebugEntrance(DebugEnterMode.OfflineMorvane) { Computers = 1 });
        program.Await(() => Frame.Until(() => hasBegun));
        App.Start.Finish(program.Host);
        Assert.Empty(program.Failures);
    }

    [Fact]
    public void TheProgramCanEndWhileAWindowOpens()
    {
        Start(new DebugEntrance(DebugEnterMode.OfflineLobby));
        Click("How to play");
        // Only a few frames pass, not a whole second as in Click, so that the window is still
        // opening. The next line makes sure of it.
        program.Frames();
        Assert.True(WindowManager.Instance.WindowOpening);
        App.Start.Finish(program.Host);
        Assert.Empty(program.Failures);
    }

    [Fact]
    public void WhoClosesTheWindowAsSoonAsAGameIsDecidedKeepsWhatItHasBrought()
    {
        var begun = new TaskCompletionSource();
        // The achievement is decided from the beginning while the game itself never ends by
        // itself, so the program closes between the decision and the end of the game.
        Provide(GameTitle.Morvane, token =>
        {
            begun.SetResult();
            return Task.Delay(Timeout.Infinite, token);
        }, GameAchievement.Morvane1);

        // The disk takes its time, as it does for players.
        program.Host.Loop.WaitsForWorkers = false;
        Start(new DebugEntrance(DebugEnterMode.OfflineMorvane) { Computers = 1 });
        program.Await(() => begun.Task);
        App.Start.Finish(program.Host);
        // Finish must not return before the achievement is stored, since nothing steps the loop
        // after it.
        Assert.Equal([GameAchievement.Morvane1], Static.Repository.Load(Tag<UnlockedAchievements>.Type).Unlocked);
    }

    [Fact]
    public void AGameForWhichEverybodyNeedsAControllerEndsWhenOneIsLost()
    {
        var (one, two) = (new ControllerId(1), new ControllerId(2));
        Static.Repository.Save(new ControllerMap(new Dictionary<int, ControllerId> { [0] = one, [1] = two }, null));
        Provide(GameTitle.Ferrow, async token =>
        {
            // Both controllers are there when the game begins. The second is taken out of the map
            // a second later, while the game is running.
            await Frame.Delay(1, token);
            Static.Repository.Save(new ControllerMap(new Dictionary<int, ControllerId> { [0] = one }, null));
            await Task.Delay(Timeout.Infinite, token);
        });
        Start(new DebugEntrance(DebugEnterMode.OfflineFerrow) { People = 2 });
        Click("Close");
        // The game has ended but the table has not, so the player can still leave it in the usual
        // way.
        Click("Leave table");
    }

    [Fact]
    public void ATableNearbyIsOpenedAndAWrongCodeIsToldApart()
    {
        VelkMultiplay.Ble.NetworkCards.OnlyThisComputer = true;
        Start();
        Click("Nearby");
        Click("Join");
        Click("Close");

        // Nobody has to wait until the search has failed.
        Enter("AAA999");
        Expect("Still looking");
        Click("Create");
        Click("Leave table");
        Click("Yes");
        Click("Nearby");
    }

    [Fact]
    public void SavesThatCannotBeReadEndTheProgramAndStayAsTheyAre()
    {
        // The file has to be in place before Start, so that the program meets it on its first
        // attempt to load.
        var file = Path.Combine(program.SaveFolder, "google", "Sync", "SaveData_v1.bin");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, "no save");
        var (hasEnded, reported) = (false, new List<Exception>());
        program.Host.Quit = () => hasEnded = true;
        program.Host.Loop.Failed = reported.Add;
        Start();
        Click("OK Button");
        // Leaves time for anything that might still write, so that the unchanged file at the end
        // means something.
        program.Pass(2);
        Assert.True(hasEnded);
        Assert.Contains("SaveData_v1.bin", Assert.Single(reported).Message);
        Assert.Equal("no save", File.ReadAllText(file));
    }

    /// <summary>
    /// The main flow lasts as long as the program, so it is detached and the test moves it on by
    /// stepping the loop. Whatever it should find at its start must be prepared before.
    /// </summary>
    private void Start(DebugEntrance? entrance = null) => program.Do(() => Zabo.Scene.MainFlow.Run(entrance).Detach());

    /// <summary>By its text, or by the end of its path. It may take a while until it can be pressed.</summary>
    private void Click(string name)
    {
        // The first second lets the last click take effect. With two clicks on "Create" in a row,
        // the second must find the button of the new screen and not the old one. The other second
        // lets the found item come to rest before it is pressed.
        program.Pass(1);
        var item = WaitFor(name);
        program.Pass(1);
        program.Click(item);
    }

    private SceneObject WaitFor(string name)
    {
        // The room service answers in real time: minutes of the program mustn't pass meanwhile.
        var patience = Stopwatch.StartNew();
        // Real time sets the limit, not the number of steps. Steps 0 to 50 run without a break,
        // which is 5.1 seconds for the program; after that each 0.1 seconds takes at least 5 ms. A
        // failure in the program ends the wait at once with its cause instead of a timeout.
        for (var step = 0; patience.Elapsed < TestHost.Patience; step++)
        {
            if (step > 50)
                Thread.Sleep(5);
            program.Host.Loop.Step(0.1);
            Assert.Empty(program.Failures);
            if (Find(name) is { } found)
                return found;
        }
        throw new TimeoutException($"'{name}' does not come.");
    }

    /// <summary>Not what still waits beside the screen to come in.</summary>
    private SceneObject? Find(string name) => Below(program.Scene.Root)
        .Where(item => item.ActiveInTree && (item.Get<Label>()?.Text == name || item.FullPath.EndsWith(name, StringComparison.Ordinal)))
        .FirstOrDefault(item =>
        {
            // An item counts only if a click on its middle would reach the same click target that
            // the item itself belongs to. A button covered by another window is therefore not
            // found, nor is a text that belongs to nothing clickable.
            var middle = item.Rect.ToWorld(new(item.Rect.Corner + item.Rect.Size / 2, 0));
            var target = program.Host.Ui.HitAt(new(middle.X, middle.Y))?.GetAbove<IPointerClick>();
            return target != null && item.GetAbove<IPointerClick>() == target && middle.X < program.Host.Screen.Size.X;
        });

    /// <param name="title">Whose place the game takes.</param>
    /// <param name="run">All that happens in it.</param>
    /// <param name="won">What it brings at once; without any, it is never decided.</param>
    private void Provide(GameTitle title, Func<CancellationToken, Task> run, params GameAchievement[] won) =>
        GameList.Add(new BareTitle(title, run, won), program.Host.Assets);

    /// <summary>
    /// Lists the top scene objects and the open windows with their layers, each entry once, so that
    /// two moments can be compared as text.
    /// </summary>
    private string WhatIsThere() => string.Join('\n', program.Scene.Root.Children.Select(item => item.Name)
        .Concat(WindowManager.Instance.Windows.CurrentValue.Select(open => $"{open.Layer} {open.Window.Root.Name}")).Distinct());

    /// <summary>
    /// Goes depth first and gives a parent before its children, without the starting item. If A
    /// holds B and C follows A, the order is A, B, C, and Find takes the first match in it.
    /// </summary>
    private static IEnumerable<SceneObject> Below(SceneObject item) => item.Children.SelectMany(child => Below(child).Prepend(child));

    /// <summary>
    /// Puts a test's own function where a game would run. It creates no match, so a test using it
    /// must not reach code that asks for one.
    /// </summary>
    private sealed class BareTitle(GameTitle title, Func<CancellationToken, Task> run, GameAchievement[] won) : IGame
    {
        public GameTitle Title => title;

        public void Provide(AssetStore assets)
        {
        }

        public IGameRights RightsOf(GameSetupParams setup) => new SeatRights<object>(setup);

        public IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections) =>
            throw new NotSupportedException();

        public IMainFlow CreateFlow(GameSetupParams setup, ITransition transition) => new BareGame(run, won);
    }

    /// <summary>A table at which only that happens what a test wants.</summary>
    private sealed class BareGame(Func<CancellationToken, Task> run, GameAchievement[] won) : IMainFlow
    {
        public IMatch Match => throw new NotSupportedException();

        /// <summary>
        /// Is settled when the flow is created and doesn't depend on Run, so a game can be decided
        /// while it is still running. Without achievements the task belongs to a source that nobody
        /// completes.
        /// </summary>
        public Task<(ICommitCommand<PlayRecordStorage>? PlayRecord, GameAchievement[] Achievements)> Outcome { get; } = won.Length > 0
            ? Task.FromResult<(ICommitCommand<PlayRecordStorage>?, GameAchievement[])>((null, won))
            : new TaskCompletionSource<(ICommitCommand<PlayRecordStorage>?, GameAchievement[])>().Task;

        public Task Setup(ILobbyModel model, IChatModel chatModel, IInGameConnectionFactory inGameConnectionFactory) => Task.CompletedTask;

        public Task Run(Observer<InGameFlowEvent> inGameFlowEvent, CancellationToken cancellationToken)
        {
            // Loading is reported first, so what the test's function does or throws happens in a
            // game that has already begun.
            inGameFlowEvent.OnNext(InGameFlowEvent.LoadingFinished);
            return run(cancellationToken);
        }

        public void Dispose()
        {
        }
    }
}
