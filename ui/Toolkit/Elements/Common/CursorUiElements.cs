namespace Ui.UiElements;

/// <summary>The window of the mark that stands before what has the focus.</summary>
public sealed class CursorUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Cursor";

    /// <summary>Lies around what has the focus.</summary>
    public Panel Ring { get; } = mapper.Get<Panel>("Ring");

    public CursorBodyUiElements CursorBodyUiElements { get; } = mapper.Child<CursorBodyUiElements>("Cursor");
}
