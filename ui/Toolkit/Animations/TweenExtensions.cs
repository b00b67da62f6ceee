/*
 * Each extension takes its start value once, at the call, and hands a setter to the private Run,
 * which drives it through Tween.Run with the eased progress. Run ties the tween to the lifetime of
 * the object it changes as well as to the caller's token. Opacity and colour have tweens of their
 * own that leave the other part as it is.
 */
namespace Ui;

/// <summary>Tweens of pictures, texts and cameras. They begin at the present value or at a given one, and end with their target.</summary>
public static class TweenExtensions
{
    public static Task ToColor(
        this IVelkGraphic graphic, Color to, float seconds, Ease ease, CancellationToken token = default, SkipToken skip = default,
        Color? from = null)
    {
        var start = from ?? graphic.Color;
        return Run(graphic, seconds, ease, way => graphic.Color = Color.Mix(start, to, way), token, skip);
    }

    public static Task ToColorA(
        this IVelkGraphic graphic, float to, float seconds, Ease ease, CancellationToken token = default, SkipToken skip = default,
        float? from = null)
    {
        var start = from ?? graphic.Color.A;
        // Reads the colour anew at each step, so a colour tween can run beside it; from 1 to 0.2,
        // progress 0.5 gives 0.6.
        return Run(graphic, seconds, ease, way => graphic.Color = graphic.Color.WithAlpha(start + (to - start) * way), token, skip);
    }

    /// <summary>Leaves the opacity to others.</summary>
    public static Task ToColorRgb(
        this IVelkGraphic graphic, Color to, float seconds, Ease ease, CancellationToken token = default, SkipToken skip = default)
    {
        var start = graphic.Color;
        // The mix would bring its own opacity, so the present one is put back at each step.
        return Run(
            graphic, seconds, ease, way => graphic.Color = Color.Mix(start, to, way).WithAlpha(graphic.Color.A), token, skip);
    }

    public static Task ToFieldOfView(
        this Camera camera, float to, float seconds, Ease ease, CancellationToken token = default, SkipToken skip = default)
    {
        var start = camera.FieldOfView;
        return Run(camera, seconds, ease, way => camera.FieldOfView = start + (to - start) * way, token, skip);
    }

    private static async Task Run(
        object target, float seconds, Ease ease, Action<float> apply, CancellationToken token, SkipToken skip)
    {
        // The target must be a Component, or the cast fails; as this method is async, that and the
        // exception below reach the caller through the task.
        var item = ((Component)target).Object;
        if (item.IsDestroyed)
            throw new InvalidOperationException($"{item.Name} is gone.");
        using var linked = CancellationTokenSource.CreateLinkedTokenSource(token, item.Lifetime);
        await Tween.Run(seconds, ease, apply, linked.Token, skip);
    }
}
