using MessagePack;

namespace GameScene.Ferrow;

/// <summary>A passing event that every member's table shows.</summary>
[MessagePackFormatter(typeof(IGameViewTemporaryEventFormatter))]
public interface IGameViewTemporaryEvent : IGameViewEvent;

/// <summary>A member has heard of everything that happened before it came.</summary>
[MessagePackObject]
public sealed record Synced([property: Key(0)] InRoomConnectionId Connection, [property: Key(1)] ulong ConnectTime)
    : IGameViewTemporaryEvent, ISyncedEvent;

/// <summary>How a player's tiles lie while that player is busy with them.</summary>
[MessagePackObject]
public sealed record SyncTileState([property: Key(0)] PlayerId Player, [property: Key(1)] TileSetSyncData? TileSetSyncData)
    : IGameViewTemporaryEvent, ISeatEvent;

/// <summary>What whoever comes, or comes back, in the middle of a round can only hear from the host.</summary>
/// <param name="Time">In milliseconds since the round began.</param>
/// <param name="Tiles">Of those who still play, as they were seen last.</param>
[MessagePackObject]
public sealed record SyncClock([property: Key(0)] int Round, [property: Key(1)] long Time, [property: Key(2)] SyncTileState[]? Tiles)
    : IGameViewTemporaryEvent, IHostEvent;

public sealed class IGameViewTemporaryEventFormatter : UnionFormatter<IGameViewTemporaryEvent>
{
    public IGameViewTemporaryEventFormatter()
    {
        Add<Synced>(0);
        Add<SyncTileState>(1);
        Add<SyncClock>(2);
    }
}
