namespace GameScene.Ruskle;

/// <summary>What lies over the studio for the whole game.</summary>
public sealed class InGameUiElements : ElementSet, IWindowUiElements
{
    public InGameUiElements(UiMapper mapper)
        : base(mapper)
    {
        PlayersLeft = mapper.Layout<PlayerUiElements>("Players Left/Player", new VerticalLayouter(mapper.Get<LayoutGroup>("Players Left")));
        PlayersRight = mapper.Layout<PlayerUiElements>(
            "Players Right/Player", new VerticalLayouter(mapper.Get<LayoutGroup>("Players Right")));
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

    public static string Address => "Ruskle In Game";

    public UiLayout<PlayerUiElements> PlayersLeft { get; }
    public UiLayout<PlayerUiElements> PlayersRight { get; }
    public AudiencesPivotRightUiElements Audiences { get; }
    public TurnLineUiElements TurnLine { get; }
    public WordUiElements Title { get; }
    public WordUiElements Category { get; }
    public VelkText Role { get; }

    /// <summary>What to care for while drawing.</summary>
    public NoteUiElements Note { get; }

    public SceneObject Turn { get; }
    public VelkText TurnTitle { get; }
    public VelkText TurnValue { get; }
    public WordEyeUiElements Visibility { get; }
    public SelfOtherNaviUiElements Navi { get; }
    public PhaseTitleUiElements PhaseTitle { get; }

    /// <summary>Calls who votes next, where several share this device.</summary>
    public AvatarNaviUiElements Voter { get; }

    public SceneObject Light { get; }

    /// <summary>Who was found, in large letters.</summary>
    public SceneObject Found { get; }

    public VelkText FoundText { get; }
    public DescriptionUiElements IntroDescription { get; }
}

/// <summary>A few lines on a card that is as high as they are.</summary>
public sealed class NoteUiElements(UiMapper mapper) : ElementSet(mapper)
{
    private const float Edge = 7;

    private readonly VelkText text = mapper.Get<VelkText>("./Text");

    public string Text
    {
        set
        {
            text.Text = value;
            LayoutRect.Size = LayoutRect.Size with { Y = text.GetRenderedValues().Y + 2 * Edge };
        }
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
