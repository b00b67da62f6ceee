namespace Ui.UiElements;

/// <summary>The window of the mark that stands before what has the focus.</summary>
public sealed class CursorUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Cursor";

    public string Address => StaticAddress;

    /// <summary>Lies around what has the focus.</summary>
    public Panel Ring { get; private set; } = null!;

    public CursorBodyUiElements CursorBodyUiElements { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Ring = mapper.Get<Panel>("Ring");
        CursorBodyUiElements = mapper.Child<CursorBodyUiElements>("Cursor");
    }
}
