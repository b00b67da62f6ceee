using VelkCore.Random;

namespace GameScene.Ferrow;

/// <content>The sides are right: what is left is to put them into their places.</content>
internal sealed partial class CleverExpert
{
    /// <summary>So many swaps put any nine tiles into any order.</summary>
    private const int MostSwaps = Constant.Tiles - 1;

    private static readonly Step[] AllSwapMoves =
        [.. Position.All.SelectMany(i => Position.All.Take(i.Index).Select(j => new Step(i, j)))];

    private void FindPath()
    {
        var swaps = AllSwapMoves.Shuffle(random);
        var found = moves.Count;
        while (!currentPatterns.SequenceEqual(themePatterns))
        {
            if (!Enumerable.Range(1, MostSwaps).Any(threshold => FindPathRecursively(swaps, threshold) > 0))
                throw new InvalidOperationException("No swaps lead to the pattern.");
        }
        foreach (var (target, another) in moves.Skip(found))
            tileSet[target].Swap(tileSet[another]);
    }

    /// <summary>Looks for swaps that each put something right, up to one that puts two tiles right at once; gives their number.</summary>
    private int FindPathRecursively(Step[] swaps, int threshold)
    {
        if (threshold == 0)
            return 0;
        foreach (var swap in swaps)
        {
            var gain = Expert.GetSwapScore(currentPatterns, themePatterns, swap.Target.Index, swap.Another.Index);
            if (gain <= 0)
                continue;
            moves.Add(swap);
            Exchange(swap);
            if (gain == 2)
                return 1;
            if (FindPathRecursively(swaps, threshold - 1) is > 0 and var more)
                return more + 1;
            Exchange(swap);
            moves.RemoveAt(moves.Count - 1);
        }
        return 0;
    }

    private void Exchange(Step swap) =>
        (currentPatterns[swap.Target.Index], currentPatterns[swap.Another.Index]) =
            (currentPatterns[swap.Another.Index], currentPatterns[swap.Target.Index]);
}
