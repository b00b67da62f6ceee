/*
 * Attaches a virtual joystick to SDL as a gamepad and opens it, so that a caller can press its
 * buttons, tilt its left stick and read back the rumble it was sent. The constructor hands SDL a
 * number as user data, and SDL gives it back to the static callback Feel, which files the motor
 * speeds under it for Motors to look up. SDL applies pressed buttons and tilted axes at its next
 * joystick update, not at once.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using Ludaro.Engine;
using SDL;
using static SDL.SDL3;

namespace Ludaro.Stage;

/// <summary>A gamepad that the system takes for a real one. It needs an open window.</summary>
public sealed unsafe class VirtualPad : IDisposable
{
    private const ushort MicrosoftVendor = 0x045e;
    private const ushort SonyVendor = 0x054c;

    /// <summary>
    /// The position in this list is SDL's number for the gamepad button, so the order must stay.
    /// The -1 keeps place 5, SDL's guide button, so that Start lands on 6.
    /// </summary>
    private static readonly PadButton[] Buttons =
    [
        PadButton.South, PadButton.East, PadButton.West, PadButton.North, PadButton.Select, (PadButton)(-1), PadButton.Start,
        PadButton.LeftStick, PadButton.RightStick, PadButton.LeftShoulder, PadButton.RightShoulder,
        PadButton.Up, PadButton.Down, PadButton.Left, PadButton.Right,
    ];

    private static readonly Dictionary<nint, (float Low, float High)> FeltMotors = [];
    private static nint lastNumber;

    /// <summary>
    /// Numbers start at 1 and aren't used again, so a new pad never shows the speeds of an earlier
    /// one.
    /// </summary>
    private readonly nint number = ++lastNumber;
    private readonly SDL_JoystickID id;
    private readonly SDL_Joystick* joystick;

    public VirtualPad(string name = "Virtual pad", GamepadFamily family = GamepadFamily.Other)
    {
        // SDL tells the family of a pad by these two numbers.
        var (vendor, product) = family switch
        {
            GamepadFamily.Xbox => (MicrosoftVendor, (ushort)0x0b12),
            GamepadFamily.PlayStation => (SonyVendor, (ushort)0x09cc),
            _ => ((ushort)0, (ushort)0),
        };
        fixed (byte* text = Encoding.UTF8.GetBytes(name + '\0'))
        {
            var description = new SDL_VirtualJoystickDesc
            {
                version = (uint)sizeof(SDL_VirtualJoystickDesc),
                type = (ushort)SDL_JoystickType.SDL_JOYSTICK_TYPE_GAMEPAD,
                vendor_id = vendor,
                product_id = product,
                naxes = (ushort)SDL_GamepadAxis.SDL_GAMEPAD_AXIS_COUNT,
                nbuttons = (ushort)Buttons.Length,
                name = text,
                userdata = number,
                Rumble = &Feel,
            };
            id = SDL_AttachVirtualJoystick(&description);
        }
        joystick = SDL_OpenJoystick(id);
        if (joystick == null)
            throw new InvalidOperationException($"The virtual gamepad can't be plugged in: {SDL_GetError()}");
    }

    /// <summary>The speeds that the program has given to the motors.</summary>
    public (float Low, float High) Motors => FeltMotors.GetValueOrDefault(number);

    public void Set(PadButton button, bool isDown) =>
        SDL_SetJoystickVirtualButton(joystick, Array.IndexOf(Buttons, button), isDown);

    public void TiltLeft(Vector2 stick)
    {
        SDL_SetJoystickVirtualAxis(joystick, 0, (short)(stick.X * short.MaxValue));
        // SDL's vertical axis grows downwards, hence the minus: a stick at y = 1, fully up,
        // becomes -32767. Values beyond -1 to 1 don't fit a short.
        SDL_SetJoystickVirtualAxis(joystick, 1, (short)(-stick.Y * short.MaxValue));
    }

    public void Dispose()
    {
        SDL_CloseJoystick(joystick);
        SDL_DetachVirtualJoystick(id);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Feel(nint number, ushort low, ushort high)
    {
        // Full speed, 65535, becomes 1. True tells SDL that the pad can rumble.
        FeltMotors[number] = ((float)low / ushort.MaxValue, (float)high / ushort.MaxValue);
        return true;
    }
}
