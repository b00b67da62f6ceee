namespace GameScene.Halvex;

/// <summary>Neighbours in a hand that a player marks one by one. Only what keeps them a set can join.</summary>
public readonly record struct MarkedRun(int Index, int Length)
{
    private int End => Index + Length;

    /// <summary>
    /// Adds a card that fits, or takes away one at an end; a card between others stays. What doesn't fit takes the place of a single card, but
    /// changes nothing of a set.
    /// </summary>
    public MarkedRun Choose(IReadOnlyList<int> hand, int card)
    {
        if (Contains(card))
        {
            return Length == 1 ? default
                : card == Index ? new(Index + 1, Length - 1)
                : card == End - 1 ? this with { Length = Length - 1 }
                : this;
        }
        var longer = Extend(hand, card);
        return longer == this && Length == 1 ? new(card, 1) : longer;
    }

    /// <summary>Only adds: for a finger that goes on over other cards.</summary>
    public MarkedRun Extend(IReadOnlyList<int> hand, int card)
    {
        var longer = Length == 0 ? new MarkedRun(card, 1)
            : card == Index - 1 ? new(card, Length + 1)
            : card == End ? this with { Length = Length + 1 }
            : this;
        var isSet = longer.End <= hand.Count && SegmentCollection.SingleSet([.. hand.Skip(longer.Index).Take(longer.Length)]).IsValid;
        return isSet ? longer : this;
    }

    public bool Contains(int card) => card >= Index && card < End;

    /// <summary>Whether it is marked, or could join those that are.</summary>
    public bool Accepts(IReadOnlyList<int> hand, int card) => Contains(card) || Extend(hand, card) != this;
}
