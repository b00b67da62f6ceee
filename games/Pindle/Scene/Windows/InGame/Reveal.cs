/*
 * Runs the reveal after the guessing: the window darkens, a spot of light hops from card to card
 * and rests on the right one, which then grows while the others shrink. Show owns the cover and
 * the wobbling of the heads and clears both away however the show ends; Wander and then Find run
 * inside it and share the light and its width. The path of the light comes from the seed and the
 * round alone, while the heads draw from a separate source of chance, so they can't disturb it.
 */
using VelkCore.Random;

namespace GameScene.Pindle.Window;

/// <summary>A light wanders over the darkened cards and stops on the right one; the same way on all devices.</summary>
internal sealed class Reveal(InGameUiElements ui, CardRow row, SpotLightAsset spotLight, int randomSeed)
{
    private const int Hops = 6;
    private const float Darkness = 0.75f;

    /// <summary>From the edge of a card to that of the light.</summary>
    private const float Margin = 25;

    /// <summary>The right card grows, and stays within the window.</summary>
    private const float Grown = 1.2f;
    private const float Lift = 6;
    private const float Edge = 4;

    public async Task Show(Board board, CancellationToken token, SkipToken skip)
    {
        var frame = ui.Root.GetAbove<Canvas>()!.Object.Rect;
        var cover = spotLight.GetSpotLight.Instantiate(ui.Root);
        cover.Rect.Fill(-1, -1, -1, -1);
        // Closing the window ends the wobbling as well as the caller's token does.
        using var wobbling = CancellationTokenSource.CreateLinkedTokenSource(token, ui.Root.Lifetime);
        try
        {
            foreach (var head in row.Cards.SelectMany(card => card.Ui.Heads))
                Wobble(head.Root.Transform, wobbling.Token).Detach();
            var light = cover.Get<SpotLightImage>()!;
            // The light's scale is a share of the window's width: at row scale 1 in a window 800
            // wide, (126 + 50) / 800 = 0.22.
            var width = (CardLayout.Size.X * row.Scale + 2 * Margin) / frame.Size.X;
            await Wander(light, width, board, frame, token, skip);
            wobbling.Cancel();
            await Find(light, width, board.CorrectCard, frame, token, skip);
        }
        finally
        {
            // The cover is a child of the window and may already be gone with it.
            if (!cover.IsDestroyed)
                cover.Destroy();
            // Needed when the show breaks off before the cancel above; disposing of the source
            // alone would not stop the heads. A second cancel does nothing.
            wobbling.Cancel();
        }
        await Tween.Wait(1, token, skip);
    }

    private async Task Wander(SpotLightImage light, float width, Board board, RectTransform frame, CancellationToken token, SkipToken skip)
    {
        (light.Scale, light.Position) = (0.05f, new Vector2(2));
        // The light still waits at (2, 2), far outside the 0 to 1 span of the window, so only the
        // darkness is seen to come.
        await Tween.Run(0, Darkness, 0.3f, Ease.OutQuart, alpha => light.Alpha = alpha, token, skip);
        // Measured once, so the row must keep still until the light has stopped. A card that
        // appears twice, or an option that is missing from the row, throws.
        var places = row.Cards.ToDictionary(card => card.Card, card => PlaceOf(card.Ui));
        light.Position = new Vector2(0.5f, places.Values.Average(place => place.Y));
        await Tween.Run(0.05f, width, 0.4f, Ease.OutBack, scale => light.Scale = scale, token, skip);

        // Shuffles, travel times and pauses all draw from this one sequence. One more draw, or
        // another order, changes everything after it. Overflow wraps around rather than throwing.
        var random = new SystemRandom(new System.Random(unchecked(randomSeed * 110 + board.Round * 27839)));
        var next = new Queue<CardId>();
        using (var drum = skip.IsRequested ? null : SoundHolder.Get(Se.PindleShowReady)?.PlayLoops())
        {
            for (var hop = 0; hop < Hops; hop++)
            {
                // A fresh shuffle only when the last is used up, so no card comes twice before
                // each option has had its turn.
                if (next.Count == 0)
                    next = new Queue<CardId>(board.Options.Shuffle(random));
                await MoveTo(places[next.Dequeue()]);
            }
            // If the last hop already ended here, this returns at once, without a sound or a
            // pause.
            await MoveTo(places[board.CorrectCard]);
            await Tween.Wait(0.2f, token, skip);
        }

        Vector2 PlaceOf(CardUiElements card)
        {
            // In a window of 1000 by 600, the local point (-250, -240) becomes (0.25, 0.1).
            var place = frame.ToLocal(card.LayoutRect.Position);
            return new Vector2(place.X, place.Y) / frame.Size + new Vector2(0.5f);
        }

        async Task MoveTo(Vector2 place)
        {
            var from = light.Position;
            if (Vector2.Distance(from, place) <= 0.01f)
                return;
            await Tween.Run(
                random.NextRange(0.3f, 0.5f), Ease.InOutSine, way => light.Position = Vector2.Lerp(from, place, way), token, skip);
            SoundHolder.Play(Se.PindleSpotlightStop, skip);
            await Tween.Wait(random.NextRange(0.2f, 1f), token, skip);
        }
    }

    private async Task Find(SpotLightImage light, float width, CardId correct, RectTransform frame, CancellationToken token, SkipToken skip)
    {
        SoundHolder.Play(Se.PindleThemeReveal, skip);
        var found = row.Cards.Single(card => card.Card == correct).Ui;
        found.Root.Transform.MoveToFront();
        var (place, room) = (frame.ToLocal(found.LayoutRect.Position).X, (frame.Size.X - CardLayout.Size.X * row.Scale * Grown) / 2 - Edge);
        // In a window 800 wide at scale 1, room is (800 - 151.2) / 2 - 4 = 320.4; a card at -327.5
        // moves 7.1 to the right. The division turns window units into those of the scaled row.
        // Clamp throws if room is negative.
        var inwards = (Math.Clamp(place, -room, room) - place) / row.Scale;
        await Task.WhenAll([
            .. row.Cards.Select(card => card.Ui.Root.Transform.ScaleTo(
                card.Card == correct ? Grown : 0.7f, 0.4f, card.Card == correct ? Ease.OutBack : Ease.OutQuart, token, skip)),
            found.LayoutRect.SlideTo(found.LayoutRect.AnchoredPosition + new Vector2(inwards, Lift), 0.4f, Ease.OutQuart, token, skip),
            Tween.Run(width, width * 1.2f, 0.3f, Ease.OutQuart, scale => light.Scale = scale, token, skip)]);
        await Tween.Wait(1, token, skip);
        await Tween.Run(Darkness, 0, 0.3f, Ease.OutQuart, alpha => light.Alpha = alpha, token, skip);
    }

    /// <summary>Whoever has guessed is nervous. Every device has its own chance for this.</summary>
    private static async Task Wobble(Transform head, CancellationToken token)
    {
        var side = Core.Host.Random.Next(2) * 2 - 1;
        using var ended = CancellationTokenSource.CreateLinkedTokenSource(token, head.Object.Lifetime);
        try
        {
            // The first turn goes from upright to one side, half the way of the later ones, so it
            // gets half the time. Only a cancelled turn that throws leads out of the loop.
            for (var seconds = 0.25f; ; seconds = 0.5f)
            {
                var turn = Rotation.Euler(0, 0, side * (10 + Core.Host.Random.NextSingle() * 20));
                await head.TurnLocalTo(turn, seconds, Ease.InOutSine, ended.Token);
                side = -side;
            }
        }
        finally
        {
            if (head.Exists)
                head.LocalRotation = Quaternion.Identity;
        }
    }
}
