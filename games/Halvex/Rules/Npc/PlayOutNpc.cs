namespace GameScene.Halvex;

/// <summary>
/// How a computer decides: it plans how its whole hand could be played, and does what brings that plan forward. Its plans never take long;
/// when they do, or lead nowhere, it plays like the quick player.
/// </summary>
public static class PlayOutNpc
{
    private const float MostSeconds = 3;

    /// <summary>So many values may be missing in a set that it plans.</summary>
    private const int HalvexLimit = 3;

    /// <summary>Showing is better than taking a card, unless the plans differ by more than that.</summary>
    private const float ShowBonus = 2;

    public static async Task<bool> ChangeDirection(PlayerId id, Board board, CancellationToken cancellationToken)
    {
        var (quick, programs) = (QuickNpc.ChangeDirection(id, board), BothWays(id, board));
        return await Plan(token => IsBetterTurned(programs, token), cancellationToken) ?? quick;
    }

    public static async Task<Move> ThinkAction(PlayerId id, Board board, CancellationToken cancellationToken)
    {
        var quick = QuickNpc.ThinkAction(board, ThinkActionType.Free);
        var program = new BitProgram(board, Board.ValuesOf(board.PlayerOf(id).Hand), id);
        Move? planned = null;
        await Plan(token => (planned = Think(program, token)) != null, cancellationToken);
        return planned ?? quick;
    }

    /// <summary>Plans for the hand as it is, and turned over.</summary>
    internal static (BitProgram Keep, BitProgram Reverse) BothWays(PlayerId id, Board board)
    {
        var hand = board.PlayerOf(id).Hand;
        return (new(board, Board.ValuesOf(hand), id), new(board, [.. hand.Select(card => card.ReversedValue)], id));
    }

    internal static bool IsBetterTurned((BitProgram Keep, BitProgram Reverse) programs, CancellationToken token) =>
        Cost(programs.Keep, token) > Cost(programs.Reverse, token);

    /// <summary>The move that the plan asks for; none when it doesn't say.</summary>
    internal static Move? Think(BitProgram program, CancellationToken token)
    {
        var nodes = program.GetProgram(GetTable(program, token));
        ProgramNode[] leaves = [.. nodes.Where(node => node.IsLeaf)];
        ProgramNode[] showable = [.. leaves.Where(leaf => leaf.Missing == 0 && leaf.Set.Strength > program.ActiveSet.Strength)];
        if (!program.MustShow || showable.Length > 0)
        {
            var take = GetHalvex(program, leaves);
            if (take is var (halvex, gap) && program.CanUseHalvexAndShow && GetShowAfter(program, leaves, halvex, gap) is { } then)
                return new Move.HalvexAndShow(halvex, then);

            // The deepest, so that others come together; of those the weakest.
            var shown = showable.OrderByDescending(node => node.Depth).ThenBy(node => node.Set.Strength).FirstOrDefault();
            if (take is var (only, node) && (shown == null || Total(node) + ShowBonus < Total(shown)))
                return only;
            if (shown != null)
                return new Move.Show(shown.Indexes[0], shown.Indexes.Length);
        }
        return Extend(program, nodes);
    }

    private static OperationScore[,] GetTable(BitProgram program, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        var segments = SparseSegment.Find(program.Hand, HalvexLimit);
        token.ThrowIfCancellationRequested();
        return program.GetTable(segments);
    }

    private static float Cost(BitProgram program, CancellationToken token) => GetTable(program, token)[0, program.Hand.Count - 1].Value;

    private static float Total(ProgramNode node) => node.Score.HalvexScore + node.Score.ShowScore;

    /// <summary>A card that closes a gap in a set.</summary>
    private static (Move.Halvex Take, ProgramNode Node)? GetHalvex(BitProgram program, IReadOnlyList<ProgramNode> leaves)
    {
        foreach (var leaf in leaves.Where(leaf => leaf.Missing > 0)
            .OrderByDescending(leaf => leaf.Depth).ThenBy(leaf => leaf.Missing).ThenByDescending(leaf => leaf.Set.Strength))
        {
            foreach (var (left, right) in leaf.Indexes.Zip(leaf.Indexes.Skip(1)))
            {
                for (var value = program.Hand[left] + leaf.Set.Relation; value != program.Hand[right]; value += leaf.Set.Relation)
                {
                    if (Take(program, value, left + 1) is { } take)
                        return (take, leaf);
                }
            }
        }
        return null;
    }

    /// <summary>
    /// What to show together with the card: early in the round only something weak, as this can be done only once.
    /// </summary>
    /// <param name="gap">The set into which the card goes.</param>
    private static Move.Show? GetShowAfter(BitProgram program, IReadOnlyList<ProgramNode> leaves, Move.Halvex take, ProgramNode gap)
    {
        var (left, deepest) = (program.ActiveSet.RemovedSet(take.CardIndex).Strength, leaves.Max(leaf => leaf.Depth));
        var best = leaves.Where(leaf => leaf.Depth == deepest && leaf.Missing == 0 && leaf.Set.Strength > left)
            .MinBy(leaf => leaf.Set.Strength);
        var closes = gap.Missing == 1 && gap.Set.Strength > left && gap.Depth >= deepest;
        var shown = closes && (best == null || best.Set.Strength > gap.Set.Strength) ? gap : best;
        if (shown == null || BitProgram.Weight(shown.Set) >= (float)program.Turn / program.Players * 3)
            return null;
        var index = shown.Indexes[0];
        return new Move.Show(index >= take.InsertIndex ? index + 1 : index, shown.Indexes.Length + shown.Missing);
    }

    /// <summary>A card that makes some set of the plan longer.</summary>
    private static Move.Halvex? Extend(BitProgram program, IReadOnlyList<ProgramNode> nodes)
    {
        foreach (var node in nodes.OrderByDescending(node => node.Depth).ThenByDescending(node => node.Set.Strength))
        {
            var (first, last, relation) = (node.Indexes[0], node.Indexes[^1], node.Set.Relation);
            var take = Take(program, program.Hand[first] - relation, first)
                ?? (relation != 0 ? Take(program, program.Hand[last] + relation, last + 1) : null);
            if (take != null)
                return take;
        }
        return null;
    }

    private static Move.Halvex? Take(BitProgram program, int value, int insertIndex) =>
        program.HalvexAbleCards.FirstOrDefault(card => card.Number == value) is { } card
            ? new Move.Halvex(card.HalvexIndex, card.Orientation, insertIndex)
            : null;

    /// <returns>Nothing when it took too long.</returns>
    private static async Task<bool?> Plan(Func<CancellationToken, bool> think, CancellationToken cancellationToken)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken);
        Expire().Detach();
        try
        {
            return await MainLoop.Current.OnWorker(() => think(limit.Token));
        }
        catch (OperationCanceledException) when (!cancellationToken.IsCancellationRequested)
        {
            return null;
        }
        finally
        {
            limit.Cancel();
        }

        async Task Expire()
        {
            await Frame.Delay(MostSeconds, limit.Token);
            limit.Cancel();
        }
    }
}
