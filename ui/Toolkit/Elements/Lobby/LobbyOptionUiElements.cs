/*
 * Maps the rules window, with one LobbyOptionButtonUiElements for each row of the layout. A row
 * starts without its mark for new choices, and the code that fills the row has to show it.
 */
namespace Ui.UiElements;

/// <summary>The rules of the next game.</summary>
public sealed class LobbyOptionUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Lobby Option";

    public TitleComponentUiElements Title { get; } = mapper.Child<TitleComponentUiElements>("Title");
    public UiLayout<LobbyOptionButtonUiElements> Buttons { get; } = mapper.Layout<LobbyOptionButtonUiElements>(
        "Option Button", new VerticalLayouter(mapper.Get<LayoutGroup>("Grid")));
    public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");

    /// <summary>A rule, and the mark that it has a new choice.</summary>
    public sealed class LobbyOptionButtonUiElements(UiMapper mapper) : ElementSet(mapper)
    {
        /// <summary>
        /// The dot stands for the row's own root, since the row and the button are the same object.
        /// </summary>
        public TextButtonUiElements Button { get; } = mapper.Child<TextButtonUiElements>(".");
        public SceneObject NewBadge { get; } = mapper.Get("New Badge").Hidden();
    }
}
