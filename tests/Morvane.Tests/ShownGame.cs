/*
 * Sets up a match with two complete tables on screen objects, both fed by the same events. Begin
 * prepares the static services, makes an offline room, publishes the start and reads it back as a
 * member would, builds the views and only then runs the match. Step and Pass move the time and
 * surface errors, and Do works inside the program. Dispose releases what was collected in the
 * disposer.
 */
using Game;
using Game.Morvane;
using GameScene;
using GameScene.Morvane;
using Ludaro.Engine;
using Master;
using Multiplay;
using R3;
using Ui;
using Ui.UiElements;
using VelkCore;
using VelkCore.Repository;
using VelkMultiplay;
using VelkSound;
using VelkUi;
using ZaboCore;
using GameStart = Multiplay.GameStart;

namespace Ludaro.Morvane.Tests;

/// <summary>A game of computers, seen by somebody who watches: on one table as it happens, on another as by a member who catches up.</summary>
/// <param name="own">The first so many seats are played at this device, if by anybody.</param>
internal sealed class ShownGame(int players, int seed, bool expansion, int own = 0) : IDisposable
{
    private readonly TestProgram program = new();
    /// <summary>
    /// Collects what Begin creates, so that all of it can be released together.
    /// </summary>
    private readonly CompositeDisposable disposer = [];
    private Task game = null!;

    public Match Match { get; private set; } = null!;

    public Table Shown { get; private set; } = null!;

    public Table Skipped { get; private set; } = null!;

    /// <summary>
    /// Valid only after Begin, which sets the task.
    /// </summary>
    public bool IsOver => game.IsCompleted;

    /// <summary>Sets everything up; the game begins with the next step.</summary>
    public void Begin()
    {
        NgWordFilter.Init(new NgWordFilterNone());
        // Create comes after the SoundHolder has been saved to the repository.
        Static.Repository.Save(new SoundHolder());
        program.Do(() => Sounds.Create());
        program.Await(async () =>
        {
            Layouts.Add();
            GameScene.Morvane.AddressableAssets.Provide(program.Host.Assets);
            var connection = await Sit();
            var model = new RoomModel(connection).AddTo(disposer);
            // The watcher publishes the start itself and takes the setup from the message, so it
            // passes through the room as in a real game.
            connection.Publish(new GameStart(Params(model)));
            var start = (GameStart)await connection.LobbyMessage.FirstAsync();
            Match = new Match(start.SetupParams, model, model).AddTo(disposer);
            var sounds = (await TableSounds.Load()).AddTo(disposer);
            // This table hears every event.
            Shown = await Set(model, Match.ViewEvents, sounds);
            // This table gets the same events except Synced, so it goes on as if its member were
            // still catching up.
            Skipped = await Set(model, new Deaf(Match.ViewEvents), sounds);
            Match.SetupNpcs();
            // Nobody clicks here, so the result is closed by an input; otherwise the match could
            // wait for it.
            Match.ViewEvents.Subscribe<ShowGameResult>((_, _) =>
            {
                Match.InputEvents.Queue(new InputResultClose(model.UserId));
                return Task.CompletedTask;
            });
        });
        // Run comes last, when both views have subscribed, so that neither misses the beginning.
        program.Do(() => game = Match.Run(new Subject<InGameFlowEvent>().AsObserver(), CancellationToken.None));
    }

    public void Step(double seconds = 0.1)
    {
        program.Host.Loop.Step(seconds);
        Assert.Empty(program.Failures);
        // The task is not awaited anywhere, so its error is thrown here, with its own type.
        if (game.IsFaulted)
            game.GetAwaiter().GetResult();
    }

    public void Do(Action work) => program.Do(work);

    public void Pass(double seconds)
    {
        // Whole steps of 0.1 are taken, so the time is rounded up: 0.25 gives three steps, and
        // zero gives none.
        for (var left = seconds; left > 0; left -= 0.1)
            Step();
    }

    public void Dispose()
    {
        // The views and scenes go first, inside the program, while it still exists.
        program.Do(disposer.Dispose);
        program.Dispose();
    }

    private async Task<Connection> Sit()
    {
        var profile = new UserProfile(UserId.Create(), new UserName("Watcher"), default, MainMaster.UserColorAll[0].Id);
        var lobby = OfflineMode.Connect().AddTo(disposer);
        var room = (await lobby.CreateRoom(GameTitle.Morvane, profile, [], 1, true)).Value;
        return new Connection(room, 1).AddTo(disposer);
    }

    /// <summary>
    /// The seats are numbered from 1. Only the watcher has a connect time, as it is the only
    /// member, even if computers play all seats.
    /// </summary>
    private GameSetupParams Params(RoomModel model) => new(
        GameRule.DefaultOffline(GameTitle.Morvane) with { DiceMorvane = expansion ? DiceMorvane.ExpansionDie : DiceMorvane.Normal },
        [.. Enumerable.Range(1, players).Select(i => Player(i, model.UserId))], seed,
        new Dictionary<UserId, ulong> { [model.UserId] = model.ConnectTime }, new Dictionary<string, string>(), null);

    private IPlayer Player(int number, UserId user)
    {
        // Index 0 is the colour of the watcher's profile, so the seats begin at 1.
        var color = MainMaster.UserColorAll[number].Color;
        // With own = 0 all seats are computers. With own = 2, seat 1 is the user, marked as having
        // a guest, seat 2 is the first guest, and the rest are computers.
        return number > own ? new NpcPlayer(default, default, color, new((uint)number), number)
            : number == 1 ? new UserPlayer(user, default, default, color, HasGuest: own > 1)
            : new GuestPlayer(user, default, default, color, number - 1, 0);
    }

    /// <summary>
    /// Each call loads its own scene, components and window, so the two tables cannot disturb each
    /// other. Only the sounds are shared.
    /// </summary>
    private async Task<Table> Set(RoomModel model, ITypedTaskMessageReceiver<IGameViewEvent> events, TableSounds sounds)
    {
        var generator = (await Scene.Load(GameScene.Morvane.AddressableAssets.Scene)).AddTo(disposer);
        var components = (await Core.LoadAddressable<ComponentAsset>(GameScene.Morvane.AddressableAssets.Component)).AddTo(disposer);
        var dice = (await Core.LoadAddressable<DiceAnimationAsset>(GameScene.Morvane.AddressableAssets.DiceAnimation)).AddTo(disposer);
        var common = await WindowLayouts.Load(CommonInGameUiElements.StaticAddress);
        common.Parent = program.Canvas;
        var scene = generator.Instantiate();
        var window = new BareWindow(program.Canvas, UiMapper.Map<CommonInGameUiElements>(common));
        new View(Match, events, model, new SceneElements(scene), components.Value, dice.Value, window, window, sounds).AddTo(disposer);
        return new Table(scene, window);
    }

    internal sealed record Table(SceneObject Scene, BareWindow Window);

    /// <summary>Never hears that its member has caught up.</summary>
    private sealed class Deaf(ITypedTaskMessageReceiver<IGameViewEvent> events) : ITypedTaskMessageReceiver<IGameViewEvent>
    {
        /// <summary>
        /// Compares the type subscribed to, not the events as they come. The caller still gets
        /// something to dispose.
        /// </summary>
        public IDisposable Subscribe<T>(Func<T, CancellationToken, Task> receiver)
            where T : IGameViewEvent => typeof(T) == typeof(Synced) ? Disposable.Empty : events.Subscribe(receiver);
    }
}
