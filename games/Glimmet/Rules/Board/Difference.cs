namespace Game.Glimmet;

public enum DifferenceSize
{
    Huge,
    Big,
    Small,
}

public enum FoundStatus
{
    NotFound,
    Found,

    /// <summary>In the second half of the time: whoever drew the line gets a point as well.</summary>
    FoundWithBonus,
}

/// <summary>A line that was drawn into a picture. Places are parts of its longer side, from the upper left corner.</summary>
public sealed class Difference
{
    private readonly IReadOnlyList<Vector2> curve;

    public Difference(LineStroke lineStroke, DistanceParameters parameters)
    {
        var points = lineStroke.Points ?? [];
        (LineStroke, curve) = (lineStroke, StrokeCurve.Trace(points));
        Center = points.Count == 0
            ? new Vector2(float.NegativeInfinity)
            : points.Aggregate(Vector2.Zero, (sum, point) => sum + point.Position) / points.Count;
        (_, DifferenceSize) = CalcSize(points, parameters);
    }

    public LineStroke LineStroke { get; }

    public Vector2 Center { get; }

    public DifferenceSize DifferenceSize { get; }

    public FoundStatus Status { get; internal set; }

    /// <summary>How far away a place is from the line as it is seen, also between the points at which the pen was recorded.</summary>
    public float Distance(Vector2 point)
    {
        var least = curve.Count == 1 ? Vector2.Distance(curve[0], point) : float.PositiveInfinity;
        for (var i = 1; i < curve.Count; i++)
        {
            var (start, way) = (curve[i - 1], curve[i] - curve[i - 1]);
            var length = way.LengthSquared();
            var along = length > 0 ? Math.Clamp(Vector2.Dot(point - start, way) / length, 0, 1) : 0;
            least = MathF.Min(least, Vector2.Distance(start + way * along, point));
        }
        return least;
    }

    /// <summary>The greatest distance between two points of a line: a scribble in one place stays small.</summary>
    public static (float Length, DifferenceSize Size) CalcSize(IReadOnlyList<StrokePoint> points, DistanceParameters parameters)
    {
        var longest = 0f;
        for (var i = 0; i < points.Count; i++)
        {
            for (var j = 0; j < i; j++)
                longest = MathF.Max(longest, Vector2.DistanceSquared(points[i].Position, points[j].Position));
        }
        var length = MathF.Sqrt(longest);
        return (length, GetSize(parameters, length));
    }

    public static DifferenceSize GetSize(DistanceParameters parameters, float length) =>
        length > parameters.HugeLine ? DifferenceSize.Huge : length > parameters.BigLine ? DifferenceSize.Big : DifferenceSize.Small;
}
