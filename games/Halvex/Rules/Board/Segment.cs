namespace Game.Halvex;

/// <summary>A set among other cards.</summary>
/// <param name="Index">The place of its first card.</param>
public readonly record struct Segment(int Index, Set Set)
{
    public int Length => Set.Length;

    public int Relation => Set.Relation;

    public SetType SetType => Set.SetType;

    public bool Valid => Set.IsValid;

    public SetStrength Strength => Set.Strength;

    public int GetCardValue(int position) => Set.GetCardValue(position - Index);

    /// <summary>The lowest value of some of its cards.</summary>
    public int GetSegmentValue(int position, int length) => Set.GetValue(position - Index, length);

    /// <summary>Without the first or the last card.</summary>
    public Segment RemovedSegment(int removeAt) => new(removeAt, Set.RemovedSet(removeAt - Index));

    /// <summary>All sets within this one, by their first card and then by their length.</summary>
    public IEnumerable<Segment> EnumerateSubSegments()
    {
        for (var begin = Index; begin < Index + Length; begin++)
        {
            for (var length = 1; length <= Index + Length - begin; length++)
                yield return new Segment(begin, new Set(length, length == 1 ? 0 : Relation, GetSegmentValue(begin, length)));
        }
    }

    public override string ToString() => $"Index:{Index}, Set:{Set}";
}
