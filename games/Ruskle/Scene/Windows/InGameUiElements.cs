namespace GameScene.Ruskle;

/// <summary>What lies over the studio for the whole game.</summary>
public sealed class InGameUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Ruskle In Game";

    public string Address => StaticAddress;

    public UiLayout<PlayerUiElements> PlayersLeft { get; private set; } = null!;
    public UiLayout<PlayerUiElements> PlayersRight { get; private set; } = null!;
    public AudiencesPivotRightUiElements Audiences { get; private set; } = null!;
    public TurnLineUiElements TurnLine { get; private set; } = null!;
    public WordUiElements Title { get; private set; } = null!;
    public WordUiElements Category { get; private set; } = null!;
    public VelkText Role { get; private set; } = null!;

    /// <summary>What to care for while drawing.</summary>
    public NoteUiElements Note { get; private set; } = null!;

    public SceneObject Turn { get; private set; } = null!;
    public VelkText TurnTitle { get; private set; } = null!;
    public VelkText TurnValue { get; private set; } = null!;
    public WordEyeUiElements Visibility { get; private set; } = null!;
    public SelfOtherNaviUiElements Navi { get; private set; } = null!;
    public PhaseTitleUiElements PhaseTitle { get; private set; } = null!;

    /// <summary>Calls who votes next, where several share this device.</summary>
    public AvatarNaviUiElements Voter { get; private set; } = null!;

    public SceneObject Light { get; private set; } = null!;

    /// <summary>Who was found, in large letters.</summary>
    public SceneObject Found { get; private set; } = null!;

    public VelkText FoundText { get; private set; } = null!;
    public DescriptionUiElements IntroDescription { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        PlayersLeft = mapper.Layout<PlayerUiElements>("Players Left/Player", new VerticalLayouter(mapper.Get<LayoutGroup>("Players Left")));
        PlayersRight = mapper.Layout<PlayerUiElements>("Players Right/Player", new VerticalLayouter(mapper.Get<LayoutGroup>("Players Right")));
        Audiences = mapper.Child<AudiencesPivotRightUiElements>("Audiences");
        TurnLine = mapper.Child<TurnLineUiElements>("Turn Line");
        Title = mapper.Child<WordUiElements>("./Title");
        Category = mapper.Child<WordUiElements>("./Category");
        (Role, Note) = (mapper.Get<VelkText>("./Role"), mapper.Child<NoteUiElements>("./Note"));
        Turn = mapper.Get("./Turn");
        (TurnTitle, TurnValue) = (mapper.Get<VelkText>("Turn/Title"), mapper.Get<VelkText>("Turn/Value"));
        Visibility = mapper.Child<WordEyeUiElements>("Visibility");
        Navi = mapper.Child<SelfOtherNaviUiElements>("./Navi");
        PhaseTitle = mapper.Child<PhaseTitleUiElements>("Phase Title");
        Voter = mapper.Child<AvatarNaviUiElements>("./Voter");
        (Light, Found, FoundText) = (mapper.Get("./Light"), mapper.Get("./Found"), mapper.Get<VelkText>("Found/Text"));
        IntroDescription = mapper.Child<DescriptionUiElements>("Intro Desc");
        foreach (var hidden in new[] { Turn, Role.Object, Note.Root, TurnLine.Root })
            hidden.Active = false;
    }
}

/// <summary>A few lines on a card that is as high as they are.</summary>
public sealed class NoteUiElements : ElementSet
{
    private const float Edge = 7;

    private VelkText text = null!;

    public string Text
    {
        set
        {
            text.Text = value;
            LayoutRect.Size = LayoutRect.Size with { Y = text.GetRenderedValues().Y + 2 * Edge };
        }
    }

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        text = mapper.Get<VelkText>("./Text");
    }
}

/// <summary>A word with its heading, or a cross where it is secret.</summary>
public sealed class WordUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Title { get; } = mapper.Get<VelkText>("./Title");
    public VelkText Text { get; } = mapper.Get<VelkText>("./Text");
    public SceneObject Cross { get; } = mapper.Get("./Cross");

    /// <param name="word">None where it is secret.</param>
    public void Set(string heading, string? word)
    {
        (Title.Text, Text.Text) = (heading, word ?? "");
        Cross.Active = word == null;
    }
}
