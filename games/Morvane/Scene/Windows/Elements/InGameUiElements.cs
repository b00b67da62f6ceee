namespace GameScene.Morvane;

/// <summary>What lies over the table for the whole game.</summary>
public sealed class InGameUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "MRV In Game";

    public string Address => StaticAddress;

    public UiLayout<PlayerUiElements> Players { get; private set; } = null!;
    public AudiencesPivotRightUiElements Audiences { get; private set; } = null!;
    public AnswersUiElements Answers { get; private set; } = null!;
    public SceneObject ActivePlayer { get; private set; } = null!;
    public VelkText AirText { get; private set; } = null!;
    public RectTransform AirRoot { get; private set; } = null!;

    public SceneObject AirBalloon { get; private set; } = null!;
    public PlayerNameUiElements PlayerName { get; private set; } = null!;
    public PlayerChatUiElements PlayerChat { get; private set; } = null!;
    public DiceUiElements Dice { get; private set; } = null!;
    public TurnLineUiElements TurnLine { get; private set; } = null!;

    /// <summary>Why a round is over.</summary>
    public DescriptionUiElements RoundEnd { get; private set; } = null!;

    /// <summary>What becomes of each diver then.</summary>
    public DescriptionUiElements WhatHappened { get; private set; } = null!;

    /// <summary>What the seats leave free of the table.</summary>
    public RectTransform TableArea { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Players = mapper.Layout<PlayerUiElements>("Players/Player", new VerticalLayouter(mapper.Get<LayoutGroup>("Players")));
        Audiences = mapper.Child<AudiencesPivotRightUiElements>("Audiences");
        Answers = mapper.Child<AnswersUiElements>("Answers");
        ActivePlayer = mapper.Get("Active Player");
        AirText = mapper.Get<VelkText>("AIR/Balloon/Current");
        AirRoot = mapper.Get<RectTransform>("AIR");
        AirBalloon = mapper.Get("AIR/Balloon");
        PutBelowRoot(mapper.Get("Choice"));
        PlayerName = mapper.Child<PlayerNameUiElements>("Player Name");
        PlayerChat = mapper.Child<PlayerChatUiElements>("Player Chat");
        Dice = mapper.Child<DiceUiElements>("Dice");
        TurnLine = mapper.Child<TurnLineUiElements>("Turn Line");
        RoundEnd = mapper.Child<DescriptionUiElements>("Round End");
        WhatHappened = mapper.Child<DescriptionUiElements>("What Happened");
        TableArea = mapper.Get<RectTransform>("Table Area");

        PlayerName.Root.InsertParentObject("Player Name Root");
        PlayerChat.Root.InsertParentObject("Player Chat Root");
        foreach (var upper in new[] { "AIR", "Audiences", "Answers", "Players" })
            mapper.Get(upper).Transform.MoveToFront();
    }

    /// <summary>All choices of a player get one parent, so that they can be kept on the screen together.</summary>
    private static void PutBelowRoot(SceneObject choice)
    {
        var root = new SceneObject("Choice Root", choice.Parent, ui: true);
        root.Rect.SizeDelta = default;
        root.ResetTransform();
        choice.Transform.SetParent(root.Transform, keepPlace: false);
    }
}
