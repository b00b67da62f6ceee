namespace GameScene.Ferrow;

/// <summary>What lies over the table for the whole game.</summary>
public sealed class InGameUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Ferrow In Game";

    /// <summary>For one player at this device: the seats at both sides, with the others' tiles.</summary>
    public OnlineUiElements Online { get; } = mapper.Child<OnlineUiElements>("./Online").Hidden();

    /// <summary>For several, or for those who watch: everybody's tiles lie on the table.</summary>
    public OfflineUiElements Offline { get; } = mapper.Child<OfflineUiElements>("./Offline").Hidden();

    public UiLayout<CursorUiElements> Cursors { get; } = mapper.Layout<CursorUiElements>("./Cursor");
    public AudiencesPivotRightUiElements Audiences { get; } = mapper.Child<AudiencesPivotRightUiElements>("Audiences");
    public SoloUiElements TimeAttack { get; } = mapper.Child<SoloUiElements>("./Solo").Hidden();
    public SceneObject Star { get; } = mapper.Get("Particle Star");
    public SceneObject Flash { get; } = mapper.Get("Finish Fx");
    public PhaseDescUiElements PhaseDesc { get; } = mapper.Child<PhaseDescUiElements>("Phase Desc");
    public PhaseDescUiElements ScoreDesc { get; } = mapper.Child<PhaseDescUiElements>("Score Desc");
    public VelkText Ready { get; } = mapper.Get<VelkText>("Ready").Hidden();
    public VelkText Go { get; } = mapper.Get<VelkText>("Go").Hidden();
    public VelkText Countdown { get; } = mapper.Get<VelkText>("Remaining Time").Hidden();

    /// <summary>How many seconds are left for all who aren't done.</summary>
    public SceneObject CountdownStartNotify { get; } = mapper.Get("Least 10sec").Hidden();

    public VelkText CountdownStartText { get; } = mapper.Get<VelkText>("Least 10sec/Text");
}

public sealed class OnlineUiElements(UiMapper mapper) : ElementSet(mapper)
{
    /// <summary>The pattern, and all that belongs to the own square on the table, each in the place that the window has for it.</summary>
    public RectTransform PatternArea { get; } = mapper.Get("./Pattern Area").Rect;

    /// <inheritdoc cref="PatternArea"/>
    public RectTransform OwnArea { get; } = mapper.Get("./Own Area").Rect;

    public HeaderUiElements Header { get; } = mapper.Child<HeaderUiElements>("./Pattern Area/Header");

    /// <summary>Whether this device's player was right.</summary>
    public CheckUiElements Check { get; } = mapper.Child<CheckUiElements>("./Own Area/Check").Hidden();

    public VelkText CheckCorrectText { get; } = mapper.Get<VelkText>("./Own Area/Check/OK/Text");
    public VelkText CheckWrongText { get; } = mapper.Get<VelkText>("./Own Area/Check/NG/Text");
    public VelkText CheckTimeUpText { get; } = mapper.Get<VelkText>("./Own Area/Check/Late/Text");
    public UiLayout<PlayerUiElements> PlayersLeft { get; } = mapper.Layout<PlayerUiElements>(
        "Players Left/Player", new VerticalLayouter(mapper.Get<LayoutGroup>("Players Left")));
    public UiLayout<PlayerUiElements> PlayersRight { get; } = mapper.Layout<PlayerUiElements>(
        "Players Right/Player", new VerticalLayouter(mapper.Get<LayoutGroup>("Players Right")));
    public TextButtonUiElements FinishSide { get; } = mapper.Child<TextButtonUiElements>("Finish Side Button").Hidden();
    public TextButtonUiElements FinishBottom { get; } = mapper.Child<TextButtonUiElements>("Finish Bottom Button").Hidden();
    public KeymapUiElements FinishKey { get; } = mapper.Child<KeymapUiElements>("Finish Bottom Button/Keymap");
    public FinishTimerUiElements FinishTimer { get; } = mapper.Child<FinishTimerUiElements>("./Own Area/Finish Timer");

    /// <summary>What the keys do, for those who use them.</summary>
    public SceneObject ControllerDescription { get; } = mapper.Get("Controller Desc").Hidden();

    /// <summary>The same for fingers and the mouse.</summary>
    public SceneObject TouchDescription { get; } = mapper.Get("Touch Desc");

    public VelkText TouchFlip { get; } = mapper.Get<VelkText>("Touch Desc/Flip");
    public VelkText TouchSwap { get; } = mapper.Get<VelkText>("Touch Desc/Swap");
    public KeyHintUiElements Flip { get; } = mapper.Child<KeyHintUiElements>("Controller Desc/Flip");
    public KeyHintUiElements Swap { get; } = mapper.Child<KeyHintUiElements>("Controller Desc/Swap");
    public KeyHintUiElements ChangeControlType { get; } = mapper.Child<KeyHintUiElements>("Controller Desc/Change");
    public ControlTypeUiElements ControlType { get; } = mapper.Child<ControlTypeUiElements>("Controller Desc/Change");
    public UiLayout<TouchFlipUiElements> FlipButtons { get; } = mapper.Layout<TouchFlipUiElements>("Touch Flip");
}

public sealed class TouchFlipUiElements(UiMapper mapper) : ElementSet(mapper);

public sealed class OfflineUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public HeaderUiElements Header { get; } = mapper.Child<HeaderUiElements>("./Header");
    public VelkText Goal { get; } = mapper.Get<VelkText>("./Header/Goal");

    /// <summary>The pattern once more, for those whose squares lie below.</summary>
    public TilesUiElements Footer { get; } = mapper.Child<TilesUiElements>("./Footer/Tiles");

    public UiLayout<PlayerUiElements> Players { get; } = mapper.Layout<PlayerUiElements>("./Player");
    public UiLayout<SquareUiElements> Squares { get; } = mapper.Layout<SquareUiElements>("./Square");
    public KeyHintUiElements[] Hints { get; } =
        [.. new[] { "Flip", "Swap", "Finish", "Change" }.Select(hint => mapper.Child<KeyHintUiElements>($"./{hint}"))];
}

/// <summary>The pattern of the round, and the time.</summary>
public sealed class HeaderUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public TilesUiElements Tiles { get; } = mapper.Child<TilesUiElements>("Tiles");
    public RaceTimeUiElements Time { get; } = mapper.Child<RaceTimeUiElements>("./Time");
}
