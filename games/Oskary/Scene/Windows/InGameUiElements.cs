namespace GameScene.Oskary;

/// <summary>What lies over the table for the whole game.</summary>
public sealed class InGameUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Oskary In Game";

    public string Address => StaticAddress;

    public UiLayout<PlayerUiElements> Players { get; private set; } = null!;
    public AudiencesPivotRightUiElements Audiences { get; private set; } = null!;
    public SceneObject ActivePlayer { get; private set; } = null!;
    public TurnLineUiElements TurnLine { get; private set; } = null!;

    /// <summary>All tiles in play.</summary>
    public VelkText TilesDetail { get; private set; } = null!;

    public SceneObject Alibi { get; private set; } = null!;
    public VelkText AlibiTitle { get; private set; } = null!;
    public UiLayout<AlibiPersonUiElements> AlibiPersons { get; private set; } = null!;

    /// <summary>Who is guilty.</summary>
    public RichBestFitDescriptionUiElements HeaderDescription { get; private set; } = null!;

    public SelectionCursor SelectionCursor { get; private set; } = null!;
    public NaviUiElements Navi { get; private set; } = null!;
    public RoundNaviUiElements RoundNavi { get; private set; } = null!;
    public PhaseTitleUiElements PhaseTitle { get; private set; } = null!;
    public DescriptionUiElements PhaseDescription { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Players = mapper.Layout<PlayerUiElements>("Players/Player", new VerticalLayouter(mapper.Get<LayoutGroup>("Players")));
        Audiences = mapper.Child<AudiencesPivotRightUiElements>("Audiences");
        ActivePlayer = mapper.Get("Active Player");
        TurnLine = mapper.Child<TurnLineUiElements>("Turn Line");
        TilesDetail = mapper.Get<VelkText>("Tiles Detail");
        Alibi = mapper.Get("Alibi");
        AlibiTitle = mapper.Get<VelkText>("Alibi/Title");
        AlibiPersons = mapper.Layout<AlibiPersonUiElements>("Alibi/Person", new HorizontalLayouter(InGameLayout.AlibiGap));
        HeaderDescription = mapper.Child<RichBestFitDescriptionUiElements>("Desc");
        SelectionCursor = mapper.Get<SelectionCursor>("Selection Cursor");
        Navi = mapper.Child<NaviUiElements>("Navi");
        RoundNavi = mapper.Child<RoundNaviUiElements>("Round Navi");
        PhaseTitle = mapper.Child<PhaseTitleUiElements>("Phase Title");
        PhaseDescription = mapper.Child<DescriptionUiElements>("Phase Desc");
    }
}

/// <summary>Opens a round.</summary>
public sealed class RoundNaviUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
    public VelkText Round { get; } = mapper.Get<VelkText>("Round");
}
