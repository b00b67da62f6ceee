using System.Numerics;
using Game;

namespace GameScene.Spline;

/// <summary>
/// Makes a few points with velocities out of the many places of a pointer, one a frame. Each stroke has a controller, a recorder and a
/// spline of its own.
/// </summary>
/// <param name="rate">The most points in a second while the pointer is down.</param>
public abstract class PointThinner(int rate)
{
    private const int WindowSize = 3;

    /// <summary>Between two places: a fast screen shows many pictures until a finger or a mouse tells of the next one.</summary>
    private const float LeastSeconds = 0.012f;

    /// <summary>The latest places, the oldest first. Before the first and after the last there is an endless time.</summary>
    private readonly List<(float Time, Vector3 Position)> window = [];
    private float lastPointTime = float.NegativeInfinity;

    private protected void AddSample(float time, Vector3 point, bool holding)
    {
        if (window.Count == 0)
        {
            window.Add((float.NegativeInfinity, point));
            Start(time);
            Produce(time, point, Vector3.Zero);
        }
        if (time - window[^1].Time < LeastSeconds)
        {
            if (holding)
                return;
            window.RemoveAt(window.Count - 1);
        }
        if (window.Count == WindowSize)
            window.RemoveAt(0);
        window.Add((time, point));
        if (holding && (window.Count < WindowSize || time - lastPointTime < 1f / rate))
            return;
        while (window.Count < WindowSize)
            window.Add((float.PositiveInfinity, point));
        var (before, middle, after) = (window[0], window[1], window[2]);
        Produce(time, middle.Position, (Velocity(before, middle) + Velocity(middle, after)) * 0.5f);
        if (!holding)
            Produce(time, point, Vector3.Zero);
    }

    private protected abstract void Start(float time);

    private protected abstract void Add(float time, Vector3 position, Vector3 velocity);

    /// <summary>None where no time has passed, as while the game stands still.</summary>
    private static Vector3 Velocity((float Time, Vector3 Position) from, (float Time, Vector3 Position) to) =>
        to.Time > from.Time ? (to.Position - from.Position) / (to.Time - from.Time) : Vector3.Zero;

    private void Produce(float time, Vector3 position, Vector3 velocity)
    {
        Add(time, position, velocity);
        lastPointTime = time;
    }
}

public sealed class SplinePointController(StrokeRecorder recorder, HermiteSpline spline, int rate) : PointThinner(rate)
{
    /// <param name="holding">False for the place where the pointer goes up, which ends the stroke.</param>
    public void AddPoint(float time, Vector2 point, bool holding) => AddSample(time, new(point, 0), holding);

    private protected override void Start(float time) => recorder.StartDrawing(time);

    private protected override void Add(float time, Vector3 position, Vector3 velocity)
    {
        spline.AddPoint(new StrokePoint(time, position.AsVector2(), velocity.AsVector2()));
        recorder.AddPoint(time, position.AsVector2(), velocity.AsVector2());
    }
}

public sealed class SplinePointController3(StrokeRecorder3 recorder, HermiteSpline3 spline, int rate) : PointThinner(rate)
{
    /// <param name="holding">False for the place where the pointer goes up, which ends the stroke.</param>
    public void AddPoint(float time, Vector3 point, bool holding) => AddSample(time, point, holding);

    private protected override void Start(float time) => recorder.StartDrawing(time);

    private protected override void Add(float time, Vector3 position, Vector3 velocity)
    {
        spline.AddPoint(new StrokePoint3(time, position, velocity));
        recorder.AddPoint(time, position, velocity);
    }
}
