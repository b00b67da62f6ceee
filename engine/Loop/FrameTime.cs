namespace Ludaro.Engine;

/// <summary>The frame number and the two clocks of the loop: real time, and game time that follows <see cref="Scale"/>.</summary>
public sealed class FrameTime
{
    /// <summary>A longer gap between two frames (a dragged window, a breakpoint) counts as this many seconds.</summary>
    public const double LongestFrame = 0.25;

    public int Frame { get; private set; }

    public float Delta { get; private set; }

    public float RealDelta { get; private set; }

    public double Elapsed { get; private set; }

    public double RealElapsed { get; private set; }

    public float Scale { get; set; } = 1;

    internal void Advance(double realSeconds)
    {
        Frame++;
        RealDelta = (float)realSeconds;
        Delta = RealDelta * Scale;
        RealElapsed += realSeconds;
        Elapsed += realSeconds * Scale;
    }
}
