using VelkCore.Random;

namespace Game.Ferrow;

/// <summary>What everybody's square is to look like, with one way to lay it.</summary>
public sealed record Theme(IReadOnlyList<Pattern> Patterns, TileSetSyncData SyncData)
{
    /// <summary>
    /// Which tiles show their backs, a bit for each. Every one shows three patterns twice and three once, and no two show the same ones
    /// twice.
    /// </summary>
    public static IReadOnlyList<int> SidePatterns { get; } =
        [0, 8, 9, 16, 17, 25, 32, 34, 40, 41, 42, 45, 48, 49, 50, 53, 57, 61, 81, 144];

    public Pattern this[Position position] => Patterns[position.Index];

    /// <summary>Any square.</summary>
    public static Theme GenerateFirstTheme(IRandom random)
    {
        var positions = Position.All.Shuffle(random);
        var sides = GetFirstSidePattern(random);
        var places = new TileId[Constant.Tiles];
        foreach (var (tile, position) in positions.Index())
            places[position.Index] = new TileId(tile);
        return Create(places, sides);
    }

    /// <summary>Shows other patterns twice, and at least six places change.</summary>
    public static Theme GenerateNextTheme(IReadOnlyList<Pattern> currentPatterns, IRandom random)
    {
        var sides = GetNextSidePattern(currentPatterns, random);
        var groups = Enum.GetValues<Pattern>()
            .Select(pattern => Constant.TileReferences.Where(tile => tile.GetPattern(sides[tile.Id.Value]) == pattern).ToList()).ToArray();
        var places = new TileId?[Constant.Tiles];
        foreach (var position in random.SampleWithoutReplacement(Position.All, 6))
        {
            var current = (int)currentPatterns[position.Index];
            var group = groups[random.LotIndex(groups.Select((tiles, pattern) => pattern == current ? 0.0 : tiles.Count))];
            var tile = random.Sample(group);
            group.Remove(tile);
            places[position.Index] = tile.Id;
        }
        var left = new Queue<TileReference>(groups.SelectMany(tiles => tiles).Shuffle(random));
        return Create([.. places.Select(tile => tile ?? left.Dequeue().Id)], sides);
    }

    /// <summary>By tile.</summary>
    public static Side[] GetFirstSidePattern(IRandom random) => ToSides(random.Sample(SidePatterns));

    /// <summary>By tile; never with the same patterns twice as now.</summary>
    public static Side[] GetNextSidePattern(IReadOnlyList<Pattern> currentPatterns, IRandom random)
    {
        var current = currentPatterns.Order().ToArray();
        for (var k = random.NextRange(SidePatterns.Count); ; k = (k + 1) % SidePatterns.Count)
        {
            var sides = ToSides(SidePatterns[k]);
            if (!Constant.TileReferences.Select(tile => tile.GetPattern(sides[tile.Id.Value])).Order().SequenceEqual(current))
                return sides;
        }
    }

    private static Side[] ToSides(int mask) => [.. Enumerable.Range(0, Constant.Tiles).Select(tile => (Side)(mask >> tile & 1))];

    private static Theme Create(TileId[] places, Side[] sides) => new(
        [.. places.Select(id => Constant.TileReferences[id.Value].GetPattern(sides[id.Value]))],
        new TileSetSyncData([.. places.Select(id => new TileSyncData(id, sides[id.Value]))]));
}
