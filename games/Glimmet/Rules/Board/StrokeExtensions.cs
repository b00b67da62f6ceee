namespace Game.Glimmet;

/// <summary>What others send counts as a line only if somebody could have drawn it.</summary>
public static class StrokeExtensions
{
    private const int MostPoints = 200;
    private const float LongestSeconds = 2 * Constant.LineSeconds;

    /// <summary>Beyond the edges of the picture.</summary>
    private const float Margin = 0.1f;

    /// <summary>Pictures wide, a second.</summary>
    private const float Fastest = 50;

    public static bool IsDrawable(this LineStroke? stroke)
    {
        if (stroke?.Points is not { Count: > 1 and <= MostPoints } points)
            return false;
        var time = 0f;
        foreach (var point in points)
        {
            // Written so that what is no number fails as well.
            if (point == null || !(point.Time >= time && point.Time <= LongestSeconds)
                || !point.Position.IsWithin(-Margin, 1 + Margin) || !point.Velocity.IsWithin(-Fastest, Fastest))
                return false;
            time = point.Time;
        }
        return Difference.CalcSize(points, Constant.DistanceParameters).Length >= Constant.ShortestLine;
    }

    public static bool IsWithin(this Vector2 value, float low, float high) =>
        value.X >= low && value.X <= high && value.Y >= low && value.Y <= high;
}
