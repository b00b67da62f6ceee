/*
 * Asks the two questions of a move that concern the player's own hand: where and which way up a
 * taken card goes in, and which cards are shown. AskMove calls them and gets back the next step to
 * try, or null when the turn is complete as it stands. Whatever the player tries out goes through
 * Try at once, so the current place and side are read back from Turn and not kept here.
 */
using GameScene.Halvex.Window;

namespace GameScene.Halvex;

/// <content>
/// What the player does with the own hand: puts a card into it, and marks those to be shown.
/// </content>
public sealed partial class ControllerRunner
{
    private IReadOnlyList<CardWithOrientation> Hand => Turn.Look().HandOf(Turn.Player).Cards;

    /// <summary>
    /// The card takes the place of whichever is touched, and that makes room towards where it came from: touched again, it goes to the other side.
    /// </summary>
    private async Task<ITurnAction?> AskPlace(CancellationToken cancellationToken)
    {
        var text = window.Text;
        using var steps = window.Steps.Show(
            text.Get(HalvexText.NaviHalvexInsertCard), text.Get(HalvexText.ButtonTurnCard), text.Get(HalvexText.ButtonInsertCard),
            text.Get(HalvexText.ButtonBack));
        using var cursor = window.SelectionCursor.Show(picking.Find(Turn.Taken!.Id));
        // The order as the question begins. Touches report an index into this list, while Hand is
        // read anew after each step.
        CardId[] offered = [.. Hand.Select(card => card.Id)];
        using var offer = picking.Offer(offered);
        using var touching = CardPicking.Follow(offer, PutAtCard, PutAtCard);
        using var keys = offer.Keys.Subscribe(key =>
        {
            // Wraps round at both ends. Adding the length less one steps left without a negative
            // remainder: with 5 cards, left from 0 gives (0 + 4) % 5 = 4.
            if (key is InGameInput.Left or InGameInput.Right)
                PutAt((Turn.InsertIndex + (key == InGameInput.Right ? 1 : offered.Length - 1)) % offered.Length);
        });
        while (true)
        {
            switch (await window.Steps.Pressed.FirstAsync(cancellationToken))
            {
                case StepInput.Turn:
                    TurnOver();
                    break;
                case StepInput.Back:
                    return new RevertHalvexDrawCardAction();
                default:
                    // Null ends the move with the card where it lies. If cards are to be shown as
                    // well, submitting is just another step, and AskMove goes on.
                    return Turn.Select == NaviSelect.Halvex
                        ? null
                        : new HalvexSubmitAction(Turn.InsertIndex, Turn.Taken, HalvexAndShow: true);
            }
        }

        // Goes by the id, because a card may have moved since the question began.
        void PutAtCard(int card) => PutAt(Hand.Select(held => held.Id).ToList().IndexOf(offered[card]));

        void PutAt(int place)
        {
            if (place == Turn.InsertIndex)
                return;
            SoundHolder.Play(Se.HalvexSelectingMyCard);
            Try(new HalvexThinkingInsertAction(place, Turn.Taken));
        }

        void TurnOver() =>
            Try(new HalvexThinkingInsertAction(Turn.InsertIndex, Turn.Taken! with { Orientation = Turn.Taken.Orientation.Reverse() }));
    }

    private async Task<ITurnAction?> AskShow(CancellationToken cancellationToken)
    {
        // The touched card is handed over by value, so clearing the field leaves this marking
        // alone and keeps a later one in the same move from starting with it.
        var marking = new CardMarking(match, Turn.Look(), picking, window, Try, touched);
        touched = null;
        // Going back leads to placing the card if one was put in, otherwise to the choice of what
        // to do.
        return await marking.Ask(cancellationToken) ? null
            : Turn.IsInserted ? new RevertHalvexSubmitAction()
            : new RevertSelectAction();
    }
}
