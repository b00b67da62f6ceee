/*
 * Translates SDL's keys, gamepad buttons and stick positions into the engine's own. A key event is
 * looked up by its letter if it types one from A to Z, otherwise by its place on the keyboard in a
 * table that is built once, before its first use. SdlInput passes its events through here, and
 * uses the keys that count as the same as a button or stick to recognize presses that come twice.
 */
using System.Numerics;
using SDL;

namespace Ludaro.Engine;

/// <summary>The system's names for keys and buttons.</summary>
internal static class SdlKeys
{
    private static readonly Dictionary<SDL_Scancode, Key> Keys = MakeKeys();

    /// <summary>Letters aren't at the same place on every keyboard, and the signs on the buttons name them.</summary>
    public static Key Find(in SDL_KeyboardEvent key) => key.key is >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z
        ? Key.A + (int)(key.key - SDL_Keycode.SDLK_A)
        : Keys.GetValueOrDefault(key.scancode);

    /// <summary>
    /// Searches the table backwards and throws for a key that isn't in it. Enter and Escape have
    /// two codes each, and the first one found counts.
    /// </summary>
    public static SDL_Scancode CodeOf(Key key) => Keys.First(pair => pair.Value == key).Key;

    /// <summary>
    /// Null for a button without a counterpart, which SdlInput then ignores. The triggers aren't
    /// here, as SDL reports them as axes.
    /// </summary>
    public static PadButton? Find(SDL_GamepadButton button) => button switch
    {
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_SOUTH => PadButton.South,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_EAST => PadButton.East,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_WEST => PadButton.West,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_NORTH => PadButton.North,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_UP => PadButton.Up,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_RIGHT => PadButton.Right,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_DOWN => PadButton.Down,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_LEFT => PadButton.Left,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_LEFT_SHOULDER => PadButton.LeftShoulder,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_RIGHT_SHOULDER => PadButton.RightShoulder,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_LEFT_STICK => PadButton.LeftStick,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_RIGHT_STICK => PadButton.RightStick,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_START => PadButton.Start,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_BACK => PadButton.Select,
        _ => null,
    };

    /// <summary>The key that desktops press for a gamepad's button.</summary>
    public static Key SameAs(PadButton button) => button switch
    {
        PadButton.South => Key.Enter,
        PadButton.East or PadButton.Start or PadButton.Select => Key.Escape,
        >= PadButton.Up and <= PadButton.Left => Key.Up + (button - PadButton.Up),
        _ => Key.None,
    };

    /// <summary>
    /// The longer axis decides, and a tie goes to the vertical one: (0.8, -0.3) gives Right, (0.5,
    /// 0.5) gives Up. Only exactly zero is no key.
    /// </summary>
    public static Key SameAs(Vector2 stick) => stick == Vector2.Zero ? Key.None
        : MathF.Abs(stick.X) > MathF.Abs(stick.Y) ? stick.X > 0 ? Key.Right : Key.Left
        : stick.Y > 0 ? Key.Up : Key.Down;

    /// <summary>
    /// Exceptions come first, because the last loop skips every key that already has a code.
    /// </summary>
    private static Dictionary<SDL_Scancode, Key> MakeKeys()
    {
        var keys = new Dictionary<SDL_Scancode, Key>
        {
            [SDL_Scancode.SDL_SCANCODE_RETURN] = Key.Enter,
            [SDL_Scancode.SDL_SCANCODE_KP_ENTER] = Key.Enter,
            [SDL_Scancode.SDL_SCANCODE_ESCAPE] = Key.Escape,

            // Of a remote control.
            [SDL_Scancode.SDL_SCANCODE_AC_BACK] = Key.Escape,
            [SDL_Scancode.SDL_SCANCODE_LSHIFT] = Key.LeftShift,
            [SDL_Scancode.SDL_SCANCODE_RSHIFT] = Key.RightShift,
            [SDL_Scancode.SDL_SCANCODE_LCTRL] = Key.LeftControl,
            [SDL_Scancode.SDL_SCANCODE_RCTRL] = Key.RightControl,
            [SDL_Scancode.SDL_SCANCODE_LALT] = Key.LeftAlt,
            [SDL_Scancode.SDL_SCANCODE_RALT] = Key.RightAlt,
            [SDL_Scancode.SDL_SCANCODE_LGUI] = Key.LeftSystem,
            [SDL_Scancode.SDL_SCANCODE_RGUI] = Key.RightSystem,
        };
        // Needs D0 to D9 in one unbroken row in Key: 7 gives SDL_SCANCODE_7 and D0 + 7.
        for (var digit = 0; digit < 10; digit++)
            keys[Enum.Parse<SDL_Scancode>($"SDL_SCANCODE_{digit}")] = Key.D0 + digit;
        // Up finds SDL_SCANCODE_UP, for example. A key whose name matches nothing is left out
        // silently. Letters get their places too, which count where the layout types no Latin
        // letter.
        foreach (var key in Enum.GetValues<Key>())
        {
            // All others have the same name on both sides.
            if (!keys.ContainsValue(key) && Enum.TryParse<SDL_Scancode>($"SDL_SCANCODE_{key}", ignoreCase: true, out var code))
                keys[code] = key;
        }
        return keys;
    }
}
