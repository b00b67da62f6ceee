/*
 * Answers for a seat with the input event that fits the phase: a move in Play, otherwise whether
 * to turn the hand.
 */
namespace GameScene.Halvex;

/// <summary>Plays a seat. Whoever is away does what they were about to do.</summary>
public sealed class NpcController(PlayerId id, Match match) : NpcController<IGameInputEvent, IGameViewEvent>(id, match)
{
    private readonly Match match = match;
    private readonly Board board = match.Board;

    /// <summary>
    /// QuickNpc.ThinkAction picks for the board's turn player, not for Id, so in Play the two must
    /// be the same seat.
    /// </summary>
    protected override IGameInputEvent QuickThink() => board.Phase == Phase.Play
        ? new InputMove(Id, QuickNpc.ThinkAction(board, ThinkActionType.HalvexOrShow))
        : new InputChangeCardsOrientation(Id, QuickNpc.ChangeDirection(Id, board));

    /// <summary>
    /// Needs match.Turn to be set in Play.
    /// </summary>
    protected override Task<IGameInputEvent> ThinkForUser(CancellationToken cancellationToken) =>
        Task.FromResult(board.Phase == Phase.Play ? new InputMove(Id, match.Turn!.Finish(board, onlyWhole: true)) : QuickThink());

    /// <summary>
    /// Falls back to QuickNpc after three seconds, but the caller's cancellation still throws.
    /// </summary>
    protected override async Task<IGameInputEvent> Think(CancellationToken cancellationToken) => board.Phase == Phase.Play
        ? new InputMove(Id, await PlayOutNpc.ThinkAction(Id, board, cancellationToken))
        : new InputChangeCardsOrientation(Id, await PlayOutNpc.ChangeDirection(Id, board, cancellationToken));
}
