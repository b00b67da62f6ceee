namespace GameScene.Ferrow;

/// <summary>Which sides nine tiles can have up to show the same patterns equally often; a bit for each tile, set for its back.</summary>
internal static class SideMap
{
    private static readonly ILookup<int, int> ByCode =
        Enumerable.Range(0, 1 << Constant.Tiles)
            .ToLookup(mask => CodeOf(Constant.TileReferences.Select(tile => PatternOf(tile.Id.Value, mask))));

    public static IEnumerable<int> GetSidePatters(IEnumerable<Pattern> patterns) => ByCode[CodeOf(patterns)];

    public static Pattern PatternOf(int tile, int mask) => Constant.TileReferences[tile].GetPattern((Side)(mask >> tile & 1));

    /// <summary>Two bits count each pattern.</summary>
    private static int CodeOf(IEnumerable<Pattern> patterns) => patterns.Sum(pattern => 1 << 2 * (int)pattern);
}
