/*
 * Binds the objects that InGameLayout builds to typed members, through which InGameWindow fills
 * and animates them. They are looked up by name or path while the instance is constructed, so a
 * name changed in the layout has to be changed here too.
 */
namespace GameScene.Oskary;

/// <summary>What lies over the table for the whole game.</summary>
public sealed class InGameUiElements(UiMapper mapper) : TableUiElements(mapper), IWindowUiElements
{
    public static string Address => "Oskary In Game";

    public SceneObject Looks { get; } = mapper.Get("Looks");
    /// <summary>
    /// Starts without seats of its own: SetPlayer creates one for each player, in the order of
    /// play.
    /// </summary>
    public UiLayout<PlayerUiElements> Players { get; } = mapper.Layout<PlayerUiElements>(
        "Players/Player", new VerticalLayouter(mapper.Get<LayoutGroup>("Players")));

    /// <summary>All tiles in play.</summary>
    public VelkText TilesDetail { get; } = mapper.Get<VelkText>("Tiles Detail");

    public SceneObject Alibi { get; } = mapper.Get("Alibi");
    public VelkText AlibiTitle { get; } = mapper.Get<VelkText>("Alibi/Title");
    public UiLayout<AlibiPersonUiElements> AlibiPersons { get; } = mapper.Layout<AlibiPersonUiElements>(
        "Alibi/Person", new HorizontalLayouter(InGameLayout.AlibiGap));

    /// <summary>Who is guilty.</summary>
    public RichBestFitDescriptionUiElements HeaderDescription { get; } = mapper.Child<RichBestFitDescriptionUiElements>("Desc");

    /// <summary>
    /// FollowCursor gives it the selector and the places of the suspects.
    /// </summary>
    public SelectionCursor SelectionCursor { get; } = mapper.Get<SelectionCursor>("Selection Cursor");
    public NaviUiElements Navi { get; } = mapper.Child<NaviUiElements>("Navi");
    public RoundNaviUiElements RoundNavi { get; } = mapper.Child<RoundNaviUiElements>("Round Navi");
    public PhaseTitleUiElements PhaseTitle { get; } = mapper.Child<PhaseTitleUiElements>("Phase Title");
    public DescriptionUiElements PhaseDescription { get; } = mapper.Child<DescriptionUiElements>("Phase Desc");
}

/// <summary>Opens a round.</summary>
public sealed class RoundNaviUiElements(UiMapper mapper) : ElementSet(mapper)
{
    /// <summary>
    /// Fill sets this once, while ShowRoundStart writes Round anew for each round.
    /// </summary>
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
    public VelkText Round { get; } = mapper.Get<VelkText>("Round");
}
