namespace GameScene.Glimmet;

/// <summary>What a line covers on a picture: a part of its pixels, from 0 to 255 each.</summary>
/// <param name="Left">In pixels of the picture, from its upper left corner.</param>
public sealed record InkLine(int Left, int Top, int Width, int Height, byte[] Cover)
{
    /// <summary>Half the width of the pen, as a part of a picture's longer side: that of all its own lines.</summary>
    private const float Pen = 5.5f / 1024;

    public static InkLine Draw(IReadOnlyList<StrokePoint> points, int width, int height)
    {
        var (longer, way) = (Math.Max(width, height), StrokeCurve.Trace(points));
        var radius = Pen * longer;
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var place in way)
            (low, high) = (Vector2.Min(low, place * longer), Vector2.Max(high, place * longer));
        var (left, top) = ((int)Math.Clamp(low.X - radius - 1, 0, width), (int)Math.Clamp(low.Y - radius - 1, 0, height));
        var (right, bottom) = ((int)Math.Clamp(high.X + radius + 2, left, width), (int)Math.Clamp(high.Y + radius + 2, top, height));
        var ink = new InkLine(left, top, right - left, bottom - top, new byte[(right - left) * (bottom - top)]);
        for (var i = 0; i < way.Count; i++)
            ink.Cross(way[Math.Max(i - 1, 0)] * longer, way[i] * longer, radius);
        return ink;
    }

    /// <summary>A straight piece with round ends. Where pieces meet, a pixel is covered as much as by the one that covers it most.</summary>
    private void Cross(Vector2 from, Vector2 to, float radius)
    {
        var (corner, way) = (new Vector2(Left, Top), to - from);
        var (length, reach) = (way.LengthSquared(), new Vector2(radius + 1));
        var low = Vector2.Max(Vector2.Min(from, to) - reach - corner, Vector2.Zero);
        var high = Vector2.Min(Vector2.Max(from, to) + reach - corner, new Vector2(Width, Height));
        for (var y = (int)low.Y; y < (int)high.Y; y++)
        {
            for (var x = (int)low.X; x < (int)high.X; x++)
            {
                var place = new Vector2(x + 0.5f, y + 0.5f) + corner - from;
                var along = length > 0 ? Math.Clamp(Vector2.Dot(place, way) / length, 0, 1) : 0;
                var cover = (byte)(Math.Clamp(radius + 0.5f - Vector2.Distance(place, way * along), 0, 1) * 255);
                ref var pixel = ref Cover[y * Width + x];
                pixel = Math.Max(pixel, cover);
            }
        }
    }
}
