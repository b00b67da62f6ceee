namespace Game.Halvex;

/// <summary>Only the board changes it.</summary>
public sealed class Player(PlayerId id)
{
    public PlayerId Id => id;

    /// <summary>Kept or turned over, before the first turn of the round.</summary>
    public bool WasHandOrientationDecided { get; internal set; }

    /// <summary>From the left; nobody may change the order.</summary>
    public IReadOnlyList<Card> Hand => HandInternal;

    /// <summary>Once in a round a player may take a card and show in the same turn.</summary>
    public bool CanUseHalvexAndShow { get; internal set; }

    /// <summary>What each round has brought; may be below zero.</summary>
    public IReadOnlyList<int> RoundGains => RoundGainsInternal;

    /// <summary>Of all rounds.</summary>
    public int Score => RoundGains.Sum();

    public int LastRoundGainScore => RoundGains[^1];

    /// <summary>The sets that the player has beaten in this round.</summary>
    public IReadOnlyList<Card> ScoreCards => ScoreCardsInternal;

    /// <summary>One for each card that others have taken from this player's sets in this round.</summary>
    public int HalvexChips { get; internal set; }

    /// <summary>What this round has brought so far, without what the hand may cost in the end.</summary>
    public int RoundScore => HalvexChips + ScoreCards.Count;

    /// <summary>The card that the player has taken in this turn; none between turns.</summary>
    public HalvexCommandForRevert? LastHalvexCommand { get; internal set; }

    internal List<int> RoundGainsInternal { get; } = [];

    internal List<Card> HandInternal { get; } = [];

    internal List<Card> ScoreCardsInternal { get; } = [];

    internal void BeginRound(IEnumerable<Card> dealt)
    {
        HandInternal.Clear();
        HandInternal.AddRange(dealt);
        ScoreCardsInternal.Clear();
        (CanUseHalvexAndShow, HalvexChips, LastHalvexCommand, WasHandOrientationDecided) = (true, 0, null, false);
    }
}

/// <summary>What it takes to put a taken card back.</summary>
/// <param name="OriginalIndex">Its place in the set on the table.</param>
/// <param name="InsertIndex">Its place in the hand.</param>
public sealed record HalvexCommandForRevert(int OriginalIndex, Orientation OriginalOrientation, int InsertIndex);
