using MessagePack;
using VelkCore;

namespace GameScene.Glimmet;

/// <summary>A passing event that every member's table shows.</summary>
[MessagePackFormatter(typeof(IGameViewTemporaryEventFormatter))]
public interface IGameViewTemporaryEvent : IGameViewEvent;

/// <summary>A member has heard of everything that happened before it came.</summary>
[MessagePackObject]
public sealed record Synced([property: Key(0)] InRoomConnectionId Connection, [property: Key(1)] ulong ConnectTime)
    : IGameViewTemporaryEvent, ISyncedEvent;

/// <summary>The host tells how late it is in a search, for those who came in the middle.</summary>
/// <param name="Time">In milliseconds.</param>
[MessagePackObject]
public sealed record SyncClock([property: Key(0)] PlayerId MainPlayer, [property: Key(1)] long Time) : IGameViewTemporaryEvent, IHostEvent;

public sealed class IGameViewTemporaryEventFormatter : UnionFormatter<IGameViewTemporaryEvent>
{
    public IGameViewTemporaryEventFormatter()
    {
        Add<Synced>(0);
        Add<SyncClock>(1);
    }
}
