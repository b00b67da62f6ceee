using System.Numerics;

namespace Ludaro.Engine;

public enum PointerKind
{
    Mouse,
    Touch,
    Pen,
}

public enum PointerButton
{
    Main,
    Right,
    Middle,
}

/// <summary>A mouse, a pen, or one finger on the screen.</summary>
public sealed class Pointer(int id, string name, PointerKind kind) : InputDevice(id, name)
{
    private Vector2? next;

    public PointerKind Kind { get; } = kind;

    public ButtonStates<PointerButton> Buttons { get; } = new();

    /// <summary>Pixels from the lower left corner of the picture.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>Steps of the wheel in this frame, up and right.</summary>
    public Vector2 Scroll { get; private set; }

    /// <summary>False once the mouse has left the window or the finger the screen.</summary>
    public bool IsOver { get; private set; }

    /// <summary>In the frame of a press it stays where it was pressed: a click counts there, however far the hand went in a long frame.</summary>
    public void Move(Vector2 position)
    {
        if (Buttons.WasPressed(PointerButton.Main))
        {
            next = position;
            return;
        }
        HadInput |= Position != position;
        (Position, IsOver) = (position, true);
    }

    public void Set(PointerButton button, bool isDown) => HadInput |= Buttons.Set(button, isDown);

    public void Turn(Vector2 steps)
    {
        HadInput = true;
        Scroll += steps;
    }

    public void Leave() => (IsOver, next) = (false, null);

    internal override void EndFrame()
    {
        base.EndFrame();
        Buttons.EndFrame();
        Scroll = Vector2.Zero;
        if (next is not { } place)
            return;
        next = null;
        Move(place);
    }
}
