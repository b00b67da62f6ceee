/*
 * Works backwards from the finished deck: Shuffle swaps its two parts to get the order before the
 * cut, then deals that order by chance into the halves from which the riffle starts. Fall, Split,
 * Riffle and the cut then play forwards, each awaited before the next, since each takes the cards
 * from where the last one left them. Stack gives all of these steps their places, and Go carries
 * out most of the moves.
 */
using GameScene.StageComponent;

namespace GameScene.Zentro;

/// <content>
/// The cards fall onto the table, split into two bent halves that riffle into each other, and are cut. Whatever chance does on the way, they end
/// in the order in which they are handed out.
/// </content>
public sealed partial class View
{
    /// <summary>The two halves stand that far aside, and that high.</summary>
    private const float HalfAside = 0.6f;
    private const float HalfHeight = 0.75f;

    /// <summary>Where the riffled cards come together.</summary>
    private const float InTheAir = 0.65f;

    /// <param name="deck">From the top.</param>
    private async Task Shuffle(Card[] deck, CancellationToken token)
    {
        // About the middle, shifted by chance. With 45 cards and a Spread of 1.5 it is 45 - 22 - 1
        // = 22; with -1.5, Floor gives -2 and it is 25. The deck must be long enough for the cut
        // to stay inside it.
        var cut = deck.Length - deck.Length / 2 - (int)MathF.Floor(Spread(5));
        // The names tell where the parts lie before the cut. A deck 1 2 3 4 5 cut at 3 is riffled
        // into 4 5 1 2 3, and laying 1 2 3 back on 4 5 restores it.
        var (bottom, top) = (deck[..cut], deck[cut..]);
        Card[] exchanged = [.. top, .. bottom];
        // Chance is asked once for each card, so none is lost or doubled, and each half keeps the
        // order of the riffled pile. A half that gets no card is simply empty.
        var halves = exchanged.ToLookup(_ => Chance() < 0.5f);
        Card[] left = [.. halves[true]], right = [.. halves[false]];

        await Fall([.. left, .. right], token);
        await Task.WhenAll(Split(left, -HalfAside, token), Split(right, HalfAside, token));
        await Riffle(left, right, exchanged, token);

        await Task.WhenAll(PutDown(top, new Vector3(0, InTheAir, 0), token), PutDown(bottom, new Vector3(-HalfAside, InTheAir, 0), token));
        await PutDown(top, default, token);
        // The part set aside moves over the other and becomes the upper one. InQuart holds the
        // height back: at half time the cards are halfway across but have sunk only a sixteenth of
        // the way.
        await Task.WhenAll(Stack(deck, default).Select(entry => Task.WhenAll(
            cards[entry.Card.Id].Transform.MoveAxisTo(0, entry.Place.Position.X, 0.4f, Ease.InOutQuart, token, SkipToken),
            Rise(cards[entry.Card.Id].Transform, entry.Place.Position.Y, 0.4f, Ease.InQuart, token))).ToArray());
    }

    /// <summary>The place of each card in a stack over the pile, from the lowest card up.</summary>
    private IEnumerable<(Card Card, Place Place)> Stack(IEnumerable<Card> fromTop, Vector3 offset) => fromTop.Reverse().Select((card, i) =>
        (card, new Place(scene.Pile.Position + offset + new Vector3(0, CardHeight * i, 0), scene.Pile.Rotation)));

    private Task Fall(Card[] fromTop, CancellationToken token)
    {
        Play(Se.ZentroIntroFall);
        return Task.WhenAll(Stack(fromTop, default).Select(async (entry, i) =>
        {
            var (piece, place) = (cards[entry.Card.Id].Transform, entry.Place);
            piece.Position = place.Raised(3).Position;
            // The lowest card goes first, so the pile grows upwards; the fiftieth starts after
            // 0.49 s.
            await Wait(0.01f * i, token);
            await Go(piece, place.Turned(Spread(2)), Ease.OutQuart, token);
        }).ToArray());
    }

    private Task Split(Card[] half, float aside, CancellationToken token) => Task.WhenAll(
        Stack(half, new Vector3(aside, HalfHeight, 0))
            .Select(entry => Go(cards[entry.Card.Id].Transform, entry.Place.Turned(90 + Spread(2)), Ease.InOutQuart, token)).ToArray());

    private async Task Riffle(Card[] left, Card[] right, Card[] together, CancellationToken token)
    {
        // Must last until the cards are bent back to 0, which is why it spans the whole method.
        using var bending = new CardBend.StartGameObjects(together.Select(card => cards[card.Id]));
        await Task.WhenAll(Bend(left, 180), Bend(right, 0));
        Play(Se.ZentroIntroShake);
        await Task.WhenAll(Stack(together, new Vector3(0, InTheAir, 0)).Select(async (entry, i) =>
        {
            var card = cards[entry.Card.Id];
            await Wait(0.015f * i, token);
            await Task.WhenAll(
                Go(card.Transform, entry.Place.Turned(90 + Spread(2)), Ease.OutQuart, token), BendTo(card, 0, 0.3f, Ease.OutQuart, token));
        }).ToArray());

        Task Bend(Card[] half, float angle) => Task.WhenAll(half.Select(card =>
        {
            // Pivot, angle and radius are set at once and only the amount is animated, to 1 here
            // and back to 0 in Riffle, so they must stand before BendTo starts.
            var renderer = cards[card.Id].GetBelow<MeshRenderer>()!;
            (renderer[CardBend.BendPivot], renderer[CardBend.BendAngle], renderer[CardBend.BendRadius]) = (0.35f, angle, 0.66f);
            return BendTo(cards[card.Id], 1, 0.2f, Ease.OutQuart, token);
        }).ToArray());
    }

    /// <summary>
    /// The angle comes from the card's id and stays between -2 and 2, so the upper part, which is
    /// put down twice, keeps its angle the second time.
    /// </summary>
    private Task PutDown(Card[] part, Vector3 offset, CancellationToken token) => Task.WhenAll(Stack(part, offset)
        .Select(entry => Go(cards[entry.Card.Id].Transform, entry.Place.Turned(2 * MathF.Sin(entry.Card.Id.Value * 7)), Ease.InOutQuart, token)).ToArray());

    private Task Go(Transform card, Place place, Ease ease, CancellationToken token) =>
        Task.WhenAll(Move(card, place.Position, 0.4f, ease, token), Turn(card, place.Rotation, 0.4f, ease, token));
}
