using System.Numerics;

namespace Ludaro.Engine;

public enum LayoutAxis
{
    Vertical,
    Horizontal,
}

/// <summary>Puts the active children one after the other, from the top down or from left to right.</summary>
public sealed class LayoutGroup : Component, ILateUpdate
{
    public LayoutAxis Axis { get; set; }

    public float Spacing { get; set; }

    /// <summary>Room at the edges: left, bottom, right, top.</summary>
    public Vector4 Padding { get; set; }

    /// <summary>Where the children stand across the axis, and all of them along it: 0 is left or bottom, 1 right or top.</summary>
    public Vector2 Alignment { get; set; } = new(0, 1);

    /// <summary>Makes the children as wide (or high) as the group.</summary>
    public bool Stretch { get; set; }

    /// <summary>Makes the group itself as long as its content.</summary>
    public bool FitsContent { get; set; }

    public void LateUpdate() => Arrange();

    /// <summary>Places the children now; without it that happens once a frame.</summary>
    public void Arrange()
    {
        var rect = Object.Rect;
        var vertical = Axis == LayoutAxis.Vertical;
        var (length, count) = (0f, 0);
        foreach (var child in Object.Children)
        {
            if (!child.Active)
                continue;
            length += vertical ? child.Rect.Size.Y : child.Rect.Size.X;
            count++;
        }
        length += Math.Max(count - 1, 0) * Spacing;
        if (FitsContent)
        {
            var padded = length + (vertical ? Padding.Y + Padding.W : Padding.X + Padding.Z);
            var fitted = vertical ? new Vector2(rect.Size.X, padded) : new Vector2(padded, rect.Size.Y);
            if (Vector2.DistanceSquared(fitted, rect.Size) > 1e-6f)
                rect.Size = fitted;
        }
        var low = rect.Corner + new Vector2(Padding.X, Padding.Y);
        var room = rect.Size - new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W);
        var at = vertical
            ? low.Y + length + (room.Y - length) * Alignment.Y
            : low.X + (room.X - length) * Alignment.X;
        foreach (var child in Object.Children)
        {
            if (!child.Active)
                continue;
            var item = child.Rect;
            if (Stretch)
                item.Size = vertical ? new Vector2(room.X, item.Size.Y) : new Vector2(item.Size.X, room.Y);
            var size = item.Size;
            var corner = vertical
                ? new Vector2(low.X + (room.X - size.X) * Alignment.X, at - size.Y)
                : new Vector2(at, low.Y + (room.Y - size.Y) * Alignment.Y);
            var place = new Vector3(corner + size * item.Pivot, item.LocalPosition.Z);
            if (Vector3.DistanceSquared(place, item.LocalPosition) > 1e-6f)
                item.LocalPosition = place;
            at += vertical ? -size.Y - Spacing : size.X + Spacing;
        }
    }
}
