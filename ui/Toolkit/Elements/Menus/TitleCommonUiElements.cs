namespace Ui.UiElements;

/// <summary>A menu of the title: a few large buttons.</summary>
public sealed class TitleCommonUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Title";

    public string Address => StaticAddress;

    public TitleComponentUiElements Title { get; private set; } = null!;
    public UiList<TitleElementUiElements> Buttons { get; private set; } = null!;
    public KeymapTextButtonUiElements Back { get; private set; } = null!;
    public VelkText Note { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Title = mapper.Child<TitleComponentUiElements>("Title");
        Buttons = mapper.SlidingList<TitleElementUiElements>("Scroll", "Scroll/Element");
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
        Note = mapper.Get<VelkText>("Note");
        Note.SetActive(false);
    }
}
