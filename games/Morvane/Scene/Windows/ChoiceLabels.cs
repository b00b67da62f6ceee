using GameScene.Morvane.Window;

namespace GameScene.Morvane;

/// <summary>
/// Shows over an explorer what its player can do now, for as long as the player thinks, and then what was chosen. Players of this device
/// have the buttons of the window instead, and see only the chosen one.
/// </summary>
/// <param name="isSelf">Whether a seat belongs to this device's user.</param>
public sealed class ChoiceLabels(InGameWindow window, Func<PlayerId, bool> isSelf)
{
    private const float Seconds = 0.3f;
    private const float Gap = 3;
    private const float Sway = 2;

    private readonly Dictionary<PlayerId, Label[]> choices = [];

    /// <summary>Ends when the labels are there.</summary>
    public async Task SetChoice(PlayerId player, MorvaneText[] texts, CancellationToken cancellationToken, SkipToken skipToken)
    {
        CreateChoices(player, texts);
        if (isSelf(player))
        {
            await Tween.Wait(Seconds, cancellationToken, skipToken);
            return;
        }
        var labels = choices[player];
        foreach (var (i, label) in labels.Index())
            Float(label, i == 0 ? Sway : -Sway).Detach();
        SoundHolder.Play(Se.MrvChoicePop, skipToken);
        await Task.WhenAll(labels.Select(label => label.Place.ScaleTo(1, Seconds, Ease.OutQuart, cancellationToken, skipToken)));
    }

    /// <summary>The chosen label steps forward and the others go; ends when none is left.</summary>
    public async Task DetectChoice(PlayerId player, MorvaneText[] texts, CancellationToken cancellationToken, SkipToken skipToken)
    {
        if (!choices.TryGetValue(player, out var labels))
            return;
        foreach (var label in labels)
            label.Floating.Cancel();
        var chosen = labels.Where(label => texts.Contains(label.Text)).ToArray();
        SoundHolder.PlayDelay(0.2f, Se.MrvChoiceSelect, skipToken);
        var pop = isSelf(player) ? Ease.OutBack : Ease.OutBounce;
        await Task.WhenAll([
            .. labels.Except(chosen).Select(label => label.Place.ScaleTo(0, Seconds, Ease.OutQuart, cancellationToken, skipToken)),
            .. chosen.Select(label => label.Place.MoveLocalAxis(0, 0, Seconds, Ease.OutBack, cancellationToken, skipToken)),
            .. chosen.Select(label => Pop(label.Place))]);
        await Tween.Wait(Seconds, cancellationToken, skipToken);
        await Task.WhenAll(chosen.Select(label => label.Place.ScaleTo(0, Seconds, Ease.InBack, cancellationToken, skipToken)));
        Remove(player);

        async Task Pop(Transform label)
        {
            await Tween.Wait(0.2f, cancellationToken, skipToken);
            await label.ScaleTo(1.2f, Seconds, pop, cancellationToken, skipToken);
        }
    }

    /// <summary>The first at the left, the others at the right; one alone stands in the middle. Nobody sees them yet.</summary>
    private void CreateChoices(PlayerId player, MorvaneText[] texts)
    {
        Remove(player);
        var template = window.PlayerIdToNameUiElements[player].Choice;
        choices[player] = [.. texts.Select((text, i) =>
        {
            var label = template.Duplicate();
            label.SetText(window.Text.Get(text));
            var aside = texts.Length < 2 ? 0 : (label.Base.LayoutRect.Size.X / 2 + Gap) * (i == 0 ? -1 : 1);
            label.RectTransform.AnchoredPosition = new Vector2(aside, template.RectTransform.AnchoredPosition.Y + Gap);
            label.RectTransform.LocalScale = Vector3.Zero;
            return new Label(label.RectTransform, text, CancellationTokenSource.CreateLinkedTokenSource(label.Root.Lifetime));
        })];
    }

    private void Remove(PlayerId player)
    {
        if (!choices.Remove(player, out var labels))
            return;
        foreach (var label in labels)
            label.Place.Object.Destroy();
    }

    private static async Task Float(Label label, float height)
    {
        var token = label.Floating.Token;
        await Tween.Wait(Seconds, token);
        var home = label.Place.LocalPosition.Y;
        await label.Place.MoveLocalAxis(1, home + height, 0.8f, Ease.OutSine, token);
        await label.Place.Bob(home + height, home - height, 1.6f, token);
    }

    private sealed record Label(RectTransform Place, MorvaneText Text, CancellationTokenSource Floating);
}

internal static class LocalAxisTween
{
    /// <summary>Moves along one axis only, so that another tween can have the others.</summary>
    public static Task MoveLocalAxis(
        this Transform item, int axis, float value, float seconds, Ease ease, CancellationToken token = default, SkipToken skip = default)
    {
        return Tween.Run(item.LocalPosition[axis], value, seconds, ease, now =>
        {
            var position = item.LocalPosition;
            position[axis] = now;
            item.LocalPosition = position;
        }, token, skip);
    }
}
