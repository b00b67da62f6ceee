namespace GameScene;

/// <summary>Names a phase of the game: large in the middle of the screen at first, then at its place until it is hidden.</summary>
public sealed class PhaseTitleUiElements(UiMapper mapper) : LabelElementSet(mapper)
{
    public async Task Show(string text, CancellationToken cancellationToken = default, SkipToken skipToken = default)
    {
        Text.Text = text;
        var (place, home) = (Root.Rect, Root.Rect.AnchoredPosition);
        var canvas = Root.GetAbove<Canvas>()!.Transform;
        place.LocalPosition = place.Parent!.ToLocal(canvas.Position);
        await Root.PopIn(0.5f, Ease.OutBack, cancellationToken, skipToken);
        await Tween.Wait(0.3f, cancellationToken, skipToken);
        await place.SlideTo(home, 0.8f, Ease.InOutQuart, cancellationToken, skipToken);
        await Tween.Wait(0.2f, cancellationToken, skipToken);
    }

    public Task Hide(CancellationToken cancellationToken = default, SkipToken skipToken = default) =>
        Root.PopOut(0.4f, cancellationToken, skipToken);
}

/// <summary>Says for three seconds what a phase is about.</summary>
public sealed class PhaseDescUiElements(UiMapper mapper) : LabelElementSet(mapper)
{
    private const float Seconds = 0.5f;

    public async Task Show(string text, CancellationToken cancellationToken = default, SkipToken skipToken = default)
    {
        (Text.Text, Text.VerticalAlignment, Text.HorizontalAlignment) = (text, VerticalAlignment.Middle, HorizontalAlignment.Center);
        await Root.PopIn(Seconds, Ease.OutBack, cancellationToken, skipToken);
        await Tween.Wait(3, cancellationToken, skipToken);
        await Root.PopOut(Seconds, cancellationToken, skipToken);
    }
}
