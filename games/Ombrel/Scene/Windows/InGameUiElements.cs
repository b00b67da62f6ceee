/*
 * Binds the scene objects of the in-game window to typed properties, found by path through the
 * mapper while the set is constructed. InGameWindow receives the finished set in LoadAsync and
 * from then on writes texts, switches roots and moves rects through it. The paths have to match
 * the names in the scene, so an object renamed there must be renamed here too.
 */
namespace GameScene.Ombrel;

/// <summary>What lies over the table for the whole game.</summary>
public sealed class InGameUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Ombrel In Game";

    /// <summary>
    /// One panel serves as the pattern; SetPlayer creates a copy for each player, centred in the
    /// group.
    /// </summary>
    public UiLayout<PlayerUiElements> Players { get; } = mapper.Layout<PlayerUiElements>(
        "Players/Player", new HorizontalCenteringLayouter(mapper.Get<LayoutGroup>("Players"), Constant.MaxPlayers));
    public AudiencesPivotRightUiElements Audiences { get; } = mapper.Child<AudiencesPivotRightUiElements>("Audiences");
    public HeadlineUiElements Headline { get; } = mapper.Child<HeadlineUiElements>("Headline");
    public VelkText GameDescription { get; } = mapper.Get<VelkText>("Desc/Text");
    public UiGroup GameDescriptionRoot { get; } = mapper.Get<UiGroup>("Desc");
    public OwnedStonesUiElements OwnedStones { get; } = mapper.Child<OwnedStonesUiElements>("Owned Jewels");

    /// <summary>How many stones of a colour end the round.</summary>
    public CountUiElements TrashLimit { get; } = mapper.Child<CountUiElements>("Trash Limit");

    public NaviUiElements NaviSelf { get; } = mapper.Child<NaviUiElements>("Navi/Self");

    /// <summary>Points from that balloon to the hand.</summary>
    public SceneObject NaviSelfArrow { get; } = mapper.Get("Navi/Self/Arrow");

    public NaviUiElements NaviOther { get; } = mapper.Child<NaviUiElements>("Navi/Other");
    public CountUiElements CountSource { get; } = mapper.Child<CountUiElements>("./Count");
    public VelkText StoneWarningText { get; } = mapper.Get<VelkText>("Warn/Text");
    /// <summary>
    /// Its height is set again from the rendered text plus 11.5 whenever the warning is shown.
    /// </summary>
    public RectTransform StoneWarningBase { get; } = mapper.Get<RectTransform>("Warn/Base");
    public UiGroup StoneWarningRoot { get; } = mapper.Get<UiGroup>("Warn");
    public ResultCounterUiElements ResultCounter { get; } = mapper.Child<ResultCounterUiElements>("Scores");
    /// <summary>
    /// A pattern only: LoadAsync hides it, and SetPlayer duplicates it for each player's score
    /// card.
    /// </summary>
    public ScoreDeltaUiElements ScoreDeltaSource { get; } = mapper.Child<ScoreDeltaUiElements>("Score Delta");
    public PhaseTitleUiElements PhaseTitle { get; } = mapper.Child<PhaseTitleUiElements>("Phase Title");
    public RoundNaviUiElements RoundNavi { get; } = mapper.Child<RoundNaviUiElements>("Round Navi");
}

/// <summary>The number of a new round.</summary>
public sealed class RoundNaviUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Title { get; } = mapper.Get<VelkText>("Title");
    public VelkText RoundCurrent { get; } = mapper.Get<VelkText>("Current");
}
