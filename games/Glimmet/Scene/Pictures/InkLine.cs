namespace GameScene.Glimmet;

/// <summary>What a line covers on a picture: a part of each pixel in an area, from 0 to 255.</summary>
/// <param name="longer">The longer side of the picture, in pixels.</param>
public sealed class InkLine(PixelArea area, int longer)
{
    /// <summary>Half the width of the pen, as a part of a picture's longer side: that of all its own lines.</summary>
    private const float Pen = 5.5f / 1024;

    private readonly byte[] cover = new byte[area.Width * area.Height];

    public PixelArea Area => area;

    public static InkLine Draw(IReadOnlyList<StrokePoint> points, int width, int height)
    {
        var (longer, way) = (Math.Max(width, height), StrokeCurve.Trace(points));
        var ink = new InkLine(FindArea(way, longer).Within(new(0, 0, width, height)), longer);
        ink.Follow(way);
        return ink;
    }

    /// <summary>A row of the area, from one of its pixels on.</summary>
    public ReadOnlySpan<byte> Row(int left, int y, int width) => cover.AsSpan((y - area.Top) * area.Width + left - area.Left, width);

    public bool IsCovered(int x, int y) => x >= area.Left && y >= area.Top && x < area.Right && y < area.Bottom && Row(x, y, 1)[0] >= 128;

    /// <summary>Lets the pen go on along a way, as far as that lies in the area.</summary>
    /// <returns>Where there may be new ink.</returns>
    public PixelArea Follow(IReadOnlyList<Vector2> way)
    {
        for (var i = 0; i < way.Count; i++)
            Cross(way[Math.Max(i - 1, 0)] * longer, way[i] * longer);
        return FindArea(way, longer).Within(area);
    }

    private static PixelArea FindArea(IReadOnlyList<Vector2> way, int longer)
    {
        if (way.Count == 0)
            return default;
        var (low, high, reach) = (way[0], way[0], new Vector2(Pen * longer + 1));
        foreach (var place in way)
            (low, high) = (Vector2.Min(low, place), Vector2.Max(high, place));
        (low, high) = (low * longer - reach, high * longer + reach);
        return new((int)MathF.Floor(low.X), (int)MathF.Floor(low.Y), (int)MathF.Ceiling(high.X), (int)MathF.Ceiling(high.Y));
    }

    /// <summary>A straight piece with round ends. Where pieces meet, a pixel is covered as much as by the one that covers it most.</summary>
    private void Cross(Vector2 from, Vector2 to)
    {
        var (radius, way) = (Pen * longer, to - from);
        var length = way.LengthSquared();
        var piece = FindArea([from / longer, to / longer], longer).Within(area);
        for (var y = piece.Top; y < piece.Bottom; y++)
        {
            for (var x = piece.Left; x < piece.Right; x++)
            {
                var place = new Vector2(x + 0.5f, y + 0.5f) - from;
                var along = length > 0 ? Math.Clamp(Vector2.Dot(place, way) / length, 0, 1) : 0;
                var covered = (byte)(Math.Clamp(radius + 0.5f - Vector2.Distance(place, way * along), 0, 1) * 255);
                ref var pixel = ref cover[(y - area.Top) * area.Width + x - area.Left];
                pixel = Math.Max(pixel, covered);
            }
        }
    }
}
