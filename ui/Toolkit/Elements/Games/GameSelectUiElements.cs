namespace Ui.UiElements;

/// <summary>The shelf of games: one of them in front, the others by their icons.</summary>
public sealed class GameSelectUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Game Select";

    public string Address => StaticAddress;

    public GameSelectButtonUiElements Prev { get; private set; } = null!;
    public GameSelectButtonUiElements Next { get; private set; } = null!;
    public KeymapButtonUiElements Info { get; private set; } = null!;
    public RectTransform GameIconsRoot { get; private set; } = null!;
    public UiLayout<GameIconUiElements> GameIcons { get; private set; } = null!;
    public GameTitleInfoUiElements GameTitleInfo { get; private set; } = null!;
    public RectTransform GameTitleInfoTopPosition { get; private set; } = null!;
    public RectTransform GameTitleInfoCenterPosition { get; private set; } = null!;
    public TableBadgeUiElements TableBadge { get; private set; } = null!;
    public NewGameBadgeUiElements NewBadge { get; private set; } = null!;
    public VelkText Designer { get; private set; } = null!;
    public GameListIconUiElements GameListIcon { get; private set; } = null!;
    public UiLayout<PlayerMedalUiElements> Medals { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Prev = mapper.Child<GameSelectButtonUiElements>("Prev Button");
        Next = mapper.Child<GameSelectButtonUiElements>("Next Button");
        Info = mapper.Child<KeymapButtonUiElements>("Info Button");
        GameIconsRoot = mapper.Get<RectTransform>("Game Icons");
        GameIcons = mapper.Layout<GameIconUiElements>(
            "Game Icons/Grid/Game Icon Button", new HorizontalCenteringLayouter(mapper.Get<LayoutGroup>("Game Icons/Grid"), 4));
        GameTitleInfo = mapper.Child<GameTitleInfoUiElements>("PTA");
        GameTitleInfoTopPosition = GameTitleInfo.LayoutRect.Duplicate();
        GameTitleInfoCenterPosition = mapper.Get<RectTransform>("PTA Center").Duplicate();
        TableBadge = mapper.Child<TableBadgeUiElements>("Table Badge");
        NewBadge = mapper.Child<NewGameBadgeUiElements>("Game Select UI/New Badge");
        Wrap(TableBadge.Root, "Table Badge Root");
        Wrap(NewBadge.Root, "New Badge Root");
        Designer = mapper.Get<VelkText>("Designer");
        GameListIcon = mapper.Child<GameListIconUiElements>("Game List Icon");
        Medals = mapper.Layout<PlayerMedalUiElements>("Medals/Item", new HorizontalCenteringLayouter(mapper.Get<LayoutGroup>("Medals"), 6));
        mapper.Get("New Mark").Active = false;
        mapper.Get("Info Close Button").Active = false;
    }

    /// <summary>Hides a badge, in a place of its own that can be moved and hidden apart.</summary>
    private static void Wrap(SceneObject badge, string name)
    {
        badge.Active = false;
        badge.InsertParentObject(name);
    }
}
