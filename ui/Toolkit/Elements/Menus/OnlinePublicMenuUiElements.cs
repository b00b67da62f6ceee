namespace Ui.UiElements;

/// <summary>Other ways to play with anyone.</summary>
public sealed class OnlinePublicMenuUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Online Public Menu";

    public string Address => StaticAddress;

    public TextButtonUiElements TableList { get; private set; } = null!;
    public VelkText TableListDescription { get; private set; } = null!;
    public KeymapTextButtonUiElements Back { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        TableList = mapper.Child<TextButtonUiElements>("Table List Button");
        TableListDescription = mapper.Get<VelkText>("Table List Text");
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
    }
}
