/*
 * Binds the options window that OptionsLayout builds, with its four lists on one sheet. Rows,
 * avatars and players come as a list together with its root object, by which the whole list can be
 * shown or hidden. The paths go on to "Scroll", the object inside the named strip that holds the
 * entries.
 */
namespace Ui.UiElements;

/// <summary>A page of the options: rows, avatars or players to choose from.</summary>
public sealed class OptionsUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Option";

    public TitleComponentUiElements Title { get; } = mapper.Child<TitleComponentUiElements>("Title");
    public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");
    public SceneObject ElementListRoot { get; } = mapper.Get("Selection/Scroll");
    public UiList<OptionsElementUiElements> ElementList { get; } = mapper.SlidingList<OptionsElementUiElements>(
        "Selection/Scroll", "Selection/Scroll/Element");
    public SceneObject IconListRoot { get; } = mapper.Get("Icons/Scroll");
    public UiList<OptionsIconUiElements> IconList { get; } = mapper.SlidingList<OptionsIconUiElements>(
        "Icons/Scroll", "Icons/Scroll/Avatar Button");
    /// <summary>
    /// Only the object of the list's view is kept, already hidden; the list itself can't be reached
    /// from here.
    /// </summary>
    public SceneObject ColorListRoot { get; } = mapper.SlidingList<OptionsColorUiElements>(
        "Colors/Scroll", "Colors/Scroll/Color Button").View.Object.Hidden();
    public SceneObject Base { get; } = mapper.Get("Option UI/Base");
    /// <summary>
    /// The same object as Base, read as its graphic.
    /// </summary>
    public Graphic BaseImage { get; } = mapper.Get<Graphic>("Option UI/Base");
    public VelkText Note { get; } = mapper.Get<VelkText>("Option UI/Note");
    public VelkText BottomNote { get; } = mapper.Get<VelkText>("Option UI/Bottom Note");
    public SceneObject PlayerListRoot { get; } = mapper.Get("Users/Scroll");
    public UiList<PlayerListUiElements> PlayerList { get; } = mapper.SlidingList<PlayerListUiElements>(
        "Users/Scroll", "Users/Scroll/Button");
}
