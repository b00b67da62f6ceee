namespace GameScene.Zentro;

/// <summary>What lies over the table for the whole game. All seats are in the order near, left, far, right.</summary>
public sealed class InGameUiElements : TableUiElements, IWindowUiElements
{
    public InGameUiElements(UiMapper mapper)
        : base(mapper)
    {
        Players = [.. Enumerable.Range(1, 4).Select(number => mapper.Child<PlayerUiElements>($"Player {number}"))];
        PlayerCounts = [.. Enumerable.Range(1, 4).Select(number => mapper.Child<PlayerCountUiElements>($"Player {number} Count"))];
        Beyond = mapper.Get<UiGroup>("Beyond");
        Cost = mapper.Child<DescriptionUiElements>("Cost");
        Reason = mapper.Child<DescriptionUiElements>("Reason");
        Refusal = mapper.Child<DescriptionUiElements>("Refusal");
        Rule = mapper.Child<DescriptionUiElements>("Rule");
        Payday = mapper.Child<PaydayUiElements>("Payday");
        LastMoves = mapper.Child<LastMovesUiElements>("Last Moves");
        DrawNavi = mapper.Child<NaviUiElements>("Draw Navi");
        HandNavi = mapper.Child<NaviUiElements>("Hand Navi");
        MarketButton = mapper.Child<ActiveTextButtonUiElements>("Market Button");
        EstablishedButton = mapper.Child<ActiveTextButtonUiElements>("Established Button");
        foreach (var (side, player) in Players.Index())
            player.Face(side);
    }

    public static string Address => "Zentro In Game";

    public PlayerUiElements[] Players { get; }
    public PlayerCountUiElements[] PlayerCounts { get; }

    /// <summary>All players but the near one.</summary>
    public UiGroup Beyond { get; }

    /// <summary>Of a card from the pile, over it.</summary>
    public DescriptionUiElements Cost { get; }

    /// <summary>To be copied: why something can't be done.</summary>
    public DescriptionUiElements Reason { get; }

    /// <summary>To be copied: why the chosen card can't be sold.</summary>
    public DescriptionUiElements Refusal { get; }

    /// <summary>What everything is about: while cards are dealt, and while they are counted.</summary>
    public DescriptionUiElements Rule { get; }

    public PaydayUiElements Payday { get; }
    public LastMovesUiElements LastMoves { get; }
    public NaviUiElements DrawNavi { get; }
    public NaviUiElements HandNavi { get; }
    public ActiveTextButtonUiElements MarketButton { get; }
    public ActiveTextButtonUiElements EstablishedButton { get; }
}

/// <summary>How many cards of a company a player has.</summary>
public sealed class PlayerCountUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public RectTransform RectTransform => LayoutRect;

    public VelkText Text { get; } = mapper.Get<VelkText>("Text");

    public VelkImage Base { get; } = mapper.Get<VelkImage>("Base");
}
