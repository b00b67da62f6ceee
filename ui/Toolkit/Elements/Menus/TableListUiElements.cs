/*
 * Binds the window that TableListLayout builds: its list of tables, the two notes and the buttons.
 */
namespace Ui.UiElements;

/// <summary>Tables to sit down at.</summary>
public sealed class TableListUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Find Table";

    public TitleComponentUiElements Title { get; } = mapper.Child<TitleComponentUiElements>("Title");
    public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");
    public KeymapButtonUiElements Reload { get; } = mapper.Child<KeymapButtonUiElements>("Reload Button");
    public Mask TableListMask { get; } = mapper.Get<Mask>("Tables");
    /// <summary>
    /// The first path is the scrolling object, also read for its mask above; the second is the one
    /// row the layout makes in it, to which TableUiElements belongs.
    /// </summary>
    public UiList<TableUiElements> TableList { get; } = mapper.List<TableUiElements>("Tables", "Tables/Table");
    public VelkText NotFound { get; } = mapper.Get<VelkText>("Not Found");
    public VelkText Note { get; } = mapper.Get<VelkText>("Note");
}
