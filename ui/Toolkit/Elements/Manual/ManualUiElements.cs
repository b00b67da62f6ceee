/*
 * Maps the manual's window: the list of categories and both kinds of page. Nothing here hides
 * ImageText or Video, which share one area, so the code that turns pages has to switch between
 * them.
 */
namespace Ui.UiElements;

/// <summary>How a game is played.</summary>
public sealed class ManualUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Help";

    public VelkText Title { get; } = mapper.Get<VelkText>("Title/Text");
    public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");
    public UiList<CategoryUiElements> CategoryList { get; } = mapper.List<CategoryUiElements>("Scroll", "Scroll/Element");
    /// <summary>
    /// Sits on the same object as the list's scroll area.
    /// </summary>
    public Mask CategoryListMask { get; } = mapper.Get<Mask>("Scroll");
    public ImageTextUiElements ImageText { get; } = mapper.Child<ImageTextUiElements>("Help UI/Content");
    public VideoUiElements Video { get; } = mapper.Child<VideoUiElements>("Help UI/Video");
}
