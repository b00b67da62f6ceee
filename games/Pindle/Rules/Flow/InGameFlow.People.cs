/*
 * Offers the moves that a simulated player may make now, and acts out a laid chip through
 * SimulatedHand before it counts.
 */
namespace GameScene.Pindle;

/// <content>Simulated people lay believable faces, and see through about every second one.</content>
public sealed partial class InGameFlow
{
    private const int HintsOfTheFace = 3;

    private readonly SimulatedHand hand = new(match);

    public override IEnumerable<IGameInputEvent> ChoicesOf(PlayerId seat)
    {
        if (seat == board.FaceMaker.Id)
            return [hand.Next(seat)];
        var time = (int)((GameTime.Time - guessingBegan) * 1000);
        // If the six options hold the correct card once, it fills 4 of the 9 entries, so an even
        // pick is right in 44 percent.
        return board.Options.Concat(Enumerable.Repeat(board.CorrectCard, HintsOfTheFace)).Select(card => new InputGuess(seat, card, time));
    }

    public override Task ActOut(IGameInputEvent choice, CancellationToken cancellationToken) =>
        choice is InputMakeFaceParts { ChipLayout: { } layout } laid
            ? hand.Lay(laid.Player, layout, cancellationToken)
            : Task.CompletedTask;
}
