/*
 * Runs the choice items beside a player through their two stages. Show writes the labels, pops all
 * items in together and then leaves each one hovering in a detached Animation. Confirm brings the
 * chosen item to the middle height, shrinks the others, and finally deactivates all. Confirm
 * doesn't stop the hovering, which writes the same local height, so the caller disposes the
 * stateDisposable given to Show beforehand.
 */
namespace GameScene;

/// <summary>Shows beside a player what that player is choosing from, and then what was chosen.</summary>
public static class ChoicePatternAlpha
{
    private const float Seconds = 0.3f;
    private const float Height = 4;

    /// <summary>Ends when all are there. They hover until <paramref name="stateDisposable"/> is disposed.</summary>
    public static async Task Show(
        IReadOnlyList<(ChoicePatternAlphaUiElements Item, string Label)> choices, CompositeDisposable stateDisposable,
        CancellationToken cancellationToken = default, SkipToken skipToken = default)
    {
        var hovering = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken);
        stateDisposable.Add(Disposable.Create(hovering.Cancel));
        await Task.WhenAll(choices.Select(choice =>
        {
            choice.Item.Text.Text = choice.Label;
            // Confirm leaves a chosen item at the middle height, so an item shown again must first
            // be put back.
            choice.Item.Root.Transform.LocalPosition = choice.Item.DefaultLocalPosition;
            return choice.Item.Root.PopIn(Seconds, Ease.OutBounce, cancellationToken, skipToken);
        }).ToArray());
        foreach (var (item, _) in choices)
            Animation(item, hovering.Token).Detach();
    }

    /// <summary>The chosen one steps forward and the others go; ends when none is left.</summary>
    /// <param name="index">Which is chosen; with any other number all simply go.</param>
    public static async Task Confirm(
        IReadOnlyList<ChoicePatternAlphaUiElements> choices, int index, CancellationToken cancellationToken = default,
        SkipToken skipToken = default)
    {
        var chosen = index >= 0 && index < choices.Count ? choices[index].Root.Transform : null;
        // Items resting at 40, 10 and -20 give 10. DefaultIfEmpty makes this 0 for an empty list,
        // where Average would throw.
        var middle = choices.Select(choice => choice.DefaultLocalPosition.Y).DefaultIfEmpty().Average();
        // Where i equals index, the index is in range, so chosen isn't null here.
        await Task.WhenAll(choices.Select((choice, i) => i == index
            ? Task.WhenAll(Grow(chosen!), chosen!.RiseTo(middle, Seconds, Ease.OutBack, cancellationToken, skipToken))
            : choice.Root.Transform.ScaleTo(0, Seconds, Ease.OutQuart, cancellationToken, skipToken)).ToArray());
        await Tween.Wait(Seconds, cancellationToken, skipToken);
        if (chosen != null)
            await chosen.ScaleTo(0, Seconds, Ease.InBack, cancellationToken, skipToken);
        foreach (var choice in choices)
            choice.Root.Active = false;

        async Task Grow(Transform item)
        {
            // Growing starts late and ends after 0.5 seconds, when the others, which take 0.3,
            // have already shrunk away.
            await Tween.Wait(0.2f, cancellationToken, skipToken);
            await item.ScaleTo(1.3f, Seconds, Ease.OutBack, cancellationToken, skipToken);
        }
    }

    private static async Task Animation(ChoicePatternAlphaUiElements choice, CancellationToken ct)
    {
        // The hovering has no end of its own, so it also stops with the item's lifetime, not just
        // with the caller's token.
        using var ended = CancellationTokenSource.CreateLinkedTokenSource(ct, choice.Root.Lifetime);
        var (item, home) = (choice.Root.Transform, choice.DefaultLocalPosition.Y);
        await Tween.Wait(Seconds, ended.Token);
        await item.Bob(home, home + Height, 1.6f, ended.Token);
    }
}
