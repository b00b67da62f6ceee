/*
 * Drives a game from setup to the closed result. Begin builds the pile, Play repeats turns until
 * the board reaches its result phase, and then the record and the achievements are handed over and
 * everyone closes the result. The board holds the rules and the pile the physics, and this flow
 * carries the results from one to the other. Outcome is where all members agree on what the pieces
 * did, since each takes it from the input events.
 */
using PhysicsSimulator;
using R3;

namespace GameScene.Tumbrix;

/// <summary>One game from the first lift to the closed result.</summary>
public sealed partial class InGameFlow(Match match) : InGameFlow<IGameInputEvent, IGameViewEvent>(match)
{
    private readonly Board board = match.Board;
    private readonly SimulatorWrapper pile = match.Pile;
    private readonly AreaCalculator area = new(match.Pile);
    /// <summary>
    /// The most chests that lay on the pile after any placing, not the number at the end.
    /// </summary>
    private int maxChestCount;
    private double maxAreaSize;

    protected override Task Begin()
    {
        // The pile must stand before it is measured, so that the starting area counts as the first
        // maximum.
        pile.Setup(board);
        maxAreaSize = area.Calculate();
        return Publish(new Setup(board, pile.Humans));
    }

    protected override async Task Play()
    {
        var began = GameTime.Time;
        await Publish(new GameStart(board));
        while (board.Phase != Phase.GameResult)
        {
            var turn = board.TurnPlayer.Id;
            await Publish(new TurnStart(board, turn));
            await FlowRemoveHuman(turn);
            // Skipped when the lift made something fall or ended the game, since the board has
            // then left the placing phase.
            if (board.Phase == Phase.PutObjects)
                await FlowPutObject(turn);
            await Publish(new TurnEnd(board, turn));
        }
        // Comes before the achievements are read below, because it still awards some. It requires
        // the result phase, which the loop has just reached.
        board.GameResult();
        var record = new GameRecord(
            DateTimeOffset.UtcNow.ToUnixTimeSeconds(), (long)((GameTime.Time - began) * 1000), maxChestCount, maxAreaSize);
        match.Decide<TumbrixPlayRecord>((saved, seat) => match.Count(saved, seat, record), board.GetAchievements);
        await CloseByEveryone(
            (closed, needClose) => Publish(new ShowGameResult(board, closed, needClose, record)),
            user => new InputResultClose(user), users => new InputResultCloseAll(users));
    }

    /// <summary>What the turn player tries out is seen only while it is tried out.</summary>
    protected override bool Fits(IGameViewEvent passing) => passing switch
    {
        RemoveHumanSelecting selecting => board.Phase == Phase.RemoveHuman && selecting.Player == board.TurnPlayer.Id
            && board.Humans.ContainsKey(selecting.HumanId),
        MoveObject move => board.Phase == Phase.PutObjects && move.Player == board.TurnPlayer.Id
            && move.State is >= PutObjectState.PutLumber and <= PutObjectState.PutChest && IsPlace(move.State, move.Position, move.Rotation),
        _ => true,
    };

    /// <summary>
    /// What the pieces do, as the host says it: so all have the same pile, whatever their machines would have made of it. Who becomes host meanwhile
    /// simulates it anew.
    /// </summary>
    private async Task<SceneAnimation> Outcome<T>(
        SimulatorObject[] pieces, Func<CancellationToken, Task<SceneAnimation>> simulate, Func<SceneAnimation, T> tell)
        where T : class, IOutcome
    {
        // Ends with this method, so no outcome is queued for pieces that are already settled.
        using var deciding = match.Connection.IsHost.CombineLatest(match.Synced, (isHost, isSynced) => isHost && isSynced)
            .DistinctUntilChanged()
            .SubscribeToTask(async (decides, token) =>
            {
                // Only a synced host simulates. It queues the outcome instead of returning it, so
                // the host too takes it from the loop below.
                if (decides)
                    match.InputEvents.Queue(tell(await simulate(token)));
            });
        while (true)
        {
            // Anything of another type, without an animation, or not fitting these pieces is
            // passed over, and the loop reads on.
            if (await Read(Running) is T { SceneAnimation: { } outcome } && SimulatorWrapper.Fits(outcome, pieces))
                return outcome;
        }
    }
}
