/*
 * Finds the parts of the matching window by the names PublicMatchingLayout gives them, while it is
 * constructed.
 */
namespace Ui.UiElements;

/// <summary>Playing the game that stands in front with anyone.</summary>
public sealed class PublicMatchingUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Matching";

    public TitleComponentUiElements Title { get; } = mapper.Child<TitleComponentUiElements>("Title");
    public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");
    public TextBaseButtonUiElements Join { get; } = mapper.Child<TextBaseButtonUiElements>("Join Button");
    public TextButtonUiElements HowToPlay { get; } = mapper.Child<TextButtonUiElements>("How To Play Button");
    /// <summary>
    /// The path names the cover too, since the line is a child of "Button Stack".
    /// </summary>
    public SceneObject Line { get; } = mapper.Get("Button Stack/Line");
    public TextButtonUiElements MultipleSelect { get; } = mapper.Child<TextButtonUiElements>("Multiple Select Button");
    /// <summary>
    /// The key hint hangs on a cover of its own, "Advanced Menu", apart from the button of nearly
    /// the same name below, so hiding one leaves the other as it is.
    /// </summary>
    public KeymapUiElements AdvancedMenuKeymap { get; } = mapper.Child<KeymapUiElements>("Advanced Menu/Keymap");
    public VelkButton AdvancedMenu { get; } = mapper.Get<VelkButton>("Advanced Menu Button");
}
