/*
 * Builds SDL events for mouse, touch, pen and keyboard and puts them in SDL's own queue, where the
 * program finds them beside real input. Each public method fills the member of the event union
 * that fits its type and ends in Push, which throws when SDL doesn't take the event. Positions
 * come in with y counted up from the bottom edge, and Y turns them into SDL's, counted down from
 * the top.
 */
using System.Numerics;
using System.Text;
using Ludaro.Engine;
using SDL;
using static SDL.SDL3;

namespace Ludaro.Stage;

/// <summary>Moves the mouse and presses keys by way of the system's own events.</summary>
public sealed unsafe class VirtualHands(GameHost host)
{
    public void Move(Vector2 pixel) =>
        Push(new SDL_Event { motion = new() { type = SDL_EventType.SDL_EVENT_MOUSE_MOTION, x = X(pixel), y = Y(pixel) } });

    public void Press(Vector2 pixel, bool isDown) => Push(new SDL_Event
    {
        button = new SDL_MouseButtonEvent
        {
            type = isDown ? SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN : SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP,
            button = (byte)SDLButton.SDL_BUTTON_LEFT,
            down = isDown,
            x = X(pixel),
            y = Y(pixel),
        },
    });

    /// <summary>Turns the mouse's wheel, up for more than zero.</summary>
    public void Turn(float steps) => Push(new SDL_Event { wheel = new() { type = SDL_EventType.SDL_EVENT_MOUSE_WHEEL, y = steps } });

    public void Touch(ulong finger, Vector2 pixel, bool isDown) =>
        Finger(finger, pixel, isDown ? SDL_EventType.SDL_EVENT_FINGER_DOWN : SDL_EventType.SDL_EVENT_FINGER_UP);

    /// <summary>A finger that is on the screen.</summary>
    public void MoveFinger(ulong finger, Vector2 pixel) => Finger(finger, pixel, SDL_EventType.SDL_EVENT_FINGER_MOTION);

    public void MovePen(Vector2 pixel) =>
        Push(new SDL_Event { pmotion = new() { type = SDL_EventType.SDL_EVENT_PEN_MOTION, x = X(pixel), y = Y(pixel) } });

    public void Pen(Vector2 pixel, bool isDown) => Push(new SDL_Event
    {
        ptouch = new SDL_PenTouchEvent
        {
            type = isDown ? SDL_EventType.SDL_EVENT_PEN_DOWN : SDL_EventType.SDL_EVENT_PEN_UP,
            x = X(pixel),
            y = Y(pixel),
            down = isDown,
        },
    });

    public void BringPen(bool isNear) => Push(new SDL_Event
    {
        type = (uint)(isNear ? SDL_EventType.SDL_EVENT_PEN_PROXIMITY_IN : SDL_EventType.SDL_EVENT_PEN_PROXIMITY_OUT),
    });

    public void Key(SDL_Scancode code, bool isDown) => Push(new SDL_Event
    {
        key = new SDL_KeyboardEvent
        {
            type = isDown ? SDL_EventType.SDL_EVENT_KEY_DOWN : SDL_EventType.SDL_EVENT_KEY_UP,
            scancode = code,
            down = isDown,
        },
    });

    public void Type(string text)
    {
        // SDL keeps no copy, so the bytes must outlive the frame that reads them.
        var bytes = Encoding.UTF8.GetBytes(text + '\0');
        // The garbage collector neither moves nor reclaims unmanaged memory, so the pointer still
        // holds after this method returns. A fixed block would end too early.
        var memory = System.Runtime.InteropServices.Marshal.AllocHGlobal(bytes.Length);
        System.Runtime.InteropServices.Marshal.Copy(bytes, 0, memory, bytes.Length);
        Push(new SDL_Event { text = new SDL_TextInputEvent { type = SDL_EventType.SDL_EVENT_TEXT_INPUT, text = (byte*)memory } });
    }

    /// <summary>
    /// SDL gives a finger's place as a share of the window, not in pixels: on a screen of 1000 by
    /// 500, the pixel (250, 100) becomes x = 0.25 and y = (500 - 100) / 500 = 0.8.
    /// </summary>
    private void Finger(ulong finger, Vector2 pixel, SDL_EventType type) => Push(new SDL_Event
    {
        tfinger = new SDL_TouchFingerEvent
        {
            type = type,
            fingerID = (SDL_FingerID)finger,
            x = X(pixel) / host.Screen.Size.X,
            y = Y(pixel) / host.Screen.Size.Y,
        },
    });

    private static void Push(SDL_Event happened)
    {
        // SDL copies the event into its queue, so a local one will do, but a pointer inside it, as
        // in Type, is copied only as a pointer.
        if (!SDL_PushEvent(&happened))
            throw new InvalidOperationException($"The system takes no events: {SDL_GetError()}");
    }

    private static float X(Vector2 pixel) => pixel.X;

    private float Y(Vector2 pixel) => host.Screen.Size.Y - pixel.Y;
}
