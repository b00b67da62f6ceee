using System.Numerics;

namespace Ludaro.Engine;

/// <summary>Darkens its rectangle except for a round light.</summary>
public sealed class SpotLightImage : Graphic
{
    public SpotLightImage() => Color = Color.Black;

    /// <summary>Of the darkness.</summary>
    public float Alpha { get; set; } = 0.75f;

    /// <summary>The light's width, as a part of the rectangle's.</summary>
    public float Scale { get; set; } = 0.2f;

    /// <summary>The light's middle: from (0, 0) in the lower left corner to (1, 1); it may lie outside.</summary>
    public Vector2 Position { get; set; } = new(0.5f);

    /// <summary>The part of the light, from its edge inwards, over which it fades.</summary>
    public float Softness { get; set; } = 0.12f;

    internal override void Paint(UiPainter painter)
    {
        var radius = Rect.Size.X * MathF.Max(Scale, 0) / 2;
        painter.Hole(Rect.Corner, Rect.Size, Position * Rect.Size, radius, radius * Softness, Color.WithAlpha(Color.A * Alpha));
    }
}
