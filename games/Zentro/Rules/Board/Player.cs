namespace Game.Zentro;

/// <summary>An investor. Only the board changes it.</summary>
public sealed class Player(PlayerId id)
{
    private readonly List<int> roundPoint = [];
    private readonly List<Card> hands = [];
    private readonly List<Card> established = [];
    private readonly HashSet<Company> antiMonopolyChips = [];

    public PlayerId Id { get; } = id;

    /// <summary>What each finished round gave.</summary>
    public IReadOnlyList<int> RoundPoint => roundPoint;

    /// <summary>As they were received.</summary>
    public IReadOnlyList<Card> Hands => hands;

    /// <summary>Face up before the player, as they were laid; at the end of a round the hand joins them.</summary>
    public IReadOnlyList<Card> Established => established;

    /// <summary>The companies whose chip the player holds: no fee for their market cards, but no taking them either.</summary>
    public IReadOnlySet<Company> AntiMonopolyChips => antiMonopolyChips;

    /// <summary>Coins; debts from the scoring count below zero.</summary>
    public int CapitalChip { get; internal set; }

    /// <summary>Coins from the scoring, with their more valuable side up.</summary>
    public int FlippedCapitalChip { get; internal set; }

    /// <summary>What ranks the players of a round.</summary>
    public int CalcScore() => CapitalChip + Constant.FlippedCapitalChipValue * FlippedCapitalChip;

    /// <summary>What drawing from the pile costs.</summary>
    public int CalcMarketTaxFromPile(IReadOnlyList<MarketCard> market) => market.Count(Taxes);

    public int CountEstablished(Company company) => established.Count(card => card.Company == company);

    /// <summary>Whether the player pays a coin on this card for drawing from the pile.</summary>
    internal bool Taxes(MarketCard entry) => !antiMonopolyChips.Contains(entry.Card.Company);

    internal void BeginRound(IEnumerable<Card> dealt)
    {
        hands.Clear();
        established.Clear();
        antiMonopolyChips.Clear();
        hands.AddRange(dealt);
        (CapitalChip, FlippedCapitalChip) = (Constant.InitialCapitalChip, 0);
    }

    internal void Receive(Card card) => hands.Add(card);

    /// <summary>Takes a card out of the hand.</summary>
    internal Card Play(CardId id)
    {
        var card = hands.Single(card => card.Id == id);
        hands.Remove(card);
        return card;
    }

    internal void Establish(Card card) => established.Add(card);

    internal void EstablishHands()
    {
        established.AddRange(hands);
        hands.Clear();
    }

    internal void GiveChip(Company company) => antiMonopolyChips.Add(company);

    internal void TakeChip(Company company) => antiMonopolyChips.Remove(company);

    internal void EndRound(int points) => roundPoint.Add(points);
}
