/*
 * Labels the piles of cards. Put names the labels and ties them to their places, Show sets the
 * numbers, and Hide takes them all away. Draw, discard and storms must come in this order in the
 * elements, the places and the lists, since they are matched by position alone.
 */
namespace GameScene.Tessaly;

/// <summary>Names the piles of cards on the table, and says how many cards and how many storms there are.</summary>
public sealed class Piles(PileUiElements[] ui, ICategoryTranslator<TessalyText> texts)
{
    private static readonly Vector3 Behind = new(0, 0, 0.25f);

    /// <summary>Each over its pile.</summary>
    public void Put(params Transform[] places)
    {
        TessalyText[] names = [TessalyText.PileDraw, TessalyText.PileDiscard, TessalyText.PileStorms];
        foreach (var (i, pile) in ui.Index())
        {
            pile.Name.Text = texts.Get(names[i]);
            pile.LayoutRect.Follow3dObject(places[i].Object, new Vector2(0, 3), Behind);
        }
    }

    public void Show(Board board) => Show(board.DrawPile, board.DiscardPile, board.RemainStormCards);

    public void Show(params IReadOnlyList<Card>[] piles)
    {
        foreach (var (pile, cards) in ui.Zip(piles))
        {
            // The total is left blank where all cards are storms: 12 cards with 3 storms give "12"
            // and "3", but 4 storms alone give "" and "4".
            var storms = cards.Count(card => card is MagneticStormCard);
            pile.Root.Active = cards.Count > 0;
            (pile.Cards.Text, pile.Storms.Text) = (storms < cards.Count ? $"{cards.Count}" : "", $"{storms}");
        }
    }

    public void Hide()
    {
        foreach (var pile in ui)
            pile.Root.Active = false;
    }
}
