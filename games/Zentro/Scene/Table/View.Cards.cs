using GameScene.StageComponent;

namespace GameScene.Zentro;

/// <content>How cards move: across the table, into a hand with a wave, and out of it in an arc.</content>
public sealed partial class View
{
    /// <summary>What is closer to its place than that stays as it is.</summary>
    private const float InPlace = 0.01f;

    /// <summary>In degrees to either side, as people lay cards.</summary>
    private const float AskewOnTable = 5;
    private const float AskewInHand = 2;

    private int movingHands;

    private static bool IsAt(Transform piece, Place place) => Vector3.Distance(piece.Position, place.Position) < InPlace;

    private Task Slide(IEnumerable<(CardId Card, Place Place)> layout, float askew, CancellationToken token) =>
        Task.WhenAll(layout.Select(entry => Slide(entry.Card, entry.Place, askew, token)).ToArray());

    /// <param name="turnAfter">The card first moves and then turns.</param>
    private Task Slide(CardId card, Place place, float askew, CancellationToken token, float turnAfter = 0)
    {
        var piece = cards[card].Transform;
        return IsAt(piece, place)
            ? Task.CompletedTask
            : new CardMotion(0.8f, turnAfter).Run(piece, place.Askew(card.Value, askew), token, SkipToken);
    }

    /// <summary>Lays a player's hand out again, with a new card or without.</summary>
    /// <param name="bend">The new card waves on its way.</param>
    private async Task HandsAnimation(Player player, CardId? added, bool bend, CancellationToken token)
    {
        var layout = PositionsOf(player.Id).CalcHandPosition(player.Hands).ToLookup(entry => entry.Card == added);
        movingHands++;
        await Task.WhenAll([
            Slide(layout[false], AskewInHand, token),
            .. layout[true].Select(entry => TakeToHandAnimation(entry.Card, entry.Place, bend, token))]);
        movingHands--;
    }

    /// <summary>Lays out again what a player has sold, with a new card or without.</summary>
    private Task MarketAnimation(PlayerId player, CardId? added, CancellationToken token)
    {
        var positions = PositionsOf(player);
        var layout = positions.CalcMarketPosition(marketCards[player]).ToLookup(entry => entry.Card == added);
        return Task.WhenAll([
            Slide(layout[false], AskewOnTable, token),
            .. layout[true].Select(entry => PutCardFromHandAnimation(entry.Card, entry.Place, positions, token))]);
    }

    private async Task TakeToHandAnimation(CardId card, Place place, bool bend, CancellationToken token)
    {
        var moving = Slide(card, place, AskewInHand, token, turnAfter: 0.2f);
        if (bend)
            await cards[card].Wave(place.Position, after: 0.1f, seconds: 0.45f, token, SkipToken);
        await moving;
    }

    /// <summary>Out of the hand, through the air and down to its place.</summary>
    private async Task PutCardFromHandAnimation(CardId card, Place target, PlayerPositions positions, CancellationToken token)
    {
        var piece = cards[card].Transform;
        if (IsAt(piece, target))
            return;
        var place = target.Askew(card.Value, AskewOnTable);
        var out_ = positions.Hand.Forward * 0.8f;
        await Move(piece, piece.Position + out_, 0.2f, Ease.OutQuart, token);
        using var bending = new CardBend.Start(piece.Object);
        bending.Curl(Vector3.Transform(-piece.Forward, Rotation.About(Vector3.UnitY, Spread(30))), Spread(0.15f), -1.35f + Spread(0.15f));
        var over = place.Position - positions.Established.Forward * 0.3f;
        await Task.WhenAll(
            Move(piece, over with { Y = 0.4f }, 0.6f, Ease.InOutExpo, token), Turn(piece, place.Rotation, 0.6f, Ease.InOutExpo, token),
            bending.To(1, 0.6f, Ease.OutQuart, token, SkipToken));
        await Task.WhenAll(
            Rise(piece, place.Position.Y, 0.3f, Ease.InOutExpo, token), Glide(piece, place.Position, 0.3f, Ease.OutQuart, token),
            bending.To(0, 0.3f, Ease.OutQuart, token, SkipToken));
    }

    /// <summary>To either side, by chance.</summary>
    private static float Spread(float most) => most * (2 * Chance() - 1);
}
