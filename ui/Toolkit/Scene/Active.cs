/*
 * Swings an object's scale between its rest size and a slightly larger one until it is stopped or
 * destroyed. The extension methods add the component on first use and pass on to it. A running
 * token source marks the pulse as started, so repeated starts and stops do nothing.
 */
using System.Numerics;

namespace Ui;

/// <summary>Lets an object breathe, to say that it can be used now.</summary>
public sealed class Active : Component
{
    private const float Seconds = 0.8f;

    private CancellationTokenSource? running;

    public float Scale { get; set; } = 1;

    /// <summary>Counts from the next start on.</summary>
    public float MaxScale { get; set; } = 1.05f;

    public void StartAnimation()
    {
        if (running != null)
            return;
        // Linked to the object's lifetime, so the pulse ends with the object even when nobody
        // stops it.
        running = CancellationTokenSource.CreateLinkedTokenSource(Object.Lifetime);
        Pulse(running.Token).Detach();
    }

    public void StopAnimation()
    {
        if (running == null)
            return;
        running.Cancel();
        running = null;
        // The swing can be cut off at any size, so the rest size is put back here.
        Transform.LocalScale = new Vector3(Scale);
    }

    protected override void OnDestroyed() => running?.Cancel();

    private Task Pulse(CancellationToken token)
    {
        // Read once for the whole run: with Scale 2 and MaxScale 1.05 it swings between 2 and 2.1.
        var (from, to) = (Scale, MaxScale * Scale);
        // Null without a button or with another kind of reaction; null passes the check below, so
        // the object then pulses unhindered.
        var reaction = Object.Get<VelkButton>()?.ButtonReaction as DefaultButtonReaction;
        return Tween.Swing(Seconds, rest: 0, Ease.OutSine, way =>
        {
            // A finger on the button is stronger.
            if (Exists && reaction is not { IsAnimating: true } and not { IsPressing: true })
                Transform.LocalScale = new Vector3(from + (to - from) * way);
        }, token);
    }
}

public static class ActiveExtension
{
    public static void StartActiveAnimation(this SceneObject target) => target.GetOrAdd<Active>().StartAnimation();

    public static void StartActiveAnimation(this SceneObject target, float scale)
    {
        target.GetOrAdd<Active>().Scale = scale;
        target.StartActiveAnimation();
    }

    public static void StopActiveAnimation(this SceneObject target) => target.GetOrAdd<Active>().StopAnimation();

    public static void SetActiveAnimation(this SceneObject target, bool on)
    {
        if (on)
            target.StartActiveAnimation();
        else
            target.StopActiveAnimation();
    }

    public static void SetActiveAnimationMaxScale(this SceneObject target, float maxScale) => target.GetOrAdd<Active>().MaxScale = maxScale;
}
