using System.Numerics;

namespace Ludaro.Engine;

/// <summary>
/// A rounded shape, drawn at the screen's resolution: filled, with an optional rim and a soft shadow, which fade with its colour.
/// </summary>
public sealed class Panel : Graphic
{
    private const float EdgeWidth = 1;

    /// <summary>Corners; the default makes a pill.</summary>
    public float Radius { get; set; } = float.MaxValue;

    /// <summary>The colour at the lower edge, when the panel is not the same all over.</summary>
    public Color? LowerColor { get; set; }

    public float RimWidth { get; set; }

    public Color RimColor { get; set; } = Color.White;

    /// <summary>The colour of a thin line on both sides of the rim, which can be seen on any ground then.</summary>
    public Color? RimEdge { get; set; }

    /// <summary>Draws only the rim, outside the rectangle.</summary>
    public bool Hollow { get; set; }

    /// <summary>How far the shadow falls below the panel; nothing for none.</summary>
    public float ShadowDrop { get; set; }

    public float ShadowBlur { get; set; } = 6;

    public Color ShadowColor { get; set; } = new(0.05f, 0.08f, 0.2f, 0.28f);

    internal override void Paint(UiPainter painter)
    {
        var (corner, size, lower) = (Rect.Corner, Rect.Size, LowerColor ?? Color);
        var hidden = Hollow ? null : painter.Cover(corner, size, Radius, Color, lower);
        if (ShadowDrop > 0)
        {
            var (grow, drop) = (new Vector2(RimWidth), new Vector2(0, ShadowDrop));
            var shadow = Faded(ShadowColor);
            painter.Shape(corner - grow - drop, size + grow * 2, Radius + RimWidth, shadow, shadow, ShadowBlur, hidden: hidden);
        }
        if (RimEdge is { } line)
        {
            var (grow, edge) = (new Vector2(RimWidth + EdgeWidth), Faded(line));
            painter.Shape(
                corner - grow, size + grow * 2, Radius + grow.X, edge, edge, 0, Hollow ? RimWidth + 2 * EdgeWidth : 0, hidden: hidden);
        }
        if (RimWidth > 0)
        {
            var grow = new Vector2(RimWidth);
            var rim = Faded(RimColor);
            painter.Shape(corner - grow, size + grow * 2, Radius + RimWidth, rim, rim, 0, Hollow ? RimWidth : 0, hidden: hidden);
        }
        if (!Hollow)
            painter.Shape(corner, size, Radius, Color, lower);
    }

    private Color Faded(Color color) => color.WithAlpha(color.A * Color.A);
}
