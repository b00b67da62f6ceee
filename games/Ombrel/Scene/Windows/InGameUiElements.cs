namespace GameScene.Ombrel;

/// <summary>What lies over the table for the whole game.</summary>
public sealed class InGameUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Ombrel In Game";

    public string Address => StaticAddress;

    public UiLayout<PlayerUiElements> Players { get; private set; } = null!;
    public AudiencesPivotRightUiElements Audiences { get; private set; } = null!;
    public HeadlineUiElements Headline { get; private set; } = null!;
    public VelkText GameDescription { get; private set; } = null!;
    public UiGroup GameDescriptionRoot { get; private set; } = null!;
    public OwnedStonesUiElements OwnedStones { get; private set; } = null!;

    /// <summary>How many stones of a colour end the round.</summary>
    public CountUiElements TrashLimit { get; private set; } = null!;

    public NaviUiElements NaviSelf { get; private set; } = null!;

    /// <summary>Points from that balloon to the hand.</summary>
    public SceneObject NaviSelfArrow { get; private set; } = null!;

    public NaviUiElements NaviOther { get; private set; } = null!;
    public CountUiElements CountSource { get; private set; } = null!;
    public VelkText StoneWarningText { get; private set; } = null!;
    public RectTransform StoneWarningBase { get; private set; } = null!;
    public UiGroup StoneWarningRoot { get; private set; } = null!;
    public ResultCounterUiElements ResultCounter { get; private set; } = null!;
    public ScoreDeltaUiElements ScoreDeltaSource { get; private set; } = null!;
    public PhaseTitleUiElements PhaseTitle { get; private set; } = null!;
    public RoundNaviUiElements RoundNavi { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Players = mapper.Layout<PlayerUiElements>(
            "Players/Player", new HorizontalCenteringLayouter(mapper.Get<LayoutGroup>("Players"), Constant.MaxPlayers));
        Audiences = mapper.Child<AudiencesPivotRightUiElements>("Audiences");
        Headline = mapper.Child<HeadlineUiElements>("Headline");
        (GameDescription, GameDescriptionRoot) = (mapper.Get<VelkText>("Desc/Text"), mapper.Get<UiGroup>("Desc"));
        OwnedStones = mapper.Child<OwnedStonesUiElements>("Owned Jewels");
        TrashLimit = mapper.Child<CountUiElements>("Trash Limit");
        NaviSelf = mapper.Child<NaviUiElements>("Navi/Self");
        NaviSelfArrow = mapper.Get("Navi/Self/Arrow");
        NaviOther = mapper.Child<NaviUiElements>("Navi/Other");
        CountSource = mapper.Child<CountUiElements>("./Count");
        StoneWarningText = mapper.Get<VelkText>("Warn/Text");
        StoneWarningBase = mapper.Get<RectTransform>("Warn/Base");
        StoneWarningRoot = mapper.Get<UiGroup>("Warn");
        ResultCounter = mapper.Child<ResultCounterUiElements>("Scores");
        ScoreDeltaSource = mapper.Child<ScoreDeltaUiElements>("Score Delta");
        PhaseTitle = mapper.Child<PhaseTitleUiElements>("Phase Title");
        RoundNavi = mapper.Child<RoundNaviUiElements>("Round Navi");
    }
}

/// <summary>The number of a new round.</summary>
public sealed class RoundNaviUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Title { get; } = mapper.Get<VelkText>("Title");
    public VelkText RoundCurrent { get; } = mapper.Get<VelkText>("Current");
}
