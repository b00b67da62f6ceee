namespace GameScene.Ruskle;

/// <summary>What lies over the studio for the whole game.</summary>
public sealed class InGameUiElements(UiMapper mapper) : TableUiElements(mapper), IWindowUiElements
{
    public static string Address => "Ruskle In Game";

    public UiLayout<PlayerUiElements> PlayersLeft { get; } = mapper.Layout<PlayerUiElements>(
        "Players Left/Player", new VerticalLayouter(mapper.Get<LayoutGroup>("Players Left")));
    public UiLayout<PlayerUiElements> PlayersRight { get; } = mapper.Layout<PlayerUiElements>(
        "Players Right/Player", new VerticalLayouter(mapper.Get<LayoutGroup>("Players Right")));
    public WordUiElements Title { get; } = mapper.Child<WordUiElements>("./Title");
    public WordUiElements Category { get; } = mapper.Child<WordUiElements>("./Category");
    public VelkText Role { get; } = mapper.Get<VelkText>("./Role").Hidden();

    /// <summary>What to care for while drawing.</summary>
    public NoteUiElements Note { get; } = mapper.Child<NoteUiElements>("./Note").Hidden();

    public SceneObject Turn { get; } = mapper.Get("./Turn").Hidden();
    public VelkText TurnTitle { get; } = mapper.Get<VelkText>("Turn/Title");
    public VelkText TurnValue { get; } = mapper.Get<VelkText>("Turn/Value");
    public WordEyeUiElements Visibility { get; } = mapper.Child<WordEyeUiElements>("Visibility");

    /// <summary>Where several share this device, in place of the word: it shows that for as long as it is held.</summary>
    public KeymapTextButtonUiElements Peek { get; } = mapper.Child<KeymapTextButtonUiElements>("Peek Button");

    public SecretCardUiElements OwnWord { get; } = mapper.Child<SecretCardUiElements>("Own Card");
    public SelfOtherNaviUiElements Navi { get; } = mapper.Child<SelfOtherNaviUiElements>("./Navi");
    public PhaseTitleUiElements PhaseTitle { get; } = mapper.Child<PhaseTitleUiElements>("Phase Title");

    /// <summary>Calls who votes next, where several share this device.</summary>
    public AvatarNaviUiElements Voter { get; } = mapper.Child<AvatarNaviUiElements>("./Voter");

    public SceneObject Light { get; } = mapper.Get("./Light");

    /// <summary>Who was found, in large letters.</summary>
    public SceneObject Found { get; } = mapper.Get("./Found");

    public VelkText FoundText { get; } = mapper.Get<VelkText>("Found/Text");
    public DescriptionUiElements IntroDescription { get; } = mapper.Child<DescriptionUiElements>("Intro Desc");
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
