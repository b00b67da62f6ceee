/*
 * Answers three questions about a device, its direction, whether something is held and whether it
 * was just pressed, whatever kind of device it is. Each binding tests the device's type when it is
 * read and gives zero or false for one it doesn't serve, so a caller can try the same binding on
 * device after device. Bindings keep only what they were made with; the input itself lives in the
 * device, which clears its presses at the end of the frame.
 */
using System.Numerics;

namespace Ludaro.Engine;

/// <summary>Reads one control, or a group of them, from whichever device has it.</summary>
public abstract class InputBinding
{
    /// <summary>Four keys as a direction.</summary>
    public static InputBinding Keys(Key up, Key down, Key left, Key right) => new KeysBinding(up, down, left, right);

    /// <summary>
    /// WasDown rather than IsDown, so that a tap that began and ended within one frame still gives
    /// a direction in that frame.
    /// </summary>
    public static InputBinding Pad { get; } = new VectorBinding("dpad", device => device is Gamepad { Buttons: var buttons }
        ? Direction(
            buttons.WasDown(PadButton.Up), buttons.WasDown(PadButton.Down), buttons.WasDown(PadButton.Left), buttons.WasDown(PadButton.Right))
        : Vector2.Zero);

    public static InputBinding LeftStick { get; } =
        new VectorBinding("leftStick", device => (device as Gamepad)?.LeftStick ?? Vector2.Zero);

    public static InputBinding RightStick { get; } =
        new VectorBinding("rightStick", device => (device as Gamepad)?.RightStick ?? Vector2.Zero);

    /// <summary>
    /// A pointer that has left gives zero, the same value as the lower left corner, and not its
    /// last place.
    /// </summary>
    public static InputBinding Position { get; } =
        new VectorBinding("position", device => device is Pointer { IsOver: true } pointer ? pointer.Position : Vector2.Zero);

    public static InputBinding Scroll { get; } =
        new VectorBinding("scroll", device => (device as Pointer)?.Scroll ?? Vector2.Zero);

    public static implicit operator InputBinding(Key key) => new KeyBinding(key);

    public static implicit operator InputBinding(PadButton button) => new PadBinding(button);

    public static implicit operator InputBinding(PointerButton button) => new PointerBinding(button);

    /// <summary>The control's name, for those who must tell two bindings of one action apart.</summary>
    public abstract string Name { get; }

    /// <summary>
    /// What a binding answers to a question that isn't its own: a key has no direction, and a stick
    /// is never down.
    /// </summary>
    public virtual Vector2 Vector(InputDevice device) => Vector2.Zero;

    public virtual bool IsDown(InputDevice device) => false;

    public virtual bool WasPressed(InputDevice device) => false;

    private static Vector2 Direction(bool up, bool down, bool left, bool right)
    {
        // Opposite sides cancel each other, and y grows upwards. Right and up give (1, 1), which
        // becomes about (0.71, 0.71), so that a diagonal is as long as a straight direction.
        var direction = new Vector2((right ? 1 : 0) - (left ? 1 : 0), (up ? 1 : 0) - (down ? 1 : 0));
        // Normalizing zero would divide by zero and give NaN.
        return direction == Vector2.Zero ? direction : Vector2.Normalize(direction);
    }

    private sealed class KeyBinding(Key key) : InputBinding
    {
        public override string Name { get; } = key.ToString();

        public override bool IsDown(InputDevice device) => device is Keyboard keyboard && keyboard.Keys.IsDown(key);

        public override bool WasPressed(InputDevice device) => device is Keyboard keyboard && keyboard.Keys.WasPressed(key);
    }

    private sealed class PadBinding(PadButton button) : InputBinding
    {
        public override string Name { get; } = button.ToString();

        public override bool IsDown(InputDevice device) => device is Gamepad pad && pad.Buttons.IsDown(button);

        public override bool WasPressed(InputDevice device) => device is Gamepad pad && pad.Buttons.WasPressed(button);
    }

    private sealed class PointerBinding(PointerButton button) : InputBinding
    {
        public override string Name { get; } = button.ToString();

        public override bool IsDown(InputDevice device) => device is Pointer pointer && pointer.Buttons.IsDown(button);

        public override bool WasPressed(InputDevice device) => device is Pointer pointer && pointer.Buttons.WasPressed(button);
    }

    private sealed class KeysBinding(Key up, Key down, Key left, Key right) : InputBinding
    {
        public override string Name => "keys";

        public override Vector2 Vector(InputDevice device) => device is Keyboard { Keys: var keys }
            ? Direction(keys.WasDown(up), keys.WasDown(down), keys.WasDown(left), keys.WasDown(right))
            : Vector2.Zero;
    }

    /// <summary>
    /// Runs its function anew at each call, so one shared instance serves all devices.
    /// </summary>
    private sealed class VectorBinding(string name, Func<InputDevice, Vector2> read) : InputBinding
    {
        public override string Name => name;

        public override Vector2 Vector(InputDevice device) => read(device);
    }
}
