/*
 * Binds the title menu built by TitleCommonLayout, with TitleElementUiElements for the rows of its
 * list.
 */
namespace Ui.UiElements;

/// <summary>A menu of the title: a few large buttons.</summary>
public sealed class TitleCommonUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Title";

    public TitleComponentUiElements Title { get; } = mapper.Child<TitleComponentUiElements>("Title");
    public UiList<TitleElementUiElements> Buttons { get; } = mapper.SlidingList<TitleElementUiElements>("Scroll", "Scroll/Element");
    public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");
    /// <summary>
    /// Hidden gives the text back, so the note is already out of sight when the property is set.
    /// </summary>
    public VelkText Note { get; } = mapper.Get<VelkText>("Note").Hidden();
}
