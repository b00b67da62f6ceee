namespace Ui.Window;

/// <summary>Moves the cursor to the side where it points at this control.</summary>
public sealed class CursorPosition : Component
{
    public float X { get; set; }
}
