namespace Ui.UiElements;

/// <summary>A long text to scroll through, like the credits.</summary>
public sealed class TextListUiElements : ElementSet, IWindowUiElements
{
    public TextListUiElements(UiMapper mapper)
        : base(mapper)
    {
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
        ElementList = mapper.List<TextLineUiElements>("Credits UI/Scroll", "Credits UI/Scroll/Line");

        // The text runs out of the screen above and below.
        mapper.Get<Mask>("Credits UI/Scroll").Enabled = false;
    }

    public static string Address => "Credits";

    public KeymapTextButtonUiElements Back { get; }
    public UiList<TextLineUiElements> ElementList { get; }
}
