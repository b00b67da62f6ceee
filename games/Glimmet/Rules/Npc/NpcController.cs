using VelkCore.Random;

namespace GameScene.Glimmet;

/// <summary>
/// Stands in for somebody who has left: hides lines of the game, finds nothing, and points at the middle where something was claimed.
/// Computers don't play this game.
/// </summary>
public sealed class NpcController(PlayerId id, Match match) : NpcController<IGameInputEvent, IGameViewEvent>(id, match)
{
    private readonly Board board = match.Board;

    protected override Task<IGameInputEvent> Think(CancellationToken cancellationToken) => Task.FromResult(QuickThink());

    /// <summary>Whoever draws or searches may still come back while others do, too.</summary>
    protected override async Task<IGameInputEvent> ThinkForUser(CancellationToken cancellationToken)
    {
        if (match.Moment is Moment.Make or Moment.Spot && match.Answering?.Player != Id)
            await Frame.Until(() => match.Awaited.CurrentValue?.Seats.Any(match.IsPresent) != true, cancellationToken);
        return QuickThink();
    }

    protected override IGameInputEvent QuickThink() => match.Moment switch
    {
        Moment.StartMaking => new InputOfflineWaitMakeStart(Id),
        Moment.Make => Make(),
        Moment.FinishMaking => new InputOfflineWaitMakeFinish(Id),
        Moment.Sync or Moment.Appreciate => new InputRoundStartSync(Id),
        _ when match.Answering?.Player == Id => new InputSpot(Id, Illustration.Get(board.MainPlayer!.IllustId).Middle),
        _ => new InputSpotDifferenceFinished(Id),
    };

    private InputMakeDifference Make()
    {
        var (illust, strokes) = StandIn.Draw(board.Players[Id].IllustOptions, board.Differences, LinqExtensions.DefaultRandom);
        return new InputMakeDifference(Id, illust, strokes);
    }
}
