namespace Ui.UiElements;

/// <summary>A long text to scroll through, like the credits.</summary>
public sealed class TextListUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Credits";

    public string Address => StaticAddress;

    public KeymapTextButtonUiElements Back { get; private set; } = null!;
    public UiList<TextLineUiElements> ElementList { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
        ElementList = mapper.List<TextLineUiElements>("Credits UI/Scroll", "Credits UI/Scroll/Line");

        // The text runs out of the screen above and below.
        mapper.Get<Mask>("Credits UI/Scroll").Enabled = false;
    }
}
