using Ludaro.Engine;

namespace GameScene.StageComponent;

/// <summary>Turns a piece while a button is held: a small step at once, and after a moment faster and faster.</summary>
/// <param name="step">Degrees.</param>
/// <param name="acceleration">Degrees a second, gained in each second.</param>
public sealed class HeldTurning(float step, float acceleration)
{
    /// <summary>Degrees a second.</summary>
    private const float Fastest = 180;

    private const float SecondsOfStep = 0.2f;

    private int held;
    private float since;

    /// <summary>By how many degrees the piece turns in this frame.</summary>
    /// <param name="direction">1 for clockwise, -1 for the other way, 0 when nothing is held.</param>
    public float Turn(int direction)
    {
        if (direction != held)
        {
            (held, since) = (direction, 0);
            return direction * step;
        }
        since += GameTime.DeltaTime;
        var turning = since - SecondsOfStep;
        var speed = turning < 0 ? 0 : MathF.Min((turning + GameTime.DeltaTime) * acceleration, Fastest);
        return speed * direction * GameTime.DeltaTime;
    }
}
