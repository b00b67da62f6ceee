/*
 * Changes a shared zoom offset within fixed limits, by pointer drags or, in gamepad mode, by the
 * stick in each frame. A press notes where it began and the offset at that time, and drags are
 * reckoned from there. A press that ends without a counted drag is told through Up.
 */
using System.Numerics;
using R3;

namespace Ui;

/// <summary>Lets a player look at a box from nearer or further, by dragging or with a stick.</summary>
public sealed class BoxViewer : Component, IUpdate, IPointerPress, IPointerDrag
{
    private const float ViewOffsetMin = -0.3f;
    private const float ViewOffsetMax = 0.2f;

    private readonly Subject<Vector2> up = new();
    private float startPosition;
    private float startValue;
    private bool dragged;

    public bool EnableDrag { get; set; }

    /// <summary>Given by the owner before the first frame.</summary>
    [NotCopied]
    public ReactiveProperty<float> ZoomViewOffset { get; set; } = null!;

    public float DragSpeed { get; set; } = 0.68f;

    public float ControllerSpeed { get; set; } = 0.8f;

    /// <summary>Where it was tapped.</summary>
    [NotCopied]
    public Observable<Vector2> Up => up;

    public void Update()
    {
        if (!EnableDrag || !InputManager.Active || InputManager.Mode.CurrentValue != InputMode.Gamepad)
            return;
        if (InputManager.ActiveController is { } controller)
            Move(ZoomViewOffset.Value + ControllerSpeed * controller.InGame.Vector.Y * Core.DeltaTime);
    }

    public void PointerDown(PointerEvent pointer) =>
        (startPosition, startValue, dragged) = (Height(pointer), ZoomViewOffset.Value, false);

    public void Drag(PointerEvent pointer)
    {
        if (!EnableDrag)
            return;
        dragged = true;
        // Reckoned from the press, so steps don't add up errors: from 0.2, a rise of half the
        // screen height in Y gives 0.2 - 0.68 * 0.5 = -0.14.
        Move(startValue - DragSpeed * (Height(pointer) - startPosition));
    }

    public void DragEnd(PointerEvent pointer)
    {
        // With dragging disabled nothing sets the flag, so even a stroke ends as a tap.
        if (!dragged)
            up.OnNext(pointer.Position);
    }

    public void PointerUp(PointerEvent pointer)
    {
        // A drag is left to DragEnd, which keeps one press from being told twice.
        if (!pointer.IsDrag)
            up.OnNext(pointer.Position);
    }

    protected override void OnStart()
    {
        if (Object.Get<Graphic>() == null)
            Object.Add(new HitArea());
        // Needs the property to be set already; the view starts at the upper limit.
        ZoomViewOffset.Value = ViewOffsetMax;
    }

    private static float Height(PointerEvent pointer) => pointer.Position.Y / Core.Host.Screen.Size.Y;

    private void Move(float offset) => ZoomViewOffset.Value = Math.Clamp(offset, ViewOffsetMin, ViewOffsetMax);
}
