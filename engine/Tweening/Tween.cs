using System.Numerics;
using System.Runtime.CompilerServices;

namespace Ludaro.Engine;

/// <summary>
/// Changes over game time. Each starts where the value is now. Cancelling stops it in place and ends its task as cancelled;
/// skipping jumps to the end.
/// </summary>
public static class Tween
{
    private static readonly ConditionalWeakTable<object, CancellationTokenSource> Running = [];

    /// <summary>Calls <paramref name="apply"/> with the eased way from 0 to 1: at once, in every frame, and with 1 at the end.</summary>
    public static Task Run(float seconds, Ease ease, Action<float> apply, CancellationToken token = default, SkipToken skip = default)
    {
        if (token.IsCancellationRequested)
            return Task.FromCanceled(token);
        if (seconds <= 0 || skip.IsRequested)
        {
            apply(1);
            return Task.CompletedTask;
        }
        var time = MainLoop.Current.Time;
        var start = time.Elapsed;
        apply(ease.At(0));
        return Frame.Until(Step, token);

        bool Step()
        {
            var way = skip.IsRequested ? 1 : (float)((time.Elapsed - start) / seconds);
            apply(way >= 1 ? 1 : ease.At(way));
            return way >= 1;
        }
    }

    public static Task Run(
        float from, float to, float seconds, Ease ease, Action<float> apply, CancellationToken token = default, SkipToken skip = default) =>
        Run(seconds, ease, way => apply(way == 1 ? to : from + (to - from) * way), token, skip);

    /// <summary>A pause that skipping ends.</summary>
    public static Task Wait(float seconds, CancellationToken token = default, SkipToken skip = default)
    {
        if (skip.IsRequested && !token.IsCancellationRequested)
            return Task.CompletedTask;
        var time = MainLoop.Current.Time;
        var end = time.Elapsed + seconds;
        return Frame.Until(() => skip.IsRequested || time.Elapsed >= end, token);
    }

    /// <summary>
    /// Goes from 0 to 1 and back, again and again, with a rest at both ends, until it is skipped. It makes no garbage, however long it lasts.
    /// </summary>
    public static async Task Swing(
        float seconds, float rest, Ease ease, Action<float> apply, CancellationToken token = default, SkipToken skip = default)
    {
        var time = MainLoop.Current.Time;
        var (start, half) = (time.Elapsed, seconds + rest);
        while (!skip.IsRequested)
        {
            var passed = (float)((time.Elapsed - start) % (half * 2));
            var isBack = passed >= half;
            var way = ease.At(MathF.Min((isBack ? passed - half : passed) / seconds, 1));
            apply(isBack ? 1 - way : way);
            await Frame.Next(token);
        }
    }

    /// <summary>Cancels what was started with the last token of this object, and gives a new one for what comes next.</summary>
    public static CancellationToken Renew(object target)
    {
        if (Running.TryGetValue(target, out var before))
            before.Cancel();
        var next = new CancellationTokenSource();
        Running.AddOrUpdate(target, next);
        return next.Token;
    }

    public static Task MoveTo(
        this Transform item, Vector3 position, float seconds, Ease ease, CancellationToken token = default, SkipToken skip = default)
    {
        var from = item.Position;
        return Run(seconds, ease, way => item.Position = Between(from, position, way), token, skip);
    }

    public static Task MoveLocalTo(
        this Transform item, Vector3 position, float seconds, Ease ease, CancellationToken token = default, SkipToken skip = default)
    {
        var from = item.LocalPosition;
        return Run(seconds, ease, way => item.LocalPosition = Between(from, position, way), token, skip);
    }

    /// <summary>Moves along the world's x (0), y (1) or z (2) only, so that each can have its own curve.</summary>
    public static Task MoveAxisTo(
        this Transform item, int axis, float value, float seconds, Ease ease, CancellationToken token = default, SkipToken skip = default)
    {
        return Run(item.Position[axis], value, seconds, ease, now =>
        {
            var position = item.Position;
            position[axis] = now;
            item.Position = position;
        }, token, skip);
    }

    /// <summary>The same in the parent's space.</summary>
    public static Task MoveLocalAxisTo(
        this Transform item, int axis, float value, float seconds, Ease ease, CancellationToken token = default, SkipToken skip = default)
    {
        return Run(item.LocalPosition[axis], value, seconds, ease, now =>
        {
            var position = item.LocalPosition;
            position[axis] = now;
            item.LocalPosition = position;
        }, token, skip);
    }

    /// <summary>The shortest way; more than half a turn goes with <see cref="TurnBy"/>.</summary>
    public static Task TurnTo(
        this Transform item, Quaternion rotation, float seconds, Ease ease, CancellationToken token = default, SkipToken skip = default)
    {
        var from = item.Rotation;
        return Run(seconds, ease, way => item.Rotation = way == 1 ? rotation : Quaternion.Slerp(from, rotation, way), token, skip);
    }

    public static Task TurnLocalTo(
        this Transform item, Quaternion rotation, float seconds, Ease ease, CancellationToken token = default, SkipToken skip = default)
    {
        var from = item.LocalRotation;
        return Run(seconds, ease, way => item.LocalRotation = way == 1 ? rotation : Quaternion.Slerp(from, rotation, way), token, skip);
    }

    /// <summary>Turns about an axis of the item's own by any number of degrees.</summary>
    public static Task TurnBy(
        this Transform item, Vector3 axis, float angle, float seconds, Ease ease, CancellationToken token = default, SkipToken skip = default)
    {
        var from = item.LocalRotation;
        return Run(seconds, ease, way => item.LocalRotation = from * Rotation.About(axis, angle * way), token, skip);
    }

    /// <summary>Scales all axes alike.</summary>
    public static Task ScaleTo(
        this Transform item, float scale, float seconds, Ease ease, CancellationToken token = default, SkipToken skip = default)
    {
        var from = item.LocalScale;
        return Run(seconds, ease, way => item.LocalScale = Between(from, new Vector3(scale), way), token, skip);
    }

    public static Task SlideTo(
        this RectTransform item, Vector2 place, float seconds, Ease ease, CancellationToken token = default, SkipToken skip = default)
    {
        var from = item.AnchoredPosition;
        return Run(seconds, ease, way => item.AnchoredPosition = way == 1 ? place : from + (place - from) * way, token, skip);
    }

    public static Task FadeTo(
        this UiGroup item, float alpha, float seconds, Ease ease, CancellationToken token = default, SkipToken skip = default) =>
        Run(item.Alpha, alpha, seconds, ease, now => item.Alpha = now, token, skip);

    public static Task TintTo(
        this Graphic item, Color color, float seconds, Ease ease, CancellationToken token = default, SkipToken skip = default)
    {
        var from = item.Color;
        return Run(seconds, ease, way => item.Color = way == 1 ? color : Color.Mix(from, color, way), token, skip);
    }

    private static Vector3 Between(Vector3 from, Vector3 to, float way) => way == 1 ? to : from + (to - from) * way;
}
