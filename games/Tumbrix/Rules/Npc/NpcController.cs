/*
 * Chooses the next move for a seat from the phase of the board: a person to lift, a piece to put,
 * or the confirmation once three are placed. The thinking itself is done by the match's
 * NpcService.
 */
namespace GameScene.Tumbrix;

/// <summary>Plays a seat; computers and people who are away play alike, and go on from what those had placed.</summary>
public sealed class NpcController(PlayerId id, Match match) : NpcController<IGameInputEvent, IGameViewEvent>(id, match)
{
    public const float SecondsToPlace = 0.6f;

    private readonly Board board = match.Board;

    protected override async Task<IGameInputEvent> Think(CancellationToken cancellationToken)
    {
        if (board.Phase == Phase.RemoveHuman)
            return await match.Npc.ThinkRemoveHuman(Id, cancellationToken);
        // A copy, so the worker doesn't read the flow's own collection while it may change.
        var placements = match.Placements.ToDictionary();
        if (placements.Count == 3)
            return new InputPutObjectsApply(Id);
        // Started before the delay, so both run at once and a slow search isn't lengthened by it.
        var thinking = MainLoop.Current.OnWorker(() => match.Npc.NextPutMove(Id, placements));
        await Frame.Delay(SecondsToPlace, cancellationToken);
        return await thinking;
    }

    protected override Task<IGameInputEvent> ThinkForUser(CancellationToken cancellationToken) => Think(cancellationToken);

    protected override IGameInputEvent QuickThink() => board.Phase == Phase.RemoveHuman
        ? new InputRemoveHuman(Id, board.LiftableHumans[0], NeedsDrumRoll: false)
        : match.Npc.NextPutMove(Id, match.Placements);
}
