using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Ludaro.Engine;

/// <summary>Turns the system's events into what happens at the input devices.</summary>
internal sealed unsafe class SdlInput : IDisposable
{
    private const int FirstFingerId = 1000;
    private const short TriggerPoint = 12000;

    /// <summary>
    /// In nanoseconds, from press to press. Nobody presses again so soon, but X11 tells of a very short click twice under some window managers.
    /// </summary>
    private const ulong Echo = 30_000_000;

    /// <summary>
    /// In nanoseconds. Nobody writes the same again so soon, but some input methods still hand over what was taken from them.
    /// </summary>
    private const ulong LateText = 300_000_000;

    /// <summary>In nanoseconds. So soon after a gamepad's button the desktop has pressed the key that it takes for the same.</summary>
    private const ulong Doubling = 80_000_000;

    /// <summary>A friend at the keyboard, too, presses at the same moment, but not with each press of a gamepad.</summary>
    private const int OftenTogether = 6;

    private readonly InputSystem input;
    private readonly SDL_Window* window;
    private readonly Keyboard keyboard = new(1, "Keyboard");
    private readonly Pointer mouse = new(2, "Mouse", PointerKind.Mouse);
    private readonly Pointer pen = new(3, "Pen", PointerKind.Pen);
    private readonly Dictionary<SDL_JoystickID, (Gamepad Pad, nint Handle)> gamepads = [];
    private readonly List<(SDL_FingerID? Finger, Pointer Pointer)> fingers = [];

    /// <summary>When anybody's gamepad has said the same as a key for the last time, and whether that key should come, too, and hasn't yet.</summary>
    private readonly Dictionary<Key, (ulong At, bool AwaitsKey)> padPresses = [];
    private int timesTogether = OftenTogether;
    private ulong pressedAt;
    private string composition = "";
    private (string Text, ulong At) forgotten = ("", 0);

    public SdlInput(InputSystem input, SDL_Window* window)
    {
        this.input = input;
        this.window = window;
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_PEN_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0"u8);
        input.ForgetComposition = ForgetComposition;
        input.Connect(keyboard);
        input.Connect(mouse);
    }

    public void Take(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP:
                if (SdlKeys.Find(happened.key) is var key and not Key.None && !IsDoubled(happened.key, key))
                    keyboard.Set(key, happened.key.down, happened.key.repeat);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                composition = "";
                var text = happened.text.GetText() ?? "";
                if (text != forgotten.Text || happened.text.timestamp > forgotten.At + LateText)
                    input.TextTarget?.OnText(text);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                composition = happened.edit.GetText() ?? "";
                input.TextTarget?.OnComposition(composition, Math.Max(happened.edit.start, 0));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                mouse.Move(ToPixels(happened.motion.x, happened.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                mouse.Move(ToPixels(happened.button.x, happened.button.y));
                if (ToButton(happened.button.Button) is { } button && !IsEcho(happened.button))
                    mouse.Set(button, happened.button.down);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                mouse.Turn(new Vector2(happened.wheel.x, happened.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                mouse.Leave();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_ENTER or SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                ReleaseMouse();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                ReleaseKeys();
                KeepComposition();
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN or SDL_EventType.SDL_EVENT_FINGER_MOTION
                or SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Touch(happened.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_PEN_PROXIMITY_IN:
                // From then on it stays, as fingers do: some are gone in the frame in which they are lifted, and what they press counts.
                if (!input.Devices.Contains(pen))
                    input.Connect(pen);
                break;
            case SDL_EventType.SDL_EVENT_PEN_PROXIMITY_OUT:
                pen.Leave();
                pen.Set(PointerButton.Main, false);
                break;
            case SDL_EventType.SDL_EVENT_PEN_MOTION:
                pen.Move(ToPixels(happened.pmotion.x, happened.pmotion.y));
                break;
            case SDL_EventType.SDL_EVENT_PEN_DOWN or SDL_EventType.SDL_EVENT_PEN_UP:
                pen.Move(ToPixels(happened.ptouch.x, happened.ptouch.y));
                pen.Set(PointerButton.Main, happened.ptouch.down);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_ADDED:
                AddPad(happened.gdevice.which);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_REMOVED:
                RemovePad(happened.gdevice.which);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_DOWN or SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_UP:
                if (gamepads.TryGetValue(happened.gbutton.which, out var pressed)
                    && SdlKeys.Find(happened.gbutton.Button) is { } padButton)
                {
                    pressed.Pad.Set(padButton, happened.gbutton.down);
                    if (happened.gbutton.down)
                    {
                        var isDoubledAnywhere = padButton is PadButton.South or PadButton.East or (>= PadButton.Up and <= PadButton.Left);
                        var same = SdlKeys.SameAs(padButton);

                        // While somebody else holds the same, also with a stick or at the keyboard, its key is already down.
                        var isAlone = !keyboard.Keys.IsDown(same)
                            && gamepads.Values.Count(one => one.Pad.Buttons.IsDown(padButton) || SdlKeys.SameAs(one.Pad.LeftStick) == same) == 1;
                        NotePress(same, happened.gbutton.timestamp, isDoubledAnywhere && isAlone);
                    }
                }
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_AXIS_MOTION:
                if (gamepads.TryGetValue(happened.gaxis.which, out var tilted))
                {
                    var before = SdlKeys.SameAs(tilted.Pad.LeftStick);
                    Tilt(tilted.Pad, happened.gaxis.Axis, happened.gaxis.value);

                    // Whoever holds the stick presses nothing more, but no hand is quite still.
                    if (SdlKeys.SameAs(tilted.Pad.LeftStick) is var pushed && pushed != before)
                        NotePress(pushed, happened.gaxis.timestamp, awaitsKey: false);
                }
                break;
        }
    }

    public void Dispose()
    {
        foreach (var id in gamepads.Keys.ToArray())
            RemovePad(id);
    }

    /// <summary>When the button went up says nothing: a touchpad tells of that together with the next press, if two taps follow each other.</summary>
    private bool IsEcho(SDL_MouseButtonEvent button)
    {
        if (!button.down)
            return false;
        var sincePress = button.timestamp - pressedAt;
        pressedAt = button.timestamp;
        return button.clicks > 1 && sincePress < Echo;
    }

    /// <summary>A press whose key never came shows that this desktop presses none. Sticks show nothing: with them others move the mouse.</summary>
    private void NotePress(Key same, ulong now, bool awaitsKey)
    {
        if (padPresses.TryGetValue(same, out var before) && before.AwaitsKey && now > before.At + Doubling)
            timesTogether = 0;
        padPresses[same] = (now, awaitsKey);
    }

    /// <summary>Some desktops press keys for whoever holds a gamepad, as not every program knows one: here each press would count twice.</summary>
    private bool IsDoubled(SDL_KeyboardEvent pressed, Key key)
    {
        if (!pressed.down || pressed.repeat || !padPresses.TryGetValue(key, out var pad) || pressed.timestamp >= pad.At + Doubling)
            return false;
        padPresses[key] = pad with { AwaitsKey = false };
        timesTogether++;
        return timesTogether > OftenTogether;
    }

    private static PointerButton? ToButton(SDLButton button) => button switch
    {
        SDLButton.SDL_BUTTON_LEFT => PointerButton.Main,
        SDLButton.SDL_BUTTON_RIGHT => PointerButton.Right,
        SDLButton.SDL_BUTTON_MIDDLE => PointerButton.Middle,
        _ => null,
    };

    private static GamepadFamily FamilyOf(SDL_GamepadType type) => type switch
    {
        SDL_GamepadType.SDL_GAMEPAD_TYPE_XBOX360 or SDL_GamepadType.SDL_GAMEPAD_TYPE_XBOXONE => GamepadFamily.Xbox,
        SDL_GamepadType.SDL_GAMEPAD_TYPE_PS3 or SDL_GamepadType.SDL_GAMEPAD_TYPE_PS4 or SDL_GamepadType.SDL_GAMEPAD_TYPE_PS5 =>
            GamepadFamily.PlayStation,
        >= SDL_GamepadType.SDL_GAMEPAD_TYPE_NINTENDO_SWITCH_PRO and <= SDL_GamepadType.SDL_GAMEPAD_TYPE_NINTENDO_SWITCH_JOYCON_PAIR =>
            GamepadFamily.Switch,
        _ => GamepadFamily.Other,
    };

    private static void Tilt(Gamepad pad, SDL_GamepadAxis axis, short value)
    {
        switch (axis)
        {
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFT_TRIGGER:
                pad.Set(PadButton.LeftTrigger, value > TriggerPoint);
                break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHT_TRIGGER:
                pad.Set(PadButton.RightTrigger, value > TriggerPoint);
                break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTX or SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHTX:
                pad.TiltHalf(axis == SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHTX, upwards: false, (float)value / short.MaxValue);
                break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTY or SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHTY:
                pad.TiltHalf(axis == SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHTY, upwards: true, -(float)value / short.MaxValue);
                break;
        }
    }

    /// <summary>From the window's units, y down, to the picture's pixels, y up.</summary>
    private Vector2 ToPixels(float x, float y)
    {
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        return new Vector2(x, height - y) * SDL_GetWindowPixelDensity(window);
    }

    /// <summary>Some input methods drop what they are working on when another window comes to the front.</summary>
    private void KeepComposition()
    {
        if (composition.Length == 0 || input.TextTarget is not { } target)
            return;
        var kept = composition;
        ForgetComposition(kept);
        target.OnText(kept);
    }

    private void ForgetComposition(string taken)
    {
        SDL_StopTextInput(window);
        SDL_StartTextInput(window);
        (composition, forgotten) = ("", (taken, SDL_GetTicksNS()));
    }

    private void ReleaseKeys()
    {
        foreach (var key in Enum.GetValues<Key>())
            keyboard.Set(key, false);
    }

    /// <summary>Nobody tells when a button is let go over another window that has come to the front meanwhile.</summary>
    private void ReleaseMouse()
    {
        float x, y;
        var held = SDL_GetGlobalMouseState(&x, &y);
        foreach (var button in new[] { SDLButton.SDL_BUTTON_LEFT, SDLButton.SDL_BUTTON_RIGHT, SDLButton.SDL_BUTTON_MIDDLE })
        {
            if (((uint)held & 1u << (int)button - 1) == 0)
                mouse.Set(ToButton(button)!.Value, false);
        }
    }

    private void Touch(in SDL_TouchFingerEvent touch)
    {
        var finger = touch.fingerID;
        var at = fingers.FindIndex(one => one.Finger == finger);
        if (at < 0)
        {
            at = fingers.FindIndex(one => one.Finger == null);
            if (at < 0)
            {
                at = fingers.Count;
                fingers.Add((finger, new Pointer(FirstFingerId + at, $"Finger {at + 1}", PointerKind.Touch)));
                input.Connect(fingers[at].Pointer);
            }
            fingers[at] = (finger, fingers[at].Pointer);
        }
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        var pointer = fingers[at].Pointer;
        pointer.Move(ToPixels(touch.x * width, touch.y * height));
        var isUp = touch.type is SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED;

        // What the system takes back, a palm or the beginning of one of its gestures, presses no button.
        if (touch.type == SDL_EventType.SDL_EVENT_FINGER_CANCELED)
            pointer.Leave();
        pointer.Set(PointerButton.Main, !isUp);
        if (isUp)
            fingers[at] = (null, pointer);
    }

    private void AddPad(SDL_JoystickID id)
    {
        if (gamepads.ContainsKey(id))
            return;
        var handle = SDL_OpenGamepad(id);
        if (handle == null)
            return;
        var name = $"{SDL_GetGamepadName(handle) ?? "Gamepad"} {SDL_GetGamepadSerial(handle)}".TrimEnd();
        var pad = new Gamepad((int)(uint)id + 100, name, FamilyOf(SDL_GetGamepadType(handle)))
        {
            MotorsChanged = (low, high) =>
                SDL_RumbleGamepad(handle, (ushort)(low * ushort.MaxValue), (ushort)(high * ushort.MaxValue), 10_000),
        };
        gamepads.Add(id, (pad, (nint)handle));
        input.Connect(pad);
    }

    private void RemovePad(SDL_JoystickID id)
    {
        if (!gamepads.Remove(id, out var gone))
            return;
        gone.Pad.MotorsChanged = null;
        input.Disconnect(gone.Pad);
        SDL_CloseGamepad((SDL_Gamepad*)gone.Handle);
    }
}
