/*
 * Maps the nodes built by GameSelectLayout and prepares them for the window that moves and fills
 * them. All of it happens in the constructor, whose order matters: the badges are looked up first
 * and only then wrapped in new parents, which changes their paths.
 */
namespace Ui.UiElements;

/// <summary>The shelf of games: one of them in front, the others by their icons.</summary>
public sealed class GameSelectUiElements : ElementSet, IWindowUiElements
{
    public GameSelectUiElements(UiMapper mapper)
        : base(mapper)
    {
        Prev = mapper.Child<GameSelectButtonUiElements>("Prev Button");
        Next = mapper.Child<GameSelectButtonUiElements>("Next Button");
        Info = mapper.Child<KeymapButtonUiElements>("Info Button");
        GameIconsRoot = mapper.Get<RectTransform>("Game Icons");
        // The single icon in the layout is the pattern for the row, and the layouter works on the
        // layout group of the grid around it.
        GameIcons = mapper.Layout<GameIconUiElements>(
            "Game Icons/Grid/Game Icon Button", new HorizontalCenteringLayouter(mapper.Get<LayoutGroup>("Game Icons/Grid"), 4));
        GameTitleInfo = mapper.Child<GameTitleInfoUiElements>("PTA");
        // Both places are taken while the facts still stand as laid out: the top one from the
        // facts themselves, the center one from the empty marker. GameSelectLayout gives both the
        // same offset and size.
        GameTitleInfoTopPosition = GameTitleInfo.LayoutRect.Duplicate();
        GameTitleInfoCenterPosition = mapper.Get<RectTransform>("PTA Center").Duplicate();
        TableBadge = mapper.Child<TableBadgeUiElements>("Table Badge");
        // The parent is named because every game icon has a "New Badge" too.
        NewBadge = mapper.Child<NewGameBadgeUiElements>("Game Select UI/New Badge");
        Wrap(TableBadge.Root, "Table Badge Root");
        Wrap(NewBadge.Root, "New Badge Root");
        Designer = mapper.Get<VelkText>("Designer");
        GameListIcon = mapper.Child<GameListIconUiElements>("Game List Icon");
        Medals = mapper.Layout<PlayerMedalUiElements>("Medals/Item", new HorizontalCenteringLayouter(mapper.Get<LayoutGroup>("Medals"), 6));
    }

    public static string Address => "Game Select";

    public GameSelectButtonUiElements Prev { get; }
    public GameSelectButtonUiElements Next { get; }
    public KeymapButtonUiElements Info { get; }
    public RectTransform GameIconsRoot { get; }
    public UiLayout<GameIconUiElements> GameIcons { get; }
    public GameTitleInfoUiElements GameTitleInfo { get; }
    public RectTransform GameTitleInfoTopPosition { get; }
    public RectTransform GameTitleInfoCenterPosition { get; }
    public TableBadgeUiElements TableBadge { get; }
    public NewGameBadgeUiElements NewBadge { get; }
    public VelkText Designer { get; }
    public GameListIconUiElements GameListIcon { get; }
    public UiLayout<PlayerMedalUiElements> Medals { get; }

    /// <summary>Hides a badge, in a place of its own that can be moved and hidden apart.</summary>
    private static void Wrap(SceneObject badge, string name)
    {
        // Only the badge is switched off, not its new parent; it is seen once both are active.
        badge.Active = false;
        badge.InsertParentObject(name);
    }
}
