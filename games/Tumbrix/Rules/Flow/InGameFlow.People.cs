/*
 * Offers the moves a simulated person can make in the present phase, and acts a chosen one out for
 * the others to see.
 */
namespace GameScene.Tumbrix;

/// <content>Simulated people lift whom they may, and place as computers do.</content>
public sealed partial class InGameFlow
{
    /// <summary>
    /// While lifting there is one choice for each person who may be lifted; in any other phase just
    /// one, which builds on the placements made so far.
    /// </summary>
    public override IEnumerable<IGameInputEvent> ChoicesOf(PlayerId seat) => board.Phase == Phase.RemoveHuman
        ? board.LiftableHumans.Select(human => new InputRemoveHuman(seat, human, !pile.UnmovedHumans.Contains(human)))
        : [match.Npc.NextPutMove(seat, placements)];

    public override async Task ActOut(IGameInputEvent choice, CancellationToken cancellationToken)
    {
        IGameViewTemporaryEvent? seen = choice switch
        {
            InputRemoveHuman lift => new RemoveHumanSelecting(lift.HumanId, lift.Player),
            IPlacement placement => new MoveObject(placement.Step, placement.Position, placement.Rotation, placement.Player),
            _ => null,
        };
        // A move that is neither a lift nor a placement, such as the final apply, has nothing to
        // show and causes no delay.
        if (seen == null)
            return;
        match.InputEvents.Queue(new InputViewTemporaryEvent(seen));
        await Frame.Delay(0.3, cancellationToken);
    }
}
