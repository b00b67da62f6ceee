namespace Game.Glimmet;

/// <summary>
/// The way that a pen took between its recorded points. Whoever paints a line and whoever searches for it follows this same way.
/// </summary>
public static class StrokeCurve
{
    /// <summary>Pieces of the way are no longer than that, or there are as many as may be.</summary>
    private const float LongestPiece = 0.004f;
    private const int MostPieces = 80;

    public static IReadOnlyList<Vector2> Trace(IReadOnlyList<StrokePoint> points) => Trace(points, 0);

    /// <summary>From one of the points on.</summary>
    public static IReadOnlyList<Vector2> Trace(IReadOnlyList<StrokePoint> points, int first)
    {
        if (first >= points.Count)
            return [];
        var way = new List<Vector2> { points[first].Position };
        for (var i = first + 1; i < points.Count; i++)
            Add(way, points[i - 1], points[i]);
        return way;
    }

    private static void Add(List<Vector2> way, StrokePoint from, StrokePoint to)
    {
        var seconds = to.Time - from.Time;
        var (start, end) = (from.Velocity * seconds, to.Velocity * seconds);
        var length = MathF.Max(Vector2.Distance(from.Position, to.Position), (start.Length() + end.Length()) / 2);
        var pieces = Math.Clamp((int)MathF.Ceiling(length / LongestPiece), 1, MostPieces);
        for (var piece = 1; piece < pieces; piece++)
        {
            var t = (float)piece / pieces;
            var (square, cube) = (t * t, t * t * t);
            way.Add(from.Position + start * t + (3 * (to.Position - from.Position) - 2 * start - end) * square
                + (2 * (from.Position - to.Position) + start + end) * cube);
        }
        way.Add(to.Position);
    }
}
