namespace GameScene.Glimmet;

/// <summary>All that somebody has who searches.</summary>
public sealed class SpotUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public KeymapTextButtonUiElements SpotButton { get; } = mapper.Child<KeymapTextButtonUiElements>("Find Button");

    /// <summary>Points at that button.</summary>
    public VelkImage SpotButtonArrow { get; } = mapper.Get<VelkImage>("Press/Arrow");

    /// <summary>Stands there for whoever hid the lines.</summary>
    public SceneObject YoursNavi { get; } = mapper.Get("Yours");

    public VelkText YoursText { get; } = mapper.Get<VelkText>("Yours/Text");
    public SpotCursorUiElements Cursor { get; } = mapper.Child<SpotCursorUiElements>("./Cursor");

    /// <summary>Templates: a word over a place, and points that fly from there.</summary>
    public TagUiElements ScoreResultTemplate { get; } = mapper.Child<TagUiElements>("./Result");
    public TagUiElements ScoreDeltaTemplate { get; } = mapper.Child<TagUiElements>("./Score");
    public BannerUiElements Banner { get; } = mapper.Child<BannerUiElements>("./Banner");
    public SceneObject SecondHalf { get; } = mapper.Get("./Second Half");
    public VelkText SecondHalfTitle { get; } = mapper.Get<VelkText>("Second Half/Title");
    public VelkText SecondHalfText { get; } = mapper.Get<VelkText>("Second Half/Text");
}

/// <summary>Where somebody points.</summary>
public sealed class SpotCursorUiElements(UiMapper mapper) : ElementSet(mapper)
{
    private readonly Panel circle = mapper.Get<Panel>("Circle");
    private readonly SceneObject owner = mapper.Get("Owner");
    private readonly VelkText ownerText = mapper.Get<VelkText>("Owner/Text");

    /// <summary>For whoever points with a finger or a pen; whoever has a controller sees its sign.</summary>
    public KeymapTextButtonUiElements Ok { get; } = mapper.Child<KeymapTextButtonUiElements>("OK Button");

    public VelkText Timer { get; } = mapper.Get<VelkText>("Timer").Hidden();

    /// <summary>Whoever points at another device; none at this one.</summary>
    public IPlayer? Owner
    {
        set
        {
            Color = value?.Color ?? Palette.Mine;
            owner.Active = value != null;
            ownerText.Text = $"{value?.Name}";
        }
    }

    public Color Color
    {
        set => circle.RimColor = value;
    }
}

public sealed class TagUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkImage Base { get; } = mapper.Get<VelkImage>("./Base");
    public VelkText Text { get; } = mapper.Get<VelkText>("./Text");
}

public sealed class BannerUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("Avatar");
    public VelkText Title { get; } = mapper.Get<VelkText>("Title");
    public VelkText Text { get; } = mapper.Get<VelkText>("./Text");
}
