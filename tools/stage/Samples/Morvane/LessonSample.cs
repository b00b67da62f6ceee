/*
 * Plays an offline game of Morvane with fixed moves and shows it from a chosen turn on. Show reads
 * the words of the name and starts Play, which seats the players, loads the scene and runs the
 * match. Answer reacts to each awaited decision and queues a move from MoveOf, while Count follows
 * the finished turns. Both depend on HasBegun: before it, animations are skipped and moves come at
 * once; after it, they are shown at a pace one can follow.
 */
using Game.Morvane;
using GameScene;
using GameScene.Morvane;
using GameScene.Morvane.Window;
using Ludaro.Engine;
using Ludaro.Stage.Samples.Windows;
using Master;
using Multiplay;
using R3;
using Ui;
using VelkCore;
using VelkCore.Repository;
using VelkMultiplay;
using VelkUi;
using ZaboCore;
using GameStart = Multiplay.GameStart;
using Scene = GameScene.Scene;

namespace Ludaro.Stage.Samples;

/// <summary>
/// Four divers who always play the same moves, for the pictures and the film of the manual: "12" begins after twelve turns and shows the
/// table alone; with "12 Windows" the player of this device decides from there on, and the others leave all treasures to that one; with
/// "12 Special" one of the dice is the special die. The object "Lesson" says that it has begun.
/// </summary>
internal sealed class LessonSample
{
    /// <summary>
    /// The order gives the seats: the first name is this device's user, the others become computer
    /// players.
    /// </summary>
    private static readonly string[] Names = ["Mira", "Otto", "Pip", "Sage"];

    private readonly GameHost host;
    private readonly int passedOver;
    private readonly bool withWindows;
    private readonly bool withSpecialDie;
    private Match match = null!;
    /// <summary>
    /// Counts finished turns. MoveOf also derives the dice from it, so a change in the counting
    /// changes the whole game.
    /// </summary>
    private int turn;

    private LessonSample(GameHost host, string rest)
    {
        // "12 Windows" gives 12 and true for the windows. The number must come first, or int.Parse
        // throws; the words after it can have any order.
        var parts = rest.Split(' ');
        (this.host, passedOver) = (host, int.Parse(parts[0]));
        (withWindows, withSpecialDie) = (parts.Contains("Windows"), parts.Contains("Special"));
    }

    private bool HasBegun => turn >= passedOver;

    public static void Show(GameHost host, string rest) => new LessonSample(host, rest).Play().Detach();

    private async Task Play()
    {
        var manager = await WindowSample.Begin(host, withGround: false);
        var room = new SampleRoom(people: 1, computers: 0) { PlayMode = PlayMode.Offline };
        // Comes before the windows, the view and the runner, which all take the match.
        match = await Sit();
        var scene = (await Scene.Load(GameScene.Morvane.AddressableAssets.Scene)).Instantiate();
        var table = await Core.LoadAddressable<TableAsset>(GameScene.Morvane.AddressableAssets.Table);
        table.Value.GetTable.Instantiate(scene.Find("TablePosition"));
        var components = await Core.LoadAddressable<ComponentAsset>(GameScene.Morvane.AddressableAssets.Component);
        var dice = await Core.LoadAddressable<DiceAnimationAsset>(GameScene.Morvane.AddressableAssets.DiceAnimation);
        using var windows = new MorvaneWindows(match, room, room);
        await windows.Open(room);
        if (!withWindows)
        {
            // The names stay, for they follow the divers.
            WindowSample.Hide(manager);
            // A scale of zero makes the air display vanish and leaves the object in place.
            windows.InGame.AirRoot.LocalScale = System.Numerics.Vector3.Zero;
        }
        using var view = new View(
            match, new SceneElements(scene), components.Value, dice.Value, windows, await GameScene.Morvane.AddressableAssets.LoadSounds());
        // Held only to live as long as the match; it is disposed when Run ends.
        using var player = new ControllerRunner(match, windows.InGame, windows.Time.CountdownFinished);
        // Both subscriptions are made before Run, so that the first decision and the first
        // finished turn aren't missed.
        match.Awaited.Subscribe(decision => Answer(decision).Detach());
        match.ViewEvents.Subscribe<TurnFinish>((_, _) => Count(turn + 1));
        // Sets the skipping of animations before the first move. With "0" the lesson begins here.
        await Count(0);
        await match.Run(new Subject<InGameFlowEvent>().AsObserver(), CancellationToken.None);
    }

    /// <summary>
    /// Makes a match without a lobby: it publishes the start of the game on an offline connection
    /// and builds the match from what comes back.
    /// </summary>
    private async Task<Match> Sit()
    {
        var me = SamplePeople.Get(0);
        var room = (await OfflineMode.Connect().CreateRoom(GameTitle.Morvane, me, [], 1, true)).Value;
        var connection = new Connection(room, 1);
        var model = new RoomModel(connection);
        var rule = GameRule.DefaultOffline(GameTitle.Morvane) with
        {
            DiceMorvane = withSpecialDie ? DiceMorvane.ExpansionDie : DiceMorvane.Normal,
        };
        connection.Publish(new GameStart(new GameSetupParams(
            rule, [.. Names.Select(Player)], 5,
            new Dictionary<UserId, ulong> { [model.UserId] = model.ConnectTime }, new Dictionary<string, string>(), null)));
        // Read after it was published, so this relies on LobbyMessage still handing the message
        // over.
        return new Match(((GameStart)await connection.LobbyMessage.FirstAsync()).SetupParams, model, model);

        IPlayer Player(string name, int number)
        {
            var (look, color) = (SamplePeople.Get(number), UserColor.Get(SamplePeople.Get(number).Color));
            // Only number 0 carries the user id of the connected user; that makes this seat the
            // one of the device.
            return number == 0
                ? new UserPlayer(me.UserId, new(name), look.Icon, color, HasGuest: false)
                : new NpcPlayer(new(name), look.Icon, color, new((uint)number), number);
        }
    }

    private Task Count(int turns)
    {
        turn = turns;
        ZaboCore.Debug.DebugSkipAnimation = !HasBegun;
        // Tests for equality and not for "at least", so the object is made once, at the turn where
        // the lesson begins.
        if (turn == passedOver)
            _ = new SceneObject("Lesson", host.Scene.Register.Canvases[0].Object, ui: true);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Runs for each awaited decision. It answers for the users as long as the game isn't finished,
    /// then makes the move of the player whose turn it is, also for computer players. Without seats
    /// in the decision there is no move to make.
    /// </summary>
    private async Task Answer(Decision? decision)
    {
        var board = match.Board;
        if (decision is { Users.Count: > 0 } && !board.GameFinished)
            match.Answer();
        if (decision is not { Seats.Count: > 0 })
            return;
        // From here on the user decides in the windows; a queued move would get ahead of that.
        if (HasBegun && withWindows && match.MyPlayerIds.Contains(board.TurnPlayer))
            return;
        // Gives time to see each move. Before the beginning there is no wait, so the passed turns
        // go by quickly.
        if (HasBegun)
            await Frame.Delay(1.2);
        match.InputEvents.Queue(MoveOf(board.PlayerOf(board.TurnPlayer), board));
    }

    /// <summary>Two of them go home with two treasures; the others want everything.</summary>
    private IGameInputEvent MoveOf(IReadOnlyPlayer player, IReadOnlyBoard board)
    {
        var take = new SearchOperation.TakeChip();
        var hasEnough = player.TakenChips.Count >= 2 && player.Id.Value < 2;
        // With windows only the own player takes treasures, also in the turns that are passed
        // over.
        var takes = !hasEnough && (!withWindows || match.MyPlayerIds.Contains(player.Id)) && board.CanSearch(player.Id, take);
        // The direction is true if that is allowed and the player has enough or false isn't
        // allowed. The dice depend only on the turn: looking forward at turn 12 they are (60 + 3)
        // % 6 = 3 and 14 % 6 = 2, otherwise always 3 and 5. Any other phase is answered as a
        // search.
        return board.Phase switch
        {
            Phase.ChangeDirection => new InputChangeDirection(
                player.Id, board.CanChangeDirection(player.Id, true) && (hasEnough || !board.CanChangeDirection(player.Id, false))),
            Phase.RollDiceAndMove => new InputRollDiceAndMove(player.Id, player.LookForward ? [(turn * 5 + 3) % 6, (turn + 2) % 6] : [3, 5]),
            _ => new InputSearch(player.Id, takes ? take : new SearchOperation.NoOperation()),
        };
    }
}
