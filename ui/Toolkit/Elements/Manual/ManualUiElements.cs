namespace Ui.UiElements;

/// <summary>How a game is played.</summary>
public sealed class ManualUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Help";

    public string Address => StaticAddress;

    public VelkText Title { get; private set; } = null!;
    public KeymapTextButtonUiElements Back { get; private set; } = null!;
    public UiList<CategoryUiElements> CategoryList { get; private set; } = null!;
    public Mask CategoryListMask { get; private set; } = null!;
    public ImageTextUiElements ImageText { get; private set; } = null!;
    public VideoUiElements Video { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Title = mapper.Get<VelkText>("Title/Text");
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
        CategoryList = mapper.List<CategoryUiElements>("Scroll", "Scroll/Element");
        CategoryListMask = mapper.Get<Mask>("Scroll");
        ImageText = mapper.Child<ImageTextUiElements>("Help UI/Content");
        Video = mapper.Child<VideoUiElements>("Help UI/Video");
    }
}
