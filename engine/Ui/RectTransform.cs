using System.Numerics;

namespace Ludaro.Engine;

/// <summary>
/// The rectangle of a user-interface object. Its edges hang on two anchors, given as fractions of the parent's rectangle from
/// its lower left corner; <see cref="SizeDelta"/> is added to the space between them, and the pivot stands
/// <see cref="AnchoredPosition"/> away from the same point between the anchors.
/// </summary>
public sealed class RectTransform : Transform
{
    private static readonly Vector2 Half = new(0.5f);

    private Vector2 anchorMin = Half;
    private Vector2 anchorMax = Half;
    private Vector2 pivot = Half;
    private Vector2 anchoredPosition;
    private Vector2 sizeDelta = new(100, 100);
    private Vector2 size;
    private float depth;
    private bool sizeKnown;

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Change(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Change(ref anchorMax, value);
    }

    /// <summary>The point of the rectangle, as a fraction, that is placed, turned about and scaled from.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Change(ref pivot, value);
    }

    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set => Change(ref anchoredPosition, value);
    }

    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Change(ref sizeDelta, value);
    }

    /// <summary>Width and height in the object's own units. Setting it keeps the anchors.</summary>
    public Vector2 Size
    {
        get
        {
            if (!sizeKnown)
            {
                size = ParentSize * (anchorMax - anchorMin) + sizeDelta;
                sizeKnown = true;
            }
            return size;
        }
        set => SizeDelta = value - ParentSize * (anchorMax - anchorMin);
    }

    /// <summary>The lower left corner in the object's own space.</summary>
    public Vector2 Corner => -pivot * Size;

    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + anchoredPosition, depth);
        set
        {
            if (depth != value.Z)
            {
                depth = value.Z;
                MarkMoved();
            }
            AnchoredPosition = new Vector2(value.X, value.Y) - AnchorPoint;
        }
    }

    /// <summary>Where the anchors meet the pivot, in the parent's space.</summary>
    private Vector2 AnchorPoint => Parent is RectTransform parent
        ? parent.Corner + parent.Size * (anchorMin + (anchorMax - anchorMin) * pivot)
        : Vector2.Zero;

    private Vector2 ParentSize => Parent is RectTransform parent ? parent.Size : Vector2.Zero;

    /// <summary>Fills the parent, with a margin on each side.</summary>
    public RectTransform Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.One);
        SizeDelta = new Vector2(-left - right, -bottom - top);
        AnchoredPosition = new Vector2(left, bottom) * (Vector2.One - pivot) - new Vector2(right, top) * pivot;
        return this;
    }

    /// <summary>Stands with the same point on the parent as on itself: (0, 1) is the upper left corner.</summary>
    public RectTransform Put(Vector2 at, Vector2 offset, Vector2 size)
    {
        (AnchorMin, AnchorMax, Pivot) = (at, at, at);
        (AnchoredPosition, SizeDelta) = (offset, size);
        return this;
    }

    /// <summary>Lower left, upper left, upper right and lower right in the world; on a canvas these are pixels.</summary>
    public void GetCorners(Span<Vector3> corners)
    {
        var (low, high) = (Corner, Corner + Size);
        corners[0] = ToWorld(new Vector3(low, 0));
        corners[1] = ToWorld(new Vector3(low.X, high.Y, 0));
        corners[2] = ToWorld(new Vector3(high, 0));
        corners[3] = ToWorld(new Vector3(high.X, low.Y, 0));
    }

    public Vector2 ToLocal(Vector2 screen)
    {
        var local = ToLocal(new Vector3(screen, Position.Z));
        return new Vector2(local.X, local.Y);
    }

    /// <summary>True when the screen point lies inside, each edge moved outwards by the padding.</summary>
    public bool Contains(Vector2 screen, float padding = 0)
    {
        var point = ToLocal(screen) - Corner;
        return point.X >= -padding && point.Y >= -padding && point.X <= Size.X + padding && point.Y <= Size.Y + padding;
    }

    internal void CopyPlace(RectTransform source)
    {
        (AnchorMin, AnchorMax, Pivot) = (source.anchorMin, source.anchorMax, source.pivot);
        (AnchoredPosition, SizeDelta, depth) = (source.anchoredPosition, source.sizeDelta, source.depth);
    }

    protected override void OnMoved() => sizeKnown = false;

    private void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        MarkMoved();
    }
}
