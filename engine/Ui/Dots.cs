using System.Numerics;

namespace Ludaro.Engine;

/// <summary>Any number of circles, placed from the lower left corner of the object.</summary>
public sealed class Dots : Graphic
{
    public List<(Vector2 Middle, float Radius, Color Color)> Circles { get; } = [];

    /// <summary>Fills the rectangle below the circles.</summary>
    public Color Ground { get; set; } = Color.Clear;

    internal override void Paint(UiPainter painter)
    {
        painter.Shape(Rect.Corner, Rect.Size, 0, Ground * Color, Ground * Color);
        foreach (var (middle, radius, color) in Circles)
        {
            if (radius > 0)
                painter.Shape(Rect.Corner + middle - new Vector2(radius), new Vector2(radius * 2), radius, color * Color, color * Color);
        }
    }
}
