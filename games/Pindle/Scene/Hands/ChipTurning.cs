namespace GameScene.Pindle;

/// <summary>Turns a chip while a button is held: a small step at once, then faster and faster.</summary>
internal sealed class ChipTurning
{
    private const float Step = 15;
    private const float SecondsOfStep = 0.2f;

    /// <summary>Of the speed, in a second.</summary>
    private const float Acceleration = 3;

    private int held;
    private float since;

    /// <summary>By how many degrees the chip turns in this frame.</summary>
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
        var speed = turning < 0 ? 0 : MathF.Min((turning + GameTime.DeltaTime) * Acceleration, 1);
        return speed * direction * PartsController.RotatePerSeconds * GameTime.DeltaTime;
    }
}
