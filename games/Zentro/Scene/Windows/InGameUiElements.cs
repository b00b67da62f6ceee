namespace GameScene.Zentro;

/// <summary>What lies over the table for the whole game. All seats are in the order near, left, far, right.</summary>
public sealed class InGameUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Zentro In Game";

    public string Address => StaticAddress;

    public PlayerUiElements[] Players { get; private set; } = [];
    public PlayerCountUiElements[] PlayerCounts { get; private set; } = [];
    public AudiencesPivotRightUiElements Audiences { get; private set; } = null!;
    public TurnLineUiElements TurnLine { get; private set; } = null!;

    /// <summary>Of a card from the pile, over it.</summary>
    public DescriptionUiElements Cost { get; private set; } = null!;

    /// <summary>To be copied: why something can't be done.</summary>
    public DescriptionUiElements Reason { get; private set; } = null!;

    /// <summary>To be copied: why the chosen card can't be sold.</summary>
    public DescriptionUiElements Refusal { get; private set; } = null!;

    /// <summary>What everything is about: while cards are dealt, and while they are counted.</summary>
    public DescriptionUiElements Rule { get; private set; } = null!;

    public PaydayUiElements Payday { get; private set; } = null!;
    public LastMovesUiElements LastMoves { get; private set; } = null!;
    public NaviUiElements DrawNavi { get; private set; } = null!;
    public NaviUiElements HandNavi { get; private set; } = null!;
    public ActiveTextButtonUiElements MarketButton { get; private set; } = null!;
    public ActiveTextButtonUiElements EstablishedButton { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Players = [.. Enumerable.Range(1, 4).Select(number => mapper.Child<PlayerUiElements>($"Player {number}"))];
        PlayerCounts = [.. Enumerable.Range(1, 4).Select(number => mapper.Child<PlayerCountUiElements>($"Player {number} Count"))];
        Audiences = mapper.Child<AudiencesPivotRightUiElements>("Audiences");
        TurnLine = mapper.Child<TurnLineUiElements>("Turn Line");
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
}

/// <summary>How many cards of a company a player has.</summary>
public sealed class PlayerCountUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public RectTransform RectTransform => LayoutRect;

    public VelkText Text { get; } = mapper.Get<VelkText>("Text");

    public VelkImage Base { get; } = mapper.Get<VelkImage>("Base");
}
