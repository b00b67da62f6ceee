namespace Ui.UiElements;

/// <summary>The window of the mark that stands before what has the focus.</summary>
public sealed class CursorUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Cursor";

    /// <summary>A control shows a gamepad's key, and where both are used also the keyboard's.</summary>
    internal static IReadOnlyList<string> KeyNames { get; } = ["Key", "Keyboard"];

    /// <summary>Lies around what has the focus.</summary>
    public Panel Ring { get; } = mapper.Get<Panel>("Ring");

    /// <summary>Signs of the control's keys, which the ring would cross out.</summary>
    public Image[] Keys { get; } = [.. KeyNames.Select(key => mapper.Get<Image>(key))];

    public CursorBodyUiElements CursorBodyUiElements { get; } = mapper.Child<CursorBodyUiElements>("Cursor");
}
