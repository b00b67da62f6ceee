namespace GameScene.Ferrow;

/// <summary>What lies over the table for the whole game.</summary>
public sealed class InGameUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Ferrow In Game";

    public string Address => StaticAddress;

    /// <summary>For one player at this device: the seats at both sides, with the others' tiles.</summary>
    public OnlineUiElements Online { get; private set; } = null!;

    /// <summary>For several, or for those who watch: everybody's tiles lie on the table.</summary>
    public OfflineUiElements Offline { get; private set; } = null!;

    public UiLayout<CursorUiElements> Cursors { get; private set; } = null!;
    public AudiencesPivotRightUiElements Audiences { get; private set; } = null!;
    public SoloUiElements TimeAttack { get; private set; } = null!;
    public SceneObject Star { get; private set; } = null!;
    public SceneObject Flash { get; private set; } = null!;
    public PhaseDescUiElements PhaseDesc { get; private set; } = null!;
    public PhaseDescUiElements ScoreDesc { get; private set; } = null!;
    public VelkText Ready { get; private set; } = null!;
    public VelkText Go { get; private set; } = null!;
    public VelkText Countdown { get; private set; } = null!;

    /// <summary>How many seconds are left for all who aren't done.</summary>
    public SceneObject CountdownStartNotify { get; private set; } = null!;

    public VelkText CountdownStartText { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        (Online, Offline) = (mapper.Child<OnlineUiElements>("./Online"), mapper.Child<OfflineUiElements>("./Offline"));
        Cursors = mapper.Layout<CursorUiElements>("./Cursor");
        Audiences = mapper.Child<AudiencesPivotRightUiElements>("Audiences");
        TimeAttack = mapper.Child<SoloUiElements>("./Solo");
        (Star, Flash) = (mapper.Get("Particle Star"), mapper.Get("Finish Fx"));
        (PhaseDesc, ScoreDesc) = (mapper.Child<PhaseDescUiElements>("Phase Desc"), mapper.Child<PhaseDescUiElements>("Score Desc"));
        (Ready, Go) = (mapper.Get<VelkText>("Ready"), mapper.Get<VelkText>("Go"));
        Countdown = mapper.Get<VelkText>("Remaining Time");
        CountdownStartNotify = mapper.Get("Least 10sec");
        CountdownStartText = mapper.Get<VelkText>("Least 10sec/Text");
        Ready.SetActive(false);
        Go.SetActive(false);
        Countdown.SetActive(false);
        TimeAttack.Root.Active = CountdownStartNotify.Active = Online.Root.Active = Offline.Root.Active = false;
    }
}

public sealed class OnlineUiElements : ElementSet
{
    /// <summary>The pattern, and all that belongs to the own square on the table, each in the place that the window has for it.</summary>
    public RectTransform PatternArea { get; private set; } = null!;

    /// <inheritdoc cref="PatternArea"/>
    public RectTransform OwnArea { get; private set; } = null!;

    public HeaderUiElements Header { get; private set; } = null!;

    /// <summary>Whether this device's player was right.</summary>
    public CheckUiElements Check { get; private set; } = null!;

    public VelkText CheckCorrectText { get; private set; } = null!;
    public VelkText CheckWrongText { get; private set; } = null!;
    public VelkText CheckTimeUpText { get; private set; } = null!;
    public UiLayout<PlayerUiElements> PlayersLeft { get; private set; } = null!;
    public UiLayout<PlayerUiElements> PlayersRight { get; private set; } = null!;
    public TextButtonUiElements FinishSide { get; private set; } = null!;
    public TextButtonUiElements FinishBottom { get; private set; } = null!;
    public KeymapUiElements FinishKey { get; private set; } = null!;
    public FinishTimerUiElements FinishTimer { get; private set; } = null!;

    /// <summary>What the keys do, for those who use them.</summary>
    public SceneObject ControllerDescription { get; private set; } = null!;

    /// <summary>The same for fingers and the mouse.</summary>
    public SceneObject TouchDescription { get; private set; } = null!;

    public VelkText TouchFlip { get; private set; } = null!;
    public VelkText TouchSwap { get; private set; } = null!;
    public KeyHintUiElements Flip { get; private set; } = null!;
    public KeyHintUiElements Swap { get; private set; } = null!;
    public KeyHintUiElements ChangeControlType { get; private set; } = null!;
    public ControlTypeUiElements ControlType { get; private set; } = null!;
    public UiLayout<TouchFlipUiElements> FlipButtons { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        (PatternArea, OwnArea) = (mapper.Get("./Pattern Area").Rect, mapper.Get("./Own Area").Rect);
        Header = mapper.Child<HeaderUiElements>("./Pattern Area/Header");
        Check = mapper.Child<CheckUiElements>("./Own Area/Check");
        CheckCorrectText = mapper.Get<VelkText>("./Own Area/Check/OK/Text");
        CheckWrongText = mapper.Get<VelkText>("./Own Area/Check/NG/Text");
        CheckTimeUpText = mapper.Get<VelkText>("./Own Area/Check/Late/Text");
        Check.Root.Active = false;
        PlayersLeft = Column("Players Left");
        PlayersRight = Column("Players Right");
        FinishSide = mapper.Child<TextButtonUiElements>("Finish Side Button");
        FinishBottom = mapper.Child<TextButtonUiElements>("Finish Bottom Button");
        FinishKey = mapper.Child<KeymapUiElements>("Finish Bottom Button/Keymap");
        FinishTimer = mapper.Child<FinishTimerUiElements>("./Own Area/Finish Timer");
        ControllerDescription = mapper.Get("Controller Desc");
        TouchDescription = mapper.Get("Touch Desc");
        (TouchFlip, TouchSwap) = (mapper.Get<VelkText>("Touch Desc/Flip"), mapper.Get<VelkText>("Touch Desc/Swap"));
        Flip = mapper.Child<KeyHintUiElements>("Controller Desc/Flip");
        Swap = mapper.Child<KeyHintUiElements>("Controller Desc/Swap");
        ChangeControlType = mapper.Child<KeyHintUiElements>("Controller Desc/Change");
        ControlType = mapper.Child<ControlTypeUiElements>("Controller Desc/Change");
        FlipButtons = mapper.Layout<TouchFlipUiElements>("Touch Flip");
        FinishSide.Root.Active = FinishBottom.Root.Active = ControllerDescription.Active = false;

        UiLayout<PlayerUiElements> Column(string name) =>
            mapper.Layout<PlayerUiElements>($"{name}/Player", new VerticalLayouter(mapper.Get<LayoutGroup>(name)));
    }
}

public sealed class TouchFlipUiElements : ElementSet;

public sealed class OfflineUiElements : ElementSet
{
    public HeaderUiElements Header { get; private set; } = null!;
    public VelkText Goal { get; private set; } = null!;

    /// <summary>The pattern once more, for those whose squares lie below.</summary>
    public TilesUiElements Footer { get; private set; } = null!;

    public UiLayout<PlayerUiElements> Players { get; private set; } = null!;
    public UiLayout<SquareUiElements> Squares { get; private set; } = null!;
    public KeyHintUiElements[] Hints { get; private set; } = [];

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Header = mapper.Child<HeaderUiElements>("./Header");
        Goal = mapper.Get<VelkText>("./Header/Goal");
        Footer = mapper.Child<TilesUiElements>("./Footer/Tiles");
        Players = mapper.Layout<PlayerUiElements>("./Player");
        Squares = mapper.Layout<SquareUiElements>("./Square");
        Hints = [.. new[] { "Flip", "Swap", "Finish", "Change" }.Select(hint => mapper.Child<KeyHintUiElements>($"./{hint}"))];
    }
}

/// <summary>The pattern of the round, and the time.</summary>
public sealed class HeaderUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public TilesUiElements Tiles { get; } = mapper.Child<TilesUiElements>("Tiles");
    public RaceTimeUiElements Time { get; } = mapper.Child<RaceTimeUiElements>("./Time");
}
