using System.Numerics;

namespace Ludaro.Engine;

/// <summary>
/// Shows a part of a larger content object, which is dragged, flung, or moved by a wheel. The content hangs on the upper left
/// corner of this object and should be below a <see cref="Mask"/>.
/// </summary>
public sealed class ScrollView : Component, IPointerDrag, IPointerScroll, IUpdate
{
    private const float Friction = 0.05f;

    /// <summary>Of its speed, what a drag keeps after a sixtieth of a second without movement.</summary>
    private const float Kept = 0.5f;

    private Vector2 speed;

    /// <summary>Since the last frame.</summary>
    private Vector2 dragged;
    private Vector2 size;
    private bool dragging;

    /// <summary>Told when the shown part has changed.</summary>
    public event Action? Scrolled;

    public SceneObject? Content { get; set; }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>How far one step of a wheel goes.</summary>
    public float WheelStep { get; set; } = 40;

    /// <summary>How far the content has been scrolled, right and down, in canvas units.</summary>
    public Vector2 Offset
    {
        get => Content == null ? Vector2.Zero : Content.Rect.AnchoredPosition * new Vector2(-1, 1);
        set
        {
            if (Content == null)
                return;
            var limited = Vector2.Clamp(value, Vector2.Zero, Farthest);
            if (limited == Offset)
                return;
            Content.Rect.AnchoredPosition = limited * new Vector2(-1, 1);
            Scrolled?.Invoke();
        }
    }

    public Vector2 Farthest => Content == null
        ? Vector2.Zero
        : Vector2.Max(Content.Rect.Size - Object.Rect.Size, Vector2.Zero) * new Vector2(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    /// <summary>Ends the movement that a drag has left behind.</summary>
    public void Stop() => (speed, dragged) = (Vector2.Zero, Vector2.Zero);

    public void Drag(PointerEvent pointer)
    {
        dragging = true;
        var moved = pointer.Delta / Transform.Scale.X * new Vector2(-1, 1);
        Offset += moved;

        // A pointer may still hold a list that is hidden by now.
        if (IsRunning)
            dragged += moved;
    }

    public void DragEnd(PointerEvent pointer) => dragging = false;

    public void Scroll(PointerEvent pointer)
    {
        Stop();
        Offset += new Vector2(pointer.Scroll.X, -pointer.Scroll.Y) * WheelStep;
    }

    public void Update()
    {
        if (size != Object.Rect.Size)
        {
            size = Object.Rect.Size;
            Offset = Vector2.Min(Offset, Farthest);
            Scrolled?.Invoke();
        }
        var passed = Tree.Loop.Time.RealDelta;

        // A slow computer may hear of a quick push and of its end in one frame.
        if (dragging || dragged != Vector2.Zero)
        {
            speed = Vector2.Lerp(dragged / MathF.Max(passed, 0.001f), speed, MathF.Pow(Kept, passed * 60));
            dragged = Vector2.Zero;
        }
        if (dragging || speed == Vector2.Zero)
            return;
        speed *= MathF.Pow(Friction, passed);
        if (speed.LengthSquared() < 4)
            Stop();
        else
            Offset += speed * passed;
    }
}
