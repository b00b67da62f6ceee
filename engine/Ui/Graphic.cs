using System.Numerics;

namespace Ludaro.Engine;

/// <summary>Something that a user-interface object shows, and by which pointers hit it.</summary>
public abstract class Graphic : Component
{
    public Color Color { get; set; } = Color.White;

    /// <summary>Multiplies all colours that are shown: for reactions that come and go.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Whether pointers hit it; what lies below is covered then.</summary>
    public bool IsTarget { get; set; }

    /// <summary>How far outside its rectangle it can still be hit: left, bottom, right, top.</summary>
    public Vector4 HitPadding { get; set; }

    protected RectTransform Rect => (RectTransform)Transform;

    /// <summary>Adds its quads; the painter works in the object's own space.</summary>
    internal abstract void Paint(UiPainter painter);

    internal bool IsHit(Vector2 screen)
    {
        // What is just popping up has no size yet, and no place where it could be hit.
        if (Rect.Scale is { X: 0 } or { Y: 0 })
            return false;
        var point = Rect.ToLocal(screen) - Rect.Corner;
        var size = Rect.Size;
        return point.X >= -HitPadding.X && point.Y >= -HitPadding.Y
            && point.X <= size.X + HitPadding.Z && point.Y <= size.Y + HitPadding.W;
    }
}

/// <summary>Shows nothing and can be hit.</summary>
public sealed class HitArea : Graphic
{
    public HitArea() => IsTarget = true;

    internal override void Paint(UiPainter painter)
    {
    }
}
