using System.Numerics;

namespace GameScene;

/// <summary>When a shuffle is heard.</summary>
public enum ShuffleSound
{
    Fall,
    Part,
    Riffle,

    /// <summary>The upper part of the cut lies down.</summary>
    Cut,

    /// <summary>And the other one on it.</summary>
    Put,
}

/// <summary>
/// Cards fall onto a pile, part into two bent halves that riffle into each other, and are cut. Whatever chance does on the way, they end in the
/// order in which they are handed out, and lie alike on all tables.
/// </summary>
/// <param name="Pile">Where they end, and how a card lies there.</param>
/// <param name="Aside">From the pile to one half; the other stands as far to the other side, as high.</param>
/// <param name="CutAway">From the pile to the part that is cut away. At that height the halves come together.</param>
public sealed record Shuffle(Place Pile, Vector3 Aside, Vector3 CutAway)
{
    private const float Seconds = 0.4f;
    private const int MostOffMiddle = 5;

    public float CardHeight { get; init; } = 0.004f;

    /// <summary>In degrees: halves that stand beside each other along the cards' long side turn, so that short edges meet.</summary>
    public float Turned { get; init; }

    /// <summary>The part that stays when the pile is cut rises so far above the other.</summary>
    public float Rise { get; init; }

    /// <summary>They come from above. Otherwise they lie on the pile already.</summary>
    public bool Falls { get; init; } = true;

    /// <param name="fromTop">The cards in the order in which they will lie.</param>
    public async Task Run(
        IReadOnlyList<SceneObject> fromTop, Action<ShuffleSound> heard, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var random = Core.Host.Random;
        var offMiddle = Math.Min(MostOffMiddle, fromTop.Count / 2);
        var cut = fromTop.Count - fromTop.Count / 2 + random.Next(-offMiddle, offMiddle + 1);
        var (bottom, top) = (fromTop.Take(cut).ToArray(), fromTop.Skip(cut).ToArray());
        SceneObject[] together = [.. top, .. bottom];
        var halves = together.ToLookup(_ => random.Next(2) == 0);
        SceneObject[] left = [.. halves[true]], right = [.. halves[false]];

        if (Falls)
        {
            heard(ShuffleSound.Fall);
            await Each([.. left, .. right], Fall);
        }
        await Task.WhenAll(Put(left, new Vector3(-Aside.X, Aside.Y, -Aside.Z), Turned), Put(right, Aside, Turned));
        await Riffle();
        await Task.WhenAll(Put(top, new Vector3(0, CutAway.Y + Rise, 0)), Put(bottom, CutAway));
        Hear(ShuffleSound.Cut).Detach();
        await Put(top, default);
        Hear(ShuffleSound.Put).Detach();
        await Each(fromTop, (card, place, height) => Task.WhenAll(
            card.MoveAxisTo(0, place.Position.X, Seconds, Ease.InOutQuart, cancellationToken, skipToken),
            card.MoveAxisTo(2, place.Position.Z, Seconds, Ease.InOutQuart, cancellationToken, skipToken),
            card.MoveAxisTo(1, place.Position.Y, Seconds, Ease.InQuart, cancellationToken, skipToken),
            card.TurnTo(place.Askew(height, 2).Rotation, Seconds, Ease.InOutQuart, cancellationToken, skipToken)));

        async Task Fall(Transform card, Place place, int height)
        {
            card.Position = place.Raised(3).Position;
            await Tween.Wait(0.01f * height, cancellationToken, skipToken);
            await Go(card, place, 0, Ease.OutQuart);
        }

        async Task Riffle()
        {
            using var bending = new CardBend.StartGameObjects(together);
            var bends = together.Select(card => card.Transform).Zip(bending.Cards).ToDictionary();
            heard(ShuffleSound.Part);
            await Task.WhenAll([.. left.Select(card => Bend(card, -Aside)), .. right.Select(card => Bend(card, Aside))]);
            heard(ShuffleSound.Riffle);
            await Each(together, async (card, place, height) =>
            {
                await Tween.Wait(0.015f * height, cancellationToken, skipToken);
                await Task.WhenAll(
                    Go(card, place.Raised(CutAway.Y), Turned, Ease.OutQuart), bends[card].To(0, 0.3f, Ease.OutQuart, cancellationToken, skipToken));
            });

            // The inner edges rise.
            Task Bend(SceneObject card, Vector3 outwards)
            {
                bends[card.Transform].Curl(outwards, 0.35f, 0.66f);
                return bends[card.Transform].To(1, 0.2f, Ease.OutQuart, cancellationToken, skipToken);
            }
        }

        Task Put(IReadOnlyList<SceneObject> part, Vector3 offset, float turned = 0) => Each(
            part, (card, place, _) => Go(card, place with { Position = place.Position + offset }, turned, Ease.InOutQuart));

        Task Go(Transform card, Place place, float turned, Ease ease) => Task.WhenAll(
            card.MoveTo(place.Position, Seconds, ease, cancellationToken, skipToken),
            card.TurnTo(place.Turned(turned + CardMotions.Spread(2)).Rotation, Seconds, ease, cancellationToken, skipToken));

        async Task Hear(ShuffleSound sound)
        {
            await Tween.Wait(Seconds - 0.05f, cancellationToken, skipToken);
            heard(sound);
        }
    }

    /// <summary>All cards of a stack at once, each with its place on the pile, from the lowest up.</summary>
    private Task Each(IReadOnlyList<SceneObject> fromTop, Func<Transform, Place, int, Task> move) =>
        Task.WhenAll(fromTop.Reverse().Select((card, height) => move(card.Transform, PlaceAt(height), height)).ToArray());

    private Place PlaceAt(int height) => Pile.Raised(CardHeight * height);
}
