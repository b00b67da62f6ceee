namespace Ui.UiElements;

/// <summary>A page of the options: rows, avatars or players to choose from.</summary>
public sealed class OptionsUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Option";

    public string Address => StaticAddress;

    public TitleComponentUiElements Title { get; private set; } = null!;
    public KeymapTextButtonUiElements Back { get; private set; } = null!;
    public SceneObject ElementListRoot { get; private set; } = null!;
    public UiList<OptionsElementUiElements> ElementList { get; private set; } = null!;
    public SceneObject IconListRoot { get; private set; } = null!;
    public UiList<OptionsIconUiElements> IconList { get; private set; } = null!;
    public SceneObject ColorListRoot { get; private set; } = null!;
    public SceneObject Base { get; private set; } = null!;
    public Graphic BaseImage { get; private set; } = null!;
    public VelkText Note { get; private set; } = null!;
    public VelkText BottomNote { get; private set; } = null!;
    public SceneObject PlayerListRoot { get; private set; } = null!;
    public UiList<PlayerListUiElements> PlayerList { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Title = mapper.Child<TitleComponentUiElements>("Title");
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
        ElementListRoot = mapper.Get("Selection/Scroll");
        ElementList = mapper.SlidingList<OptionsElementUiElements>("Selection/Scroll", "Selection/Scroll/Element");
        IconListRoot = mapper.Get("Icons/Scroll");
        IconList = mapper.SlidingList<OptionsIconUiElements>("Icons/Scroll", "Icons/Scroll/Avatar Button");
        ColorListRoot = mapper.Get("Colors/Scroll");
        mapper.SlidingList<OptionsColorUiElements>("Colors/Scroll", "Colors/Scroll/Color Button").View.Object.Active = false;
        Base = mapper.Get("Option UI/Base");
        BaseImage = mapper.Get<Graphic>("Option UI/Base");
        Note = mapper.Get<VelkText>("Option UI/Note");
        BottomNote = mapper.Get<VelkText>("Option UI/Bottom Note");
        PlayerListRoot = mapper.Get("Users/Scroll");
        PlayerList = mapper.SlidingList<PlayerListUiElements>("Users/Scroll", "Users/Scroll/Button");
    }
}
