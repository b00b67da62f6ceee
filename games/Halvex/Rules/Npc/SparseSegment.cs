using System.Numerics;

namespace GameScene.Halvex;

/// <summary>Cards of a hand that would form one set, once those between them are gone and missing values have been taken.</summary>
/// <param name="ImaginarySet">That set.</param>
/// <param name="HalvexCardMask">A bit for each missing value.</param>
/// <param name="Mask">A bit for each place in the hand.</param>
public readonly record struct SparseSegment(Set ImaginarySet, uint HalvexCardMask, uint Mask)
{
    public int Missing => BitOperations.PopCount(HalvexCardMask);

    /// <summary>The places in the hand, from the left.</summary>
    public int[] Places()
    {
        var places = new int[BitOperations.PopCount(Mask)];
        var (i, left) = (0, Mask);
        for (; left != 0; left &= left - 1)
            places[i++] = BitOperations.TrailingZeroCount(left);
        return places;
    }

    /// <summary>All of two cards and more, however far apart. Longer ones miss few values.</summary>
    /// <param name="halvexLimit">So many values may be missing before a further card is added.</param>
    public static List<SparseSegment> Find(IReadOnlyList<int> hand, int halvexLimit)
    {
        List<SparseSegment> found = [];
        for (var mask = 1u; mask >> hand.Count == 0;)
        {
            var lowest = mask & (0u - mask);
            if (mask == lowest || (Build(hand, mask, halvexLimit) is { } segment && Add(segment)))
                mask++;
            else
                mask += lowest;
        }
        return found;

        bool Add(SparseSegment segment)
        {
            found.Add(segment);
            return true;
        }
    }

    /// <summary>None when the cards form no set, or when too much is missing.</summary>
    private static SparseSegment? Build(IReadOnlyList<int> hand, uint mask, int halvexLimit)
    {
        var first = hand[BitOperations.TrailingZeroCount(mask)];
        var (before, relation, missing) = (first, (int?)null, 0u);
        for (var left = mask & (mask - 1); left != 0; left &= left - 1)
        {
            var value = hand[BitOperations.TrailingZeroCount(left)];
            var way = Math.Sign(value - before);
            if (way != (relation ?? way) || BitOperations.PopCount(missing) > halvexLimit)
                return null;
            for (var between = before + way; between != value; between += way)
                missing |= 1u << between;
            (before, relation) = (value, way);
        }
        var length = relation == 0 ? BitOperations.PopCount(mask) : Math.Abs(before - first) + 1;
        return new SparseSegment(new Set(length, relation!.Value, Math.Min(first, before)), missing, mask);
    }
}
