namespace Game.Ombrel;

/// <summary>A bidder. Only the board changes it.</summary>
public sealed class Player(PlayerId id)
{
    private readonly List<Stone> stones = [];
    private readonly StoneColorDictionary<int> stocked = new();
    private readonly StoneColorDictionary<int> revealed = new();

    public PlayerId Id { get; } = id;

    /// <summary>Never below 0.</summary>
    public int Point { get; private set; }

    public int RoundAuctionWins { get; private set; }

    /// <summary>In the current auction.</summary>
    public bool HasBid { get; private set; }

    /// <summary>The hand; what is bid stays in it until it has won.</summary>
    public IReadOnlyList<Stone> Stones => stones;

    /// <summary>The latest bid, in the order in which it was chosen.</summary>
    public IReadOnlyList<Stone> Holdings { get; private set; } = [];

    /// <summary>How many of each colour are in the hand.</summary>
    public IReadOnlyDictionary<StoneColor, int> Stocked => stocked;

    /// <summary>How many of them the others have seen.</summary>
    public IReadOnlyDictionary<StoneColor, int> Revealed => revealed;

    internal void SetUpRound(IEnumerable<Stone> dealt)
    {
        stones.Clear();
        stones.AddRange(dealt);
        foreach (var color in Constant.Colors)
            (stocked[color], revealed[color]) = (stones.Count(stone => stone.Color == color), 0);
        RoundAuctionWins = 0;
        SetUpAuction();
    }

    internal void SetUpAuction() => (HasBid, Holdings) = (false, []);

    internal void Bid(IReadOnlyList<Stone> bid) => (HasBid, Holdings) = (true, bid);

    internal void RevealStones()
    {
        foreach (var (color, count) in Holdings.CountBy(stone => stone.Color))
            revealed[color] = Math.Max(revealed[color], count);
    }

    /// <summary>Pays the bid and takes the prize, which everybody has seen.</summary>
    internal void WinAuction(IReadOnlyList<Stone> prize, int points)
    {
        stones.RemoveAll(Holdings.Contains);
        stones.AddRange(prize);
        RoundAuctionWins++;
        Point += points;
        foreach (var (color, count) in Holdings.CountBy(stone => stone.Color))
            (revealed[color], stocked[color]) = (Math.Max(revealed[color] - count, 0), stocked[color] - count);
        foreach (var (color, count) in prize.CountBy(stone => stone.Color))
            (revealed[color], stocked[color]) = (revealed[color] + count, stocked[color] + count);
    }

    internal void GainPoint(int points) => Point = Math.Max(0, Point + points);
}
