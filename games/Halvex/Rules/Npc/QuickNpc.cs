namespace GameScene.Halvex;

/// <summary>What the quick player aims at.</summary>
public enum ThinkActionType
{
    /// <summary>A show, else a card, and then a show if that wins.</summary>
    Free,

    /// <summary>A show, else a card.</summary>
    HalvexOrShow,

    /// <summary>A card, also if a show would win.</summary>
    Halvex,
}

/// <summary>Decides at once, by the longest sets of the hand: for whoever is away or too late, and when thinking finds nothing.</summary>
public static class QuickNpc
{
    /// <summary>Turns the hand over if it can then be emptied in fewer plays, or in as many with more cards in the last ones.</summary>
    public static bool ChangeDirection(PlayerId id, Board board)
    {
        var hand = board.PlayerOf(id).Hand;
        var keep = SegmentsPlayOrderCalculator.Solve(Board.ValuesOf(hand));
        var flip = SegmentsPlayOrderCalculator.Solve([.. hand.Select(card => card.ReversedValue)]);
        if (keep.Max() != flip.Max())
            return keep.Max() > flip.Max();
        return Enumerable.Range(1, keep.Max()).Reverse()
            .Select(play => flip.Count(step => step == play) - keep.Count(step => step == play))
            .FirstOrDefault(more => more != 0) > 0;
    }

    /// <summary>For whoever's turn it is.</summary>
    public static Move ThinkAction(Board board, ThinkActionType type)
    {
        var hand = new SegmentCollection(Board.ValuesOf(board.TurnPlayer.Hand));
        var show = FindWeakest(hand.RepresentativeSegments, board.ActiveSetStrength);
        if (show != null && (type != ThinkActionType.Halvex || board.ActiveSet.Count == 0))
            return show;
        var (take, value) = FindHalvex(board, hand);
        if (type != ThinkActionType.Free || !board.TurnPlayer.CanUseHalvexAndShow)
            return take;
        int[] values = Board.ValuesOf(board.TurnPlayer.Hand);
        var extended = new SegmentCollection([.. values[..take.InsertIndex], value, .. values[take.InsertIndex..]]);
        var left = board.ActiveSetSegment.Set.RemovedSet(take.CardIndex).Strength;
        return FindWeakest(extended.EnumerateAllSubSegments(), left) is { } then ? new Move.HalvexAndShow(take, then) : take;
    }

    private static Move.Show? FindWeakest(IEnumerable<Segment> segments, SetStrength toBeat) => segments
        .Where(segment => segment.Strength > toBeat).OrderBy(segment => segment.Strength)
        .Select(segment => new Move.Show(segment.Index, segment.Length)).FirstOrDefault();

    /// <summary>The card that makes the strongest set, or one that at least doesn't tear the best set apart.</summary>
    private static (Move.Halvex Take, int Value) FindHalvex(Board board, SegmentCollection hand)
    {
        var (first, last) = (board.ActiveSet[0], board.ActiveSet[^1]);
        int[] values = [first.Value, first.ReversedValue, last.Value, last.ReversedValue];
        var top = hand.RepresentativeSegments.MaxBy(segment => segment.Strength);
        var (best, chosen) = (top.Strength, ((int Index, int Value)?)null);
        var (spare, fallback) = (Set.Single(values.Max()).Strength, (Index: 0, Value: values.Max()));
        foreach (var segment in hand.RepresentativeSegments.Concat(hand.GetAllSingleSegments()))
        {
            foreach (var value in values)
            {
                var (set, index) = (segment.Set.AddedSet(0, value), segment.Index);
                if (!set.IsValid && segment.SetType == SetType.Consecutive)
                    (set, index) = (segment.Set.AddedSet(segment.Length, value), segment.Index + segment.Length);
                if (set.Strength > best)
                    (best, chosen) = (set.Strength, (index, value));
                else if (set.Strength > spare && (index <= top.Index || index >= top.Index + top.Length))
                    (spare, fallback) = (set.Strength, (index, value));
            }
        }
        var (insertAt, taken) = chosen ?? fallback;
        var way = Array.IndexOf(values, taken);
        var (place, card) = way < 2 ? (0, first) : (board.ActiveSet.Count - 1, last);
        return (new Move.Halvex(place, way % 2 == 0 ? card.Orientation : card.ReversedOrientation, insertAt), taken);
    }
}
