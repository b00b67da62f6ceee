namespace Game.Oskary;

/// <summary>A detective. Only the board changes it.</summary>
public sealed class Player
{
    private readonly List<Chip> detectiveChips;
    private readonly List<Chip> ineptChips = [];

    public Player(PlayerId id)
    {
        (Id, detectiveChips) = (id, [.. Constant.CreateChips(id)]);
        LastPlacedDetectiveChip = detectiveChips[^1];
    }

    public PlayerId Id { get; }

    /// <summary>Those not yet placed; the last one is next.</summary>
    public IReadOnlyList<Chip> DetectiveChips => detectiveChips;

    /// <summary>The pile taken in the latest result; empty from the next round on.</summary>
    public IReadOnlyList<Chip> LastTakenIneptChips { get; private set; } = [];

    public Chip LastPlacedDetectiveChip { get; private set; }

    /// <summary>All chips taken in this game; the fewest win.</summary>
    public IReadOnlyList<Chip> IneptChips => ineptChips;

    /// <summary>Two people whom this player knows to be innocent; none before the first round.</summary>
    public IReadOnlyList<PersonTile> Alibis { get; private set; } = [];

    /// <summary>The two suspects that this player looked at in this round; none before its turn.</summary>
    public IReadOnlyList<PersonTile> SeenSuspects { get; private set; } = [];

    /// <summary>The suspect that this player could not look at.</summary>
    public int UnseenIndex { get; private set; }

    public int LastDeclaredIndex { get; private set; }

    public int CorrectAnsweredCount { get; internal set; }

    internal Chip PopDetectiveChip(int declaredIndex)
    {
        if (detectiveChips.Count == 0)
            throw new InvalidOperationException("!_detectiveChips.Any()");
        (LastPlacedDetectiveChip, LastDeclaredIndex) = (detectiveChips[^1], declaredIndex);
        detectiveChips.RemoveAt(detectiveChips.Count - 1);
        return LastPlacedDetectiveChip;
    }

    internal void BeginRound(PersonTile first, PersonTile second) =>
        (Alibis, SeenSuspects, LastTakenIneptChips) = ([first, second], [], []);

    internal void SetSeenSuspects(int unseenIndex, PersonTile first, PersonTile second) =>
        (UnseenIndex, SeenSuspects) = (unseenIndex, [first, second]);

    internal void DetectionFailed(IReadOnlyList<Chip> chips)
    {
        LastTakenIneptChips = [.. chips];
        ineptChips.AddRange(chips);
    }
}
