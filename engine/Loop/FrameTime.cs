namespace Ludaro.Engine;

/// <summary>
/// The frame number and the two clocks of the loop: real time, and game time that follows <see cref="Scale"/> and stands still during a
/// long gap between two frames, as when the computer has slept.
/// </summary>
public sealed class FrameTime
{
    /// <summary>The most seconds that what moves in a frame moves on by.</summary>
    public const double LongestFrame = 0.25;

    public int Frame { get; private set; }

    public float Delta { get; private set; }

    public float RealDelta { get; private set; }

    public double Elapsed { get; private set; }

    /// <summary>Seconds since the start as a watch beside the program shows them.</summary>
    public double RealElapsed { get; private set; }

    public float Scale { get; set; } = 1;

    internal void Advance(double realSeconds)
    {
        Frame++;
        RealElapsed += realSeconds;
        var passed = Math.Min(realSeconds, LongestFrame);
        RealDelta = (float)passed;
        Delta = RealDelta * Scale;
        Elapsed += passed * Scale;
    }
}
