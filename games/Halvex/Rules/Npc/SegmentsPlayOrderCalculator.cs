namespace GameScene.Halvex;

/// <summary>In how few plays a hand could be emptied if nobody disturbed: sets may form around cards that are played before them.</summary>
public sealed class SegmentsPlayOrderCalculator
{
    /// <summary>By how the first card of a range is played: alone, or in a set whose values stay equal, fall or rise.</summary>
    private static readonly int[] Deltas = [0, 0, -1, 1];

    private readonly IReadOnlyList<int> hand;
    private readonly Op?[,,] table;
    private readonly int[] handStep;

    private SegmentsPlayOrderCalculator(IReadOnlyList<int> hand) =>
        (this.hand, table, handStep) = (hand, new Op?[hand.Count, hand.Count, Deltas.Length], new int[hand.Count]);

    /// <summary>The number of the play in which each card goes, from 1.</summary>
    public static IReadOnlyList<int> Solve(IReadOnlyList<int> hand)
    {
        var calculator = new SegmentsPlayOrderCalculator(hand);
        var whole = calculator.MinOverSetType(0, hand.Count - 1);
        calculator.Trace(0, hand.Count - 1, whole.Step, whole);
        return calculator.handStep;
    }

    private Op MinOverSetType(int begin, int end) => end <= begin
        ? Short(begin, end)
        : Enumerable.Range(0, Deltas.Length).Select(type => Dp(begin, end, type)).MinBy(op => op.Step);

    private static Op Short(int begin, int end) => new(end < begin ? 0 : 1, begin, 0);

    /// <summary>The fewest plays when the first card begins or continues a set of this type.</summary>
    private Op Dp(int begin, int end, int type)
    {
        if (end <= begin)
            return Short(begin, end);
        if (table[begin, end, type] is { } known)
            return known;
        var best = new Op(MinOverSetType(begin + 1, end).Step + 1, begin + 1, 0);
        for (var next = begin + 1; next <= end && type != 0; next++)
        {
            if (hand[begin] != hand[next] + Deltas[type])
                continue;
            var step = MinOverSetType(begin + 1, next - 1).Step + Dp(next, end, type).Step;
            if (step < best.Step)
                best = new Op(step, next, type);
        }
        table[begin, end, type] = best;
        return best;
    }

    private void Trace(int begin, int end, int step, Op op)
    {
        if (end < begin)
            return;
        handStep[begin] = step;
        if (begin == end)
            return;
        if (op.Type == 0)
        {
            Trace(begin + 1, end, step - 1, MinOverSetType(begin + 1, end));
            return;
        }

        // The cards between go before the set; the next card belongs to it.
        var next = Dp(op.Index, end, op.Type);
        Trace(begin + 1, op.Index - 1, step - next.Step, MinOverSetType(begin + 1, op.Index - 1));
        Trace(op.Index, end, step, next);
    }

    /// <param name="Step">So many plays.</param>
    /// <param name="Index">The next card of the first card's set, or the one after it.</param>
    private readonly record struct Op(int Step, int Index, int Type);
}
