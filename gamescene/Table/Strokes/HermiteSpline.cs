/*
 * Finds the place on a stroke at a given time. GetSplinePoint asks At, which rejects times outside
 * the points, halves the list down to the two neighbours of the time and lets Between run a cubic
 * Hermite curve from one to the other. Subclasses only translate their point type in Read, so flat
 * and spatial strokes share one calculation.
 */
using System.Numerics;
using Game;

namespace GameScene.Spline;

/// <summary>A curve through timed points: it passes each of them in its moment and with its velocity.</summary>
public abstract class TimedSpline<TPoint>
{
    private readonly List<TPoint> points = [];

    /// <summary>In the order in which they were added; their times never go back.</summary>
    public IReadOnlyList<TPoint> Points => points;

    public float MinTime => points.Count > 0 ? Read(points[0]).Time : throw new InvalidOperationException();

    public float MaxTime => points.Count > 0 ? Read(points[^1]).Time : throw new InvalidOperationException();

    /// <summary>
    /// The time isn't checked here: points have to come in order, since At searches by it. Equal
    /// times are allowed.
    /// </summary>
    public void AddPoint(TPoint point) => points.Add(point);

    private protected abstract (float Time, Vector3 Position, Vector3 Velocity) Read(TPoint point);

    private protected Vector3 At(float time)
    {
        if (points.Count == 0)
            throw new InvalidOperationException("Points.IsEmpty()");
        if (MinTime > time)
            throw new InvalidOperationException("Points.First().Time > time");
        if (MaxTime < time)
            throw new InvalidOperationException("Points.Last().Time < time");
        // The time stays between these two. With points at 0, 1, 2 and 3 and time 1.5, the pair
        // goes from (0, 3) to (1, 3) to (1, 2). A single point leaves both at 0.
        var (before, after) = (0, points.Count - 1);
        while (after - before > 1)
        {
            var middle = (before + after) / 2;
            var point = Read(points[middle]);
            if (Moment.IsSame(time, point.Time))
                return point.Position;
            if (point.Time < time)
                before = middle;
            else
                after = middle;
        }
        return Between(Read(points[before]), Read(points[after]), time);
    }

    private static Vector3 Between(
        (float Time, Vector3 Position, Vector3 Velocity) from, (float Time, Vector3 Position, Vector3 Velocity) to, float time)
    {
        var seconds = to.Time - from.Time;
        // Without time between the points the division below would fail, so their midpoint counts.
        if (Moment.IsSame(0, seconds))
            return (from.Position + to.Position) * 0.5f;
        var way = (time - from.Time) / seconds;
        if (way == 1)
            return to.Position;
        // The curve runs from 0 to 1 instead of over seconds, so velocities become distances. From
        // 0 to 10 in 2 seconds, at rest at both ends, a quarter of the way gives 30 * 0.0625 - 20
        // * 0.015625 = 1.5625.
        var (start, end) = (from.Velocity * seconds, to.Velocity * seconds);
        var (square, cube) = (way * way, way * way * way);
        return from.Position + start * way + (3 * to.Position - 3 * from.Position - 2 * start - end) * square
            + (2 * from.Position - 2 * to.Position + start + end) * cube;
    }
}

/// <summary>A line on paper.</summary>
public sealed class HermiteSpline : TimedSpline<StrokePoint>
{
    public bool Available => Points.Count > 0;

    public void AddPoints(IEnumerable<StrokePoint> points)
    {
        foreach (var point in points)
            AddPoint(point);
    }

    /// <param name="time">From <see cref="TimedSpline{TPoint}.MinTime"/> to <see cref="TimedSpline{TPoint}.MaxTime"/>.</param>
    public Vector2 GetSplinePoint(float time) => At(time).AsVector2();

    /// <summary>
    /// The third coordinate is 0 throughout, so GetSplinePoint can drop it.
    /// </summary>
    private protected override (float Time, Vector3 Position, Vector3 Velocity) Read(StrokePoint point) =>
        (point.Time, new(point.Position, 0), new(point.Velocity, 0));
}

/// <summary>A way through the air.</summary>
public sealed class HermiteSpline3 : TimedSpline<StrokePoint3>
{
    /// <param name="time">From <see cref="TimedSpline{TPoint}.MinTime"/> to <see cref="TimedSpline{TPoint}.MaxTime"/>.</param>
    public Vector3 GetSplinePoint(float time) => At(time);

    private protected override (float Time, Vector3 Position, Vector3 Velocity) Read(StrokePoint3 point) =>
        (point.Time, point.Position, point.Velocity);
}
