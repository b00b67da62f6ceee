using MessagePack;

namespace GameScene.Tumbrix;

/// <summary>A passing event that every member's table shows.</summary>
[MessagePackFormatter(typeof(IGameViewTemporaryEventFormatter))]
public interface IGameViewTemporaryEvent : IGameViewEvent;

/// <summary>Which of the three pieces is being placed.</summary>
public enum PutObjectState
{
    None,
    Setup,
    PutLumber,
    PutHuman,
    PutChest,
    Finished,
}

/// <summary>A member has heard of everything that happened before it came.</summary>
[MessagePackObject]
public sealed record Synced([property: Key(0)] InRoomConnectionId Connection, [property: Key(1)] ulong ConnectTime)
    : IGameViewTemporaryEvent, ISyncedEvent;

/// <summary>The turn player thinks of lifting this person.</summary>
[MessagePackObject]
public sealed record RemoveHumanSelecting([property: Key(0)] HumanId HumanId, [property: Key(1)] PlayerId Player)
    : IGameViewTemporaryEvent, ISeatEvent;

/// <summary>The turn player holds a piece there now.</summary>
[MessagePackObject]
public sealed record MoveObject(
    [property: Key(0)] PutObjectState State, [property: Key(1)] Vector3 Position, [property: Key(2)] Quaternion Rotation,
    [property: Key(3)] PlayerId Player) : IGameViewTemporaryEvent, ISeatEvent;

public sealed class IGameViewTemporaryEventFormatter : UnionFormatter<IGameViewTemporaryEvent>
{
    public IGameViewTemporaryEventFormatter()
    {
        Add<Synced>(0);
        Add<RemoveHumanSelecting>(1);
        Add<MoveObject>(2);
    }
}
