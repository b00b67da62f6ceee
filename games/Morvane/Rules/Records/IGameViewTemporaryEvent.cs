using MessagePack;

namespace GameScene.Morvane;

/// <summary>A passing event that every member's table shows.</summary>
[MessagePackFormatter(typeof(IGameViewTemporaryEventFormatter))]
public interface IGameViewTemporaryEvent : IGameViewEvent;

/// <summary>Marks one that never leaves its device.</summary>
public interface ILocalOnlyGameViewTemporaryEvent;

/// <summary>A member has heard of everything that happened before it came.</summary>
[MessagePackObject]
public sealed record Synced([property: Key(0)] InRoomConnectionId Connection, [property: Key(1)] ulong ConnectTime)
    : IGameViewTemporaryEvent, ISyncedEvent;

/// <summary>The turn player shakes the dice; the number makes them tumble alike on every table.</summary>
[MessagePackObject]
public sealed record DiceRollStart([property: Key(0)] uint Random) : IGameViewTemporaryEvent;

[MessagePackObject]
public sealed record DiceRollStop : IGameViewTemporaryEvent;

public sealed class IGameViewTemporaryEventFormatter : UnionFormatter<IGameViewTemporaryEvent>
{
    public IGameViewTemporaryEventFormatter()
    {
        Add<Synced>(0);
        Add<DiceRollStart>(1);
        Add<DiceRollStop>(2);
    }
}
