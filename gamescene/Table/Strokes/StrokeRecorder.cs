/*
 * Collects a stroke's points with times counted from its start. StartDrawing has to come before
 * the first point, because Add subtracts the start as each point arrives and never corrects it
 * later.
 */
using System.Numerics;
using Game;

namespace GameScene.Spline;

/// <summary>Keeps the points of one stroke, timed from its beginning: this is what the other players get.</summary>
public abstract class TimedRecorder<TPoint>
{
    private readonly List<TPoint> points = [];
    private float startTime;

    public IReadOnlyList<TPoint> Points => points;

    /// <summary>
    /// Begun at 12.5, a point at 12.75 is kept as 0.25. Points already kept stay.
    /// </summary>
    public void StartDrawing(float time) => startTime = time;

    public void StopDrawing()
    {
    }

    private protected void Add(float time, Func<float, TPoint> at) => points.Add(at(time - startTime));
}

public sealed class StrokeRecorder : TimedRecorder<StrokePoint>
{
    public void AddPoint(float time, Vector2 point, Vector2 velocity) => Add(time, since => new StrokePoint(since, point, velocity));
}

public sealed class StrokeRecorder3 : TimedRecorder<StrokePoint3>
{
    public void AddPoint(float time, Vector3 point, Vector3 velocity) => Add(time, since => new StrokePoint3(since, point, velocity));
}
