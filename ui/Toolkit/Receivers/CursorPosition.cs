namespace Ui;

/// <summary>Shifts the cursor beside a control whose left edge isn't where it seems.</summary>
public sealed class CursorPosition : Component
{
    public float X { get; set; }
}
