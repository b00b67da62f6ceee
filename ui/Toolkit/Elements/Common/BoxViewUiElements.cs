namespace Ui.UiElements;

/// <summary>A game's box seen close, with its medals.</summary>
public sealed class BoxViewUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Box View";

    public string Address => StaticAddress;

    public KeymapTextButtonUiElements Back { get; private set; } = null!;
    public KeymapUiElements ZoomInKeymap { get; private set; } = null!;
    public VelkButton ZoomIn { get; private set; } = null!;
    public UiGroup ZoomInRoot { get; private set; } = null!;
    public KeymapUiElements ZoomOutKeymap { get; private set; } = null!;
    public VelkButton ZoomOut { get; private set; } = null!;
    public UiGroup ZoomOutRoot { get; private set; } = null!;
    public SceneObject MedalsRoot { get; private set; } = null!;
    public UiLayout<MedalUiElements> Medals { get; private set; } = null!;
    public TextButtonUiElements OpenWeb { get; private set; } = null!;
    public KeymapUiElements OpenWebKeymap { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
        ZoomInKeymap = mapper.Child<KeymapUiElements>("Zoom In/Keymap");
        ZoomIn = mapper.Get<VelkButton>("Zoom In Button");
        ZoomInRoot = mapper.Get("Zoom In").GetOrAdd<UiGroup>();
        ZoomOutKeymap = mapper.Child<KeymapUiElements>("Zoom Out/Keymap");
        ZoomOut = mapper.Get<VelkButton>("Zoom Out Button");
        ZoomOutRoot = mapper.Get("Zoom Out").GetOrAdd<UiGroup>();
        MedalsRoot = mapper.Get("Medals");
        Medals = mapper.Layout<MedalUiElements>("Medals/Item", new VerticalLayouter(mapper.Get<LayoutGroup>("Medals")));
        OpenWeb = mapper.Child<TextButtonUiElements>("Open Web Button");
        OpenWebKeymap = mapper.Child<KeymapUiElements>("Open Web/Keymap");
    }

    /// <summary>A medal that the player has, or could win.</summary>
    public sealed class MedalUiElements : ElementSet
    {
        public SceneObject Owned { get; private set; } = null!;
        public VelkImage OwnedIcon { get; private set; } = null!;
        public SceneObject NotOwned { get; private set; } = null!;
        public VelkText Title { get; private set; } = null!;
        public VelkText Description { get; private set; } = null!;

        public override void Initialize(UiMapper mapper)
        {
            base.Initialize(mapper);
            Owned = mapper.Get("Owned");
            OwnedIcon = mapper.Get<VelkImage>("Owned/Icon/Icon Group/Masked Image/Image");
            NotOwned = mapper.Get("Not Owned");
            Title = mapper.Get<VelkText>("Title");
            Description = mapper.Get<VelkText>("Desc");
        }
    }
}
