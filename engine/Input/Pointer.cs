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
    /// <summary>What happened after a press or its end in the same frame, and waits for the next one.</summary>
    private List<Action> later = [];
    private Vector2 start;

    public PointerKind Kind { get; } = kind;

    public ButtonStates<PointerButton> Buttons { get; } = new();

    /// <summary>Pixels from the lower left corner of the picture.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>How many pixels it has got away from where it was last put down.</summary>
    public float Reach { get; private set; }

    /// <summary>Steps of the wheel in this frame, up and right.</summary>
    public Vector2 Scroll { get; private set; }

    /// <summary>False once the mouse has left the window or the finger the screen.</summary>
    public bool IsOver { get; private set; }

    /// <summary>However long a frame takes, each click counts, and where it was made: the hand goes on in the next frame.</summary>
    public void Move(Vector2 position)
    {
        if (later.Count > 0 || Buttons.WasPressed(PointerButton.Main) || Buttons.WasReleased(PointerButton.Main))
        {
            later.Add(() => Move(position));
            return;
        }
        HadInput |= Position != position;
        (Position, IsOver) = (position, true);
        Reach = MathF.Max(Reach, Vector2.Distance(start, position));
    }

    public void Set(PointerButton button, bool isDown)
    {
        if (later.Count > 0 || (isDown && Buttons.WasPressed(button)))
        {
            later.Add(() => Set(button, isDown));
            return;
        }
        if (!Buttons.Set(button, isDown))
            return;
        HadInput = true;
        if (isDown && button == PointerButton.Main)
            (start, Reach) = (Position, 0);
    }

    public void Turn(Vector2 steps)
    {
        HadInput = true;
        Scroll += steps;
    }

    public void Leave()
    {
        if (later.Count > 0 || Buttons.WasReleased(PointerButton.Main))
            later.Add(Leave);
        else
            IsOver = false;
    }

    internal override void EndFrame()
    {
        base.EndFrame();
        Buttons.EndFrame();
        Scroll = Vector2.Zero;
        if (later.Count == 0)
            return;
        var waiting = later;
        later = [];
        foreach (var happen in waiting)
            happen();
    }
}
