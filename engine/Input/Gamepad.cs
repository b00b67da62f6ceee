using System.Numerics;

namespace Ludaro.Engine;

public enum GamepadFamily
{
    Other,
    Xbox,
    PlayStation,
    Switch,
}

/// <summary>Buttons by their place, whatever is printed on them.</summary>
public enum PadButton
{
    South,
    East,
    West,
    North,
    Up,
    Right,
    Down,
    Left,
    LeftShoulder,
    RightShoulder,
    LeftTrigger,
    RightTrigger,
    LeftStick,
    RightStick,
    Start,
    Select,
}

public sealed class Gamepad(int id, string name, GamepadFamily family) : InputDevice(id, name)
{
    /// <summary>Worn sticks rest a quarter beside the middle.</summary>
    private const float DeadZone = 0.3f;
    private const float FullTilt = 0.925f;

    private Vector2 leftRaw;
    private Vector2 rightRaw;

    public GamepadFamily Family { get; } = family;

    public ButtonStates<PadButton> Buttons { get; } = new();

    /// <summary>Up to length 1, without the trembling around the middle.</summary>
    public Vector2 LeftStick => Clean(leftRaw);

    public Vector2 RightStick => Clean(rightRaw);

    /// <summary>The speeds of the heavy, low motor and the light, high one, from 0 to 1.</summary>
    public (float Low, float High) Motors
    {
        get;
        set
        {
            field = (Math.Clamp(value.Low, 0, 1), Math.Clamp(value.High, 0, 1));
            MotorsChanged?.Invoke(field.Low, field.High);
        }
    }

    internal Action<float, float>? MotorsChanged { get; set; }

    public void Set(PadButton button, bool isDown) => HadInput |= Buttons.Set(button, isDown);

    public void Tilt(bool right, Vector2 stick)
    {
        ref var raw = ref right ? ref rightRaw : ref leftRaw;
        HadInput |= Clean(raw) != Clean(stick);
        raw = stick;
    }

    /// <summary>Only what has moved counts: some systems take a wheel and its pedal, which rests at its edge, for one stick.</summary>
    internal void TiltHalf(bool right, bool upwards, float value)
    {
        var raw = right ? rightRaw : leftRaw;
        Tilt(right, upwards ? raw with { Y = value } : raw with { X = value });
    }

    internal override void EndFrame()
    {
        base.EndFrame();
        Buttons.EndFrame();
    }

    private static Vector2 Clean(Vector2 stick)
    {
        var length = stick.Length();
        if (length <= DeadZone)
            return Vector2.Zero;
        return stick / length * MathF.Min((length - DeadZone) / (FullTilt - DeadZone), 1);
    }
}
