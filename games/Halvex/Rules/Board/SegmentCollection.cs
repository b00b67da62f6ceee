namespace Game.Halvex;

/// <summary>All sets that can be found in a row of values.</summary>
public sealed class SegmentCollection(IReadOnlyList<int> values)
{
    private readonly IReadOnlyList<int> values = values;

    /// <summary>The longest ones, from left to right. Neighbours may share a card.</summary>
    public IReadOnlyList<Segment> RepresentativeSegments { get; } = ExtractSegments(values);

    public static IReadOnlyList<Segment> ExtractSegments(IReadOnlyList<int> values)
    {
        List<Segment> segments = [];
        for (var (begin, next) = (0, 1); begin < values.Count; next++)
        {
            var step = next < values.Count ? values[next] - values[next - 1] : int.MaxValue;
            var length = next - begin;
            var relation = length > 1 ? values[begin + 1] - values[begin] : 0;
            if (length == 1 ? step is >= -1 and <= 1 : step == relation)
                continue;
            segments.Add(new Segment(begin, new Set(length, relation, Math.Min(values[begin], values[next - 1]))));

            // The last card may begin the next one.
            begin = length > 1 && step is >= -1 and <= 1 ? next - 1 : next;
        }
        return segments;
    }

    /// <summary>What all values together form; invalid when that is no set.</summary>
    public static Set SingleSet(IReadOnlyList<int> values) => ExtractSegments(values) is [var only] ? only.Set : Set.Invalid;

    public static Segment SingleSegment(IReadOnlyList<int> values) => new(0, SingleSet(values));

    /// <summary>Sets of a card that two neighbours share come twice.</summary>
    public IEnumerable<Segment> EnumerateAllSubSegments() => RepresentativeSegments.SelectMany(segment => segment.EnumerateSubSegments());

    public IEnumerable<Segment> GetAllSingleSegments() => values.Select((value, place) => new Segment(place, Set.Single(value)));
}
