using GameScene.StageComponent;

namespace GameScene.Zentro;

/// <content>How cards move: across the table, into a hand with a wave, and out of it in an arc.</content>
public sealed partial class View
{
    private const float CardSeconds = 0.8f;

    /// <summary>What is closer to its place than that stays as it is.</summary>
    private const float InPlace = 0.01f;

    /// <param name="RotationDelay">The card first moves and then turns.</param>
    /// <param name="Askew">Degrees to either side.</param>
    private readonly record struct CardMotion(float RotationDelay, float Askew)
    {
        public static CardMotion Tabletop { get; } = new(0, 5);

        public static CardMotion Hand { get; } = new(0, 2);

        public static CardMotion TakeToHand { get; } = new(0.2f, 2);
    }

    private static bool IsAt(Transform piece, Place place) => Vector3.Distance(piece.Position, place.Position) < InPlace;

    private Task Slide(IEnumerable<(CardId Card, Place Place)> layout, CardMotion motion, CancellationToken token) =>
        Task.WhenAll(layout.Select(entry => Slide(entry.Card, entry.Place, motion, token)).ToArray());

    private Task Slide(CardId card, Place place, CardMotion motion, CancellationToken token)
    {
        var piece = cards[card].Transform;
        return IsAt(piece, place) ? Task.CompletedTask : Slide(piece, place.Askew(card.Value, motion.Askew), motion.RotationDelay, token);
    }

    private Task Slide(Transform piece, Place place, float rotationDelay, CancellationToken token)
    {
        return Task.WhenAll(Move(piece, place.Position, CardSeconds, Ease.InOutExpo, token), Turn());

        async Task Turn()
        {
            await Wait(rotationDelay, token);
            await this.Turn(piece, place.Rotation, CardSeconds - rotationDelay, Ease.InOutExpo, token);
        }
    }

    /// <summary>Lays a player's hand out again, with a new card or without.</summary>
    /// <param name="bend">The new card waves on its way.</param>
    private Task HandsAnimation(Player player, CardId? added, bool bend, CancellationToken token)
    {
        var layout = PositionsOf(player.Id).CalcHandPosition(player.Hands).ToLookup(entry => entry.Card == added);
        return Task.WhenAll([
            Slide(layout[false], CardMotion.Hand, token),
            .. layout[true].Select(entry => TakeToHandAnimation(entry.Card, entry.Place, bend, token))]);
    }

    /// <summary>Lays out again what a player has sold, with a new card or without.</summary>
    private Task MarketAnimation(PlayerId player, CardId? added, CancellationToken token)
    {
        var positions = PositionsOf(player);
        var layout = positions.CalcMarketPosition(marketCards[player]).ToLookup(entry => entry.Card == added);
        return Task.WhenAll([
            Slide(layout[false], CardMotion.Tabletop, token),
            .. layout[true].Select(entry => PutCardFromHandAnimation(entry.Card, entry.Place, positions, token))]);
    }

    private async Task TakeToHandAnimation(CardId card, Place place, bool bend, CancellationToken token)
    {
        var moving = Slide(card, place, CardMotion.TakeToHand, token);
        if (bend)
            await Wave(cards[card], place.Position, token);
        await moving;
    }

    /// <summary>The side towards the hand lifts and sinks again.</summary>
    private async Task Wave(SceneObject card, Vector3 towards, CancellationToken token)
    {
        var way = card.Transform.ToLocal(towards);
        using var bending = Bend(card, 0.35f + Spread(0.05f), MathF.Atan2(-way.X, -way.Z) * 180 / MathF.PI + Spread(10), 0.66f + Spread(0.1f));
        await Wait(0.1f, token);
        await BendTo(card, 1, 0.3f, Ease.OutQuart, token);
        await BendTo(card, 0, 0.15f, Ease.OutQuart, token);
    }

    /// <summary>Out of the hand, through the air and down to its place.</summary>
    private async Task PutCardFromHandAnimation(CardId card, Place target, PlayerPositions positions, CancellationToken token)
    {
        var piece = cards[card].Transform;
        if (IsAt(piece, target))
            return;
        var place = target.Askew(card.Value, CardMotion.Tabletop.Askew);
        var out_ = positions.Hand.Forward * 0.8f;
        await Move(piece, piece.Position + out_, 0.2f, Ease.OutQuart, token);
        using var bending = Bend(piece.Object, Spread(0.15f), 180 + Spread(30), -1.35f + Spread(0.15f));
        var over = place.Position - positions.Established.Forward * 0.3f;
        await Task.WhenAll(
            Move(piece, over with { Y = 0.4f }, 0.6f, Ease.InOutExpo, token), Turn(piece, place.Rotation, 0.6f, Ease.InOutExpo, token),
            BendTo(piece.Object, 1, 0.6f, Ease.OutQuart, token));
        await Task.WhenAll(
            Rise(piece, place.Position.Y, 0.3f, Ease.InOutExpo, token), Glide(piece, place.Position, 0.3f, Ease.OutQuart, token),
            BendTo(piece.Object, 0, 0.3f, Ease.OutQuart, token));
    }

    /// <summary>To either side, by chance.</summary>
    private static float Spread(float most) => most * (2 * Chance() - 1);

    private static CardBend.Start Bend(SceneObject card, float pivot, float angle, float radius)
    {
        var renderer = card.GetBelow<MeshRenderer>()!;
        var bending = new CardBend.Start(renderer);
        (renderer[CardBend.BendPivot], renderer[CardBend.BendAngle], renderer[CardBend.BendRadius]) = (pivot, angle, radius);
        return bending;
    }

    private Task BendTo(SceneObject card, float strength, float seconds, Ease ease, CancellationToken token)
    {
        var renderer = card.GetBelow<MeshRenderer>()!;
        return Tween.Run(renderer[CardBend.BendStrength], strength, seconds, ease, now => renderer[CardBend.BendStrength] = now, token, SkipToken);
    }
}
