using System.Numerics;

namespace Ludaro.Engine;

/// <summary>A picture or a part of one. Borders (left, bottom, right, top, in its pixels) keep their size when it is stretched.</summary>
public sealed record Sprite(Texture Texture, Vector4 Area, Vector4 Borders = default)
{
    public Sprite(Texture texture)
        : this(texture, new Vector4(0, 0, texture.Width, texture.Height))
    {
    }

    public float Width => Area.Z;

    public float Height => Area.W;
}

/// <summary>Shows a picture, stretched over its rectangle.</summary>
public sealed class Image : Graphic
{
    private readonly PaintedPicture painted = new();

    public Sprite? Sprite { get; set; }

    /// <summary>A picture that is drawn at run time, in place of the sprite.</summary>
    public RenderTarget? Target { get; set; }

    /// <summary>Keeps the picture's proportions inside the rectangle.</summary>
    public bool KeepAspect { get; set; }

    /// <summary>How much of the circle around the middle is shown, clockwise from the top.</summary>
    public float Fill { get; set; } = 1;

    /// <summary>Round corners.</summary>
    public float Radius { get; set; }

    /// <summary>The size of one of the sprite's pixels in canvas units, for its borders.</summary>
    public float BorderScale { get; set; } = 0.5f;

    internal override void Paint(UiPainter painter)
    {
        var (corner, size) = (Rect.Corner, Rect.Size);
        if (Target != null)
        {
            painter.Picture(Target, new Vector4(0, 0, 1, 1), corner, size, Color, Radius, Fill);
            return;
        }
        if (Sprite == null)
        {
            painter.Shape(corner, size, Radius, Color, Color, 0, 0, Fill);
            return;
        }
        if (KeepAspect)
        {
            var scale = MathF.Min(size.X / Sprite.Width, size.Y / Sprite.Height);
            var kept = new Vector2(Sprite.Width, Sprite.Height) * scale;
            (corner, size) = (corner + (size - kept) / 2, kept);
        }
        if (Sprite.Borders != default)
            PaintSlices(painter, Sprite, corner, size);
        else
            painter.Picture(painted, Sprite, corner, size, Color, Radius, Fill);
    }

    protected override void OnDisabled() => painted.Drop();

    private void PaintSlices(UiPainter painter, Sprite sprite, Vector2 corner, Vector2 size)
    {
        var (area, borders) = (sprite.Area, sprite.Borders);
        var fit = MathF.Min(BorderScale, MathF.Min(
            size.X / MathF.Max(borders.X + borders.Z, 1), size.Y / MathF.Max(borders.Y + borders.W, 1)));
        Span<float> columns = [0, borders.X * fit, size.X - borders.Z * fit, size.X];
        Span<float> rows = [0, borders.Y * fit, size.Y - borders.W * fit, size.Y];
        Span<float> left = [area.X, area.X + borders.X, area.X + area.Z - borders.Z, area.X + area.Z];
        Span<float> low = [area.Y + area.W, area.Y + area.W - borders.Y, area.Y + borders.W, area.Y];
        var pixel = new Vector2(1f / sprite.Texture.Width, 1f / sprite.Texture.Height);
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                var from = new Vector2(columns[column], rows[row]);
                var to = new Vector2(columns[column + 1], rows[row + 1]);
                if (to.X <= from.X || to.Y <= from.Y)
                    continue;
                var uv = new Vector4(
                    left[column] * pixel.X, low[row + 1] * pixel.Y, left[column + 1] * pixel.X, low[row] * pixel.Y);
                painter.Picture(sprite.Texture, uv, corner + from, to - from, Color, 0, 1);
            }
        }
    }
}
