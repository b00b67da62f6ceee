namespace GameScene.Halvex;

/// <summary>What lies over the ring for the whole game.</summary>
public sealed class InGameUiElements(UiMapper mapper) : TableUiElements(mapper), IWindowUiElements
{
    public static string Address => "Halvex In Game";

    /// <summary>By their places around the ring.</summary>
    public PlayerUiElements[] Players { get; } =
        [.. Enumerable.Range(0, SeatPlaces.All.Count).Select(place => mapper.Child<PlayerUiElements>($"Player {place}"))];

    public ActiveSetOwnerUiElements ActiveSetOwner { get; } = mapper.Child<ActiveSetOwnerUiElements>("Active Set Owner");

    public DescriptionUiElements Warning { get; } = mapper.Child<DescriptionUiElements>("Warn");

    public SelectionCursorUiElements SelectionCursor { get; } = mapper.Child<SelectionCursorUiElements>("Selection Cursor");

    public AnswersUiElements Answers { get; } = mapper.Child<AnswersUiElements>("Answers");

    public StepsUiElements Steps { get; } = mapper.Child<StepsUiElements>("Steps");

    public PhaseTitleUiElements PhaseTitle { get; } = mapper.Child<PhaseTitleUiElements>("Phase Title");

    public KeymapButtonUiElements Help { get; } = mapper.Child<KeymapButtonUiElements>("Help");
}

/// <summary>A seat with what its player has in this round.</summary>
public sealed class PlayerUiElements : SeatUiElements
{
    public PlayerUiElements(UiMapper mapper)
        : base(mapper)
    {
        TotalText = mapper.Get<VelkText>("Round Score/Text");
        (Cards, CardsText) = (mapper.Get("Cards"), mapper.Get<VelkText>("Cards/Text"));
        CardSign = mapper.Get<Panel>("Cards/Card");
        HalvexAndShowChip = mapper.Get<Panel>("Halvex And Show Chip");
        StartPlayer = mapper.Get("Start Player Marker");
        Mark = mapper.Child<NaviUiElements>("Mark");
        Mark.SetupNaviComponent(enableAnimation: false);
        Options = mapper.Get("./Options");
        Gain = mapper.Get<VelkText>("Gain");
        (Forward, ForwardScale) = (new(LayoutRect.AnchorMin.X == 0 ? 6 : -6, 0), 1.05f);
    }

    /// <summary>Of all rounds.</summary>
    public VelkText TotalText { get; }

    public SceneObject Cards { get; }

    public VelkText CardsText { get; }

    /// <summary>In the colour of the cards' backs.</summary>
    public Panel CardSign { get; }

    /// <summary>Grey once it has been used.</summary>
    public Panel HalvexAndShowChip { get; }

    /// <summary>Who begins this round.</summary>
    public SceneObject StartPlayer { get; }

    /// <summary>What the player is choosing, or has done last.</summary>
    public NaviUiElements Mark { get; }

    /// <summary>What the player could do, each with its sign.</summary>
    public SceneObject Options { get; }

    /// <summary>What the cards in hand cost at the end of a round.</summary>
    public VelkText Gain { get; }
}

/// <summary>Whose set stands on the pedestal.</summary>
public sealed class ActiveSetOwnerUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public RectTransform RectTransform => LayoutRect;

    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("Avatar");

    public VelkText Name { get; } = mapper.Get<VelkText>("Owner");

    /// <summary>Of this round.</summary>
    public VelkText Points { get; } = mapper.Get<VelkText>("Points");
}

/// <summary>Tells whoever plays with keys that a card can go to both sides.</summary>
public sealed class SelectionCursorUiElements(UiMapper mapper) : ElementSet(mapper)
{
    private const float Beside = 46;

    /// <summary>Between the numbers of the neighbours, which lie lower.</summary>
    private const float Below = 9;

    private readonly (RectTransform Arrow, int Side)[] arrows = [(mapper.Get("Left").Rect, -1), (mapper.Get("Right").Rect, 1)];

    /// <summary>Stays at the card until it is disposed, and is seen for as long as keys are used.</summary>
    public IDisposable Show(SceneObject card)
    {
        LayoutRect.Follow3dObject(card, new(0, -Below));
        var over = CancellationTokenSource.CreateLinkedTokenSource(Root.Lifetime);
        Tween.Swing(0.8f, rest: 0, Ease.OutSine, Swing, over.Token).Detach();
        var following = InputManager.Mode.Subscribe(mode => Root.Active = mode == InputMode.Gamepad);
        return Disposable.Create(() =>
        {
            following.Dispose();
            over.Cancel();
            over.Dispose();
            if (!Root.IsDestroyed)
                Root.Active = false;
        });
    }

    private void Swing(float way)
    {
        foreach (var (arrow, side) in arrows)
            arrow.AnchoredPosition = new(side * (Beside + 4 * way), 0);
    }
}

/// <summary>What is asked while cards are tried out, and the buttons for it.</summary>
public sealed class StepsUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Question { get; } = mapper.Get<VelkText>("Question");

    public KeymapTextButtonUiElements Turn { get; } = mapper.Child<KeymapTextButtonUiElements>("Turn Button");

    public KeymapTextButtonUiElements Ok { get; } = mapper.Child<KeymapTextButtonUiElements>("OK Button");

    public VelkText OkHint { get; } = mapper.Get<VelkText>("OK Button/Hint");

    public Panel OkBase { get; } = mapper.Get<Panel>("OK Button/Base");

    public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");
}
