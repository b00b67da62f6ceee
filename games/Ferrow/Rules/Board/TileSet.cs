using GameScene;
using MessagePack;

namespace Game.Ferrow;

/// <summary>Which tile lies at a place, and with which side up.</summary>
[MessagePackObject]
public sealed record TileSyncData([property: Key(0)] TileId Id, [property: Key(1)] Side Side);

/// <summary>A whole square, place by place, as members send it.</summary>
[MessagePackObject]
public sealed record TileSetSyncData([property: Key(0)] TileSyncData[] Tiles);

/// <summary>One player's square of nine tiles.</summary>
public sealed class TileSet
{
    private readonly Tile[] byId;
    private readonly Tile[] byPosition;

    /// <summary>All tiles in their order, with their fronts up.</summary>
    public TileSet()
    {
        byId = [.. Constant.TileReferences.Select(reference => new Tile(this, reference))];
        byPosition = [.. byId];
        foreach (var position in Position.All)
            byPosition[position.Index].Position = position;
    }

    public TileSet(TileSetSyncData data)
        : this() => SyncFromData(data);

    public Tile this[Position position]
    {
        get => byPosition[position.Index];
        private set => (byPosition[position.Index], value.Position) = (value, position);
    }

    public Tile this[TileId id] => byId[id.Value];

    /// <summary>The same square, to be changed without this one.</summary>
    public TileSet Copy() => new(GetSyncData());

    public void Flip(Tile tile) => tile.Side = tile.Side.GetOtherSide();

    public void Flip(TileId id) => Flip(this[id]);

    public void Swap(Tile tile1, Tile tile2)
    {
        Require(tile1.Id != tile2.Id);
        (this[tile1.Position], this[tile2.Position]) = (tile2, tile1);
    }

    public void Swap(TileId id1, TileId id2) => Swap(this[id1], this[id2]);

    /// <summary>What can be seen, place by place.</summary>
    public Pattern[] GetPatterns() => [.. byPosition.Select(tile => tile.Pattern)];

    public bool Shows(Theme theme) => GetPatterns().SequenceEqual(theme.Patterns);

    public TileSetSyncData GetSyncData() => new([.. byPosition.Select(tile => new TileSyncData(tile.Id, tile.Side))]);

    /// <summary>Lays the tiles as they are sent. What is no square of these nine tiles changes nothing.</summary>
    public void SyncFromData(TileSetSyncData? data)
    {
        if (Check(data) is { } fault)
            throw new ForbiddenMoveException(fault);
        foreach (var (place, (id, side)) in data!.Tiles.Index())
        {
            this[new Position(place)] = this[id];
            this[id].Side = side;
        }
    }

    /// <summary>Why that isn't a square, if it is none.</summary>
    public static string? Check(TileSetSyncData? data)
    {
        if (data?.Tiles is not { Length: Constant.Tiles } tiles || tiles.Contains(null))
            return "data.Tiles.Length != Constant.Tiles";
        if (tiles.Select(x => x.Id.Value).Distinct().Count() != Constant.Tiles)
            return "data.Tiles.Select(x => x.Id.Value).Distinct().Count() != Constant.Tiles";
        return tiles.All(x => x.Id.Value is >= 0 and < Constant.Tiles)
            ? null
            : "!data.Tiles.All(x => x.Id.Value >= 0 && x.Id.Value < Constant.Tiles)";
    }
}
