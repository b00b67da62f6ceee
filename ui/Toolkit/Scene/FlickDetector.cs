/*
 * Watches the sideways way of a press and tells of a flick as soon as it passes a threshold,
 * without waiting for the release. A press that ends without a flick is told as a tap through Up.
 * PointerDown resets both the flag and the start, on which the later events rely.
 */
using System.Numerics;
using R3;

namespace Ui;

public enum FlickDirection
{
    Left,
    Right,
}

/// <summary>Tells a short stroke to a side from a tap; one for each press.</summary>
public sealed class FlickDetector : Component, IPointerPress, IPointerDrag
{
    private readonly Subject<FlickDirection> flick = new();
    private readonly Subject<Vector2> up = new();
    private bool flicked;
    private float startPosition;

    public static float Dpi => Core.Host.Screen.Dpi > 0 ? Core.Host.Screen.Dpi : 144;

    /// <summary>
    /// In pixels: at the fallback of 144 dots per inch it is 7.2.
    /// </summary>
    public static float FlickDistanceThreshold => 0.05f * Dpi;

    [NotCopied]
    public Observable<FlickDirection> Flick => flick;

    [NotCopied]
    public Observable<Vector2> Up => up;

    public void PointerDown(PointerEvent pointer) => (flicked, startPosition) = (false, pointer.Position.X);

    public void Drag(PointerEvent pointer)
    {
        var way = pointer.Position.X - startPosition;
        // Once told, the flag silences the rest of the stroke, even when it turns back.
        if (flicked || MathF.Abs(way) <= FlickDistanceThreshold)
            return;
        flicked = true;
        flick.OnNext(way >= 0 ? FlickDirection.Right : FlickDirection.Left);
    }

    public void DragEnd(PointerEvent pointer)
    {
        // A drag too short for a flick is still a tap; PointerUp leaves drags to this method.
        if (!flicked)
            up.OnNext(pointer.Position);
    }

    public void PointerUp(PointerEvent pointer)
    {
        if (!pointer.IsDrag)
            up.OnNext(pointer.Position);
    }

    protected override void OnStart()
    {
        if (Object.Get<Graphic>() == null)
            Object.Add(new HitArea());
    }
}
