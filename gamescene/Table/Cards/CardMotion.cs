using System.Numerics;

namespace GameScene;

/// <summary>How a card goes to its place: it slides, and turns on the way.</summary>
/// <param name="TurnAfter">So long after it has left it begins to turn.</param>
/// <param name="TurnBefore">So long before it arrives it has turned.</param>
public readonly record struct CardMotion(float Seconds, float TurnAfter = 0, float TurnBefore = 0)
{
    public Task Run(Transform card, Place place, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var (after, turning) = (TurnAfter, Seconds - TurnAfter - TurnBefore);
        return Task.WhenAll(card.MoveTo(place.Position, Seconds, Ease.InOutExpo, cancellationToken, skipToken), Turn());

        async Task Turn()
        {
            await Tween.Wait(after, cancellationToken, skipToken);
            await card.TurnTo(place.Rotation, turning, Ease.InOutExpo, cancellationToken, skipToken);
        }
    }
}

/// <summary>What else cards and chips do on their way.</summary>
public static class CardMotions
{
    /// <summary>The side towards the hand that takes the card lifts and sinks again.</summary>
    /// <param name="after">So long after the card has left.</param>
    public static async Task Wave(
        this SceneObject card, Vector3 hand, float after, float seconds, CancellationToken cancellationToken, SkipToken skipToken)
    {
        using var bending = new CardBend.Start(card);
        var away = Vector3.Transform(card.Transform.Position - hand, Rotation.About(Vector3.UnitY, Spread(10)));
        bending.Curl(away, 0.35f + Spread(0.05f), 0.66f + Spread(0.1f));
        await Tween.Wait(after, cancellationToken, skipToken);
        await bending.To(1, seconds * 2 / 3, Ease.OutQuart, cancellationToken, skipToken);
        await bending.To(0, seconds / 3, Ease.OutQuart, cancellationToken, skipToken);
    }

    /// <summary>Through the air: up, and down on the place from above.</summary>
    /// <param name="lift">How far above its place it comes.</param>
    /// <param name="falling">The share of the time in which it sinks.</param>
    public static Task ArcTo(
        this Transform piece, Vector3 place, float lift, float seconds, CancellationToken cancellationToken, SkipToken skipToken,
        float falling = 0.5f)
    {
        return Task.WhenAll(
            piece.MoveAxisTo(0, place.X, seconds, Ease.InOutQuart, cancellationToken, skipToken),
            piece.MoveAxisTo(2, place.Z, seconds, Ease.InOutQuart, cancellationToken, skipToken), Hop());

        async Task Hop()
        {
            await piece.MoveAxisTo(1, place.Y + lift, seconds * (1 - falling), Ease.OutSine, cancellationToken, skipToken);
            await piece.MoveAxisTo(1, place.Y, seconds * falling, Ease.InSine, cancellationToken, skipToken);
        }
    }

    /// <summary>To either side, by chance: for what may differ between the members' tables.</summary>
    internal static float Spread(float most) => most * (2 * Core.Host.Random.NextSingle() - 1);
}
