using System.Numerics;

namespace Game.Ruskle;

/// <summary>What others send counts as a stroke only if somebody could have drawn it.</summary>
public static class StrokeExtensions
{
    private const int MostPoints = 200;
    private const float LongestSeconds = 2 * Constant.StrokeSeconds;

    /// <summary>The pen may leave the paper, but not the room.</summary>
    private const float Farthest = 4000;
    private const float Fastest = 1_000_000;

    /// <summary>An empty stroke in place of one that can't be.</summary>
    public static LineStroke OrEmpty(this LineStroke? stroke) => stroke != null && stroke.Points.AreDrawable() ? stroke : new LineStroke([]);

    public static bool AreDrawable(this IReadOnlyList<StrokePoint>? points)
    {
        if (points == null || points.Count > MostPoints)
            return false;
        var time = 0f;
        foreach (var point in points)
        {
            // Written so that what is no number fails as well.
            if (point == null || !(point.Time >= time && point.Time <= LongestSeconds)
                || !IsWithin(point.Position, Farthest) || !IsWithin(point.Velocity, Fastest))
                return false;
            time = point.Time;
        }
        return true;
    }

    private static bool IsWithin(Vector2 value, float limit) => MathF.Abs(value.X) <= limit && MathF.Abs(value.Y) <= limit;
}
