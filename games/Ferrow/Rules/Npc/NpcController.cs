using R3;
using VelkCore.Random;

namespace GameScene.Ferrow;

/// <summary>Lays a computer's tiles move by move. Who is away is done at once, with the tiles as they were last seen.</summary>
public sealed class NpcController : NpcController<IGameInputEvent, IGameViewEvent>
{
    /// <summary>Of somebody who is away, in milliseconds.</summary>
    private const long AwayTime = 99999;

    private readonly Match match;
    private readonly Player player;

    public NpcController(PlayerId id, Match match)
        : base(id, match) => (this.match, player) = (match, match.Board.Players[id]);

    private bool IsTimeUp => match.Clock.LimitReached.CurrentValue;

    /// <summary>A host who takes over in the middle of a round begins anew, and at the time that it is.</summary>
    protected override async Task<IGameInputEvent> Think(CancellationToken cancellationToken)
    {
        var (began, tiles, memory) = (match.Time, player.TileSet.Copy(), new MemoryStorage());
        var (theme, level) = (match.Board.CurrentTheme, match.Setup.Rule.CpuLevel);
        using var sync = new TileSync(match, Id, tiles);
        while (!IsTimeUp)
        {
            foreach (var move in Expert.SolveSolemnly(tiles, theme.SyncData, level, memory, LinqExtensions.DefaultRandom))
            {
                var moment = began + move.Timing;
                await Frame.Until(() => match.Time >= moment || IsTimeUp, cancellationToken);
                if (IsTimeUp || move is Move.Finish)
                    return Finish(tiles, moment);
                Expert.ApplyMove(tiles, move);
            }
            await Frame.Next(cancellationToken);
        }
        return Finish(tiles, match.Time);
    }

    protected override IGameInputEvent QuickThink() => new InputFinish(Id, match.Time, player.TileSet.GetSyncData(), FinishType.TimeUp);

    protected override Task<IGameInputEvent> ThinkForUser(CancellationToken cancellationToken) =>
        Task.FromResult(Finish(match.TilesOf(Id), AwayTime));

    private IGameInputEvent Finish(TileSet tiles, long time) => new InputFinish(
        Id, time, tiles.GetSyncData(),
        IsTimeUp ? FinishType.TimeUp : tiles.Shows(match.Board.CurrentTheme) ? FinishType.Correct : FinishType.Wrong);
}
