namespace GameScene.Tumbrix;

/// <summary>Turns a piece while a button is held: a step at once, and after a moment faster and faster.</summary>
internal sealed class PieceTurning
{
    public const float Step = 12;

    private const float SecondsOfStep = 0.2f;

    /// <summary>Degrees in a sixtieth of a second, and how much more of them after each second.</summary>
    private const float Fastest = 3;
    private const float Acceleration = 2;

    private int held;
    private float since;

    /// <summary>By how many degrees the piece turns in this frame.</summary>
    /// <param name="direction">1 for clockwise, -1 for the other way, 0 when nothing is held.</param>
    public float Turn(int direction)
    {
        if (direction != held)
        {
            (held, since) = (direction, 0);
            return direction * Step;
        }
        since += GameTime.DeltaTime;
        var turning = since - SecondsOfStep;
        return turning <= 0 ? 0 : direction * MathF.Min(turning * Acceleration, Fastest) * 60 * GameTime.DeltaTime;
    }
}
