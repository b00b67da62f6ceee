namespace GameScene.Morvane;

/// <summary>What lies over the table for the whole game.</summary>
public sealed class InGameUiElements : TableUiElements, IWindowUiElements
{
    public InGameUiElements(UiMapper mapper)
        : base(mapper)
    {
        Players = mapper.Layout<PlayerUiElements>("Players/Player", new VerticalLayouter(mapper.Get<LayoutGroup>("Players")));
        Answers = mapper.Child<AnswersUiElements>("Answers");
        AirText = mapper.Get<VelkText>("AIR/Balloon/Current");
        AirRoot = mapper.Get<RectTransform>("AIR");
        AirBalloon = mapper.Get("AIR/Balloon");
        PutBelowRoot(mapper.Get("Choice"));
        PlayerName = mapper.Child<PlayerNameUiElements>("Player Name");
        PlayerChat = mapper.Child<PlayerChatUiElements>("Player Chat");
        Dice = mapper.Child<DiceUiElements>("Dice");
        RoundEnd = mapper.Child<DescriptionUiElements>("Round End");
        WhatHappened = mapper.Child<DescriptionUiElements>("What Happened");
        TableArea = mapper.Get<RectTransform>("Table Area");

        PlayerName.Root.InsertParentObject("Player Name Root");
        PlayerChat.Root.InsertParentObject("Player Chat Root");
        foreach (var upper in new[] { "AIR", "Audiences", "Answers", "Players" })
            mapper.Get(upper).Transform.MoveToFront();
    }

    public static string Address => "MRV In Game";

    public UiLayout<PlayerUiElements> Players { get; }
    public AnswersUiElements Answers { get; }
    public VelkText AirText { get; }
    public RectTransform AirRoot { get; }

    public SceneObject AirBalloon { get; }
    public PlayerNameUiElements PlayerName { get; }
    public PlayerChatUiElements PlayerChat { get; }
    public DiceUiElements Dice { get; }

    /// <summary>Why a round is over.</summary>
    public DescriptionUiElements RoundEnd { get; }

    /// <summary>What becomes of each diver then.</summary>
    public DescriptionUiElements WhatHappened { get; }

    /// <summary>What the seats leave free of the table.</summary>
    public RectTransform TableArea { get; }

    /// <summary>All choices of a player get one parent, so that they can be kept on the screen together.</summary>
    private static void PutBelowRoot(SceneObject choice)
    {
        var root = new SceneObject("Choice Root", choice.Parent, ui: true);
        root.Rect.SizeDelta = default;
        root.ResetTransform();
        choice.Transform.SetParent(root.Transform, keepPlace: false);
    }
}
