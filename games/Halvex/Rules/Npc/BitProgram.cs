namespace GameScene.Halvex;

/// <summary>
/// Plans how a whole hand is best played: into which sets it falls, which of them are played first, and which values they still need. It
/// reads the board once, so it can be used while the game goes on.
/// </summary>
public sealed class BitProgram
{
    private readonly uint halvexAbleMask;

    /// <param name="hand">The values of the player's cards, as they are or as they would be turned over.</param>
    public BitProgram(Board board, IReadOnlyList<int> hand, PlayerId id)
    {
        (Hand, IsInPlay, Turn, Players) = (hand, board.Phase == Phase.Play, board.Turn, board.Players.Count);
        (ActiveSet, CanUseHalvexAndShow) = (board.ActiveSetSegment.Set, board.PlayerOf(id).CanUseHalvexAndShow);
        var place = board.PlayerOrder.Index().First(player => player.Item.Id == id).Index;
        MustShow = IsInPlay && board.PlayerOrder[(place + 1) % Players] == board.ActiveSetOwner;
        HalvexAbleCards = IsInPlay && ActiveSet.IsValid
            ? [.. board.SelectableCardsInActiveSet.SelectMany((card, end) => new[] { card.Orientation, card.ReversedOrientation }.Select(
                orientation => new HalvexAbleCard(Card.ValueOf(card.Id, orientation), end * (ActiveSet.Length - 1), orientation)))]
            : [];
        foreach (var card in HalvexAbleCards)
            halvexAbleMask |= 1u << card.Number;
    }

    public IReadOnlyList<int> Hand { get; }

    public bool IsInPlay { get; }

    /// <summary>The next player owns the set on the table: without a show the round ends.</summary>
    public bool MustShow { get; }

    /// <summary>The ends of the set on the table, each in both orientations.</summary>
    public IReadOnlyList<HalvexAbleCard> HalvexAbleCards { get; }

    public Set ActiveSet { get; }

    public int Turn { get; }

    public int Players { get; }

    public bool CanUseHalvexAndShow { get; }

    /// <summary>The best way to play each part of the hand, by its first and its last card.</summary>
    /// <param name="segments">Each can be used once.</param>
    public OperationScore[,] GetTable(IReadOnlyList<SparseSegment> segments)
    {
        var count = Hand.Count;
        var table = new OperationScore[count, count];
        for (var end = 0; end < count; end++)
        {
            table[end, end] = new OperationScore(null, 0, ShowScore(Set.Single(Hand[end]), isComplete: true));
            for (var begin = end - 1; begin >= 0; begin--)
            {
                var single = table[begin, end - 1];
                table[begin, end] = single with { ShowScore = single.ShowScore + table[end, end].ShowScore + 1 };
            }
        }
        foreach (var segment in segments)
        {
            var (places, own) = (segment.Places(), Score(segment));
            foreach (var (left, right) in places.Zip(places.Skip(1)).Where(pair => pair.Second > pair.First + 1))
                own = own.Plus(table[left + 1, right - 1], depth: 1);
            for (var begin = places[0]; begin >= 0; begin--)
            {
                var withLeft = begin < places[0] ? own.Plus(table[begin, places[0] - 1]) : own;
                for (var end = places[^1]; end < count; end++)
                {
                    var whole = end > places[^1] ? withLeft.Plus(table[places[^1] + 1, end]) : withLeft;
                    if (whole.Value <= table[begin, end].Value)
                        table[begin, end] = whole;
                }
            }
        }
        return table;
    }

    /// <summary>The sets of the best plan. What lies between the cards of a set is deeper, and is played before it.</summary>
    public List<ProgramNode> GetProgram(OperationScore[,] table)
    {
        List<ProgramNode> nodes = [];
        var open = new Stack<(int Begin, int End, ProgramNode? Parent)>([(0, Hand.Count - 1, null)]);
        while (open.TryPop(out var part))
        {
            var (begin, end, parent) = part;
            var score = table[begin, end];
            var (places, set) = score.Segment is { } segment
                ? (segment.Places(), segment.ImaginarySet)
                : ([begin], Set.Single(Hand[begin]));
            var node = new ProgramNode(places, set, score.Segment?.Missing ?? 0, parent == null ? 0 : parent.Depth + 1, score);
            nodes.Add(node);
            parent?.IsLeaf = false;
            if (score.Segment == null)
                continue;
            if (begin < places[0])
                open.Push((begin, places[0] - 1, parent));
            foreach (var (left, right) in places.Zip(places.Skip(1)).Where(pair => pair.Second > pair.First + 1))
                open.Push((left + 1, right - 1, node));
            if (places[^1] < end)
                open.Push((places[^1] + 1, end, parent));
        }
        return nodes;
    }

    private OperationScore Score(SparseSegment segment)
    {
        var (missing, canTake) = (segment.Missing, (segment.HalvexCardMask & halvexAbleMask) != 0);
        return new OperationScore(segment, missing * missing - (canTake ? 0.5f : 0), ShowScore(segment.ImaginarySet, missing == 0));
    }

    /// <summary>What can be shown now is good, the longer the better; everything else costs, weak sets most.</summary>
    private float ShowScore(Set set, bool isComplete) =>
        IsInPlay && isComplete && set.Strength > ActiveSet.Strength ? -set.Length : 1 + 1 / Weight(set);

    /// <summary>How strong a set is, as a number.</summary>
    internal static float Weight(Set set) => (set.Number - 1) * 0.1f + (set.Length - 1) * 2 + (set.Relation == 0 ? 1 : 0);
}

/// <summary>A card that can be taken, as it would be held.</summary>
/// <param name="HalvexIndex">Its place in the set on the table.</param>
public sealed record HalvexAbleCard(int Number, int HalvexIndex, Orientation Orientation);

/// <summary>What it costs to play a part of the hand; less is better.</summary>
/// <param name="Segment">The outermost set of it; none when all cards are played one by one.</param>
public readonly record struct OperationScore(SparseSegment? Segment, float HalvexScore, float ShowScore)
{
    public float Value => HalvexScore * 0.5f + ShowScore;

    /// <summary>With another part, which has to be played before it if it is deeper.</summary>
    public OperationScore Plus(OperationScore other, int depth = 0) =>
        this with { HalvexScore = HalvexScore + other.HalvexScore + depth, ShowScore = ShowScore + other.ShowScore + depth };
}

/// <summary>A set of the plan.</summary>
/// <param name="Indexes">Its cards in the hand.</param>
/// <param name="Missing">So many values have to be taken first.</param>
public sealed record ProgramNode(int[] Indexes, Set Set, int Missing, int Depth, OperationScore Score)
{
    /// <summary>Nothing has to be played before it.</summary>
    public bool IsLeaf { get; set; } = true;
}
