using MessagePack;

namespace GameScene.Halvex;

/// <summary>A passing event that every member's table shows.</summary>
[MessagePackFormatter(typeof(IGameViewTemporaryEventFormatter))]
public interface IGameViewTemporaryEvent : IGameViewEvent;

/// <summary>A member has heard of everything that happened before it came.</summary>
[MessagePackObject]
public sealed record Synced([property: Key(0)] InRoomConnectionId Connection, [property: Key(1)] ulong ConnectTime)
    : IGameViewTemporaryEvent, ISyncedEvent;

/// <summary>What the turn player is trying out.</summary>
[MessagePackObject]
public sealed record UpdateTurnState([property: Key(0)] PlayerId Player, [property: Key(1)] ITurnAction? Action)
    : IGameViewTemporaryEvent, ISeatEvent;

/// <summary>How the own hand would look turned over. It never leaves the device.</summary>
public sealed record PreviewOrientation(PlayerId Player, bool IsTurned) : IGameViewTemporaryEvent;

public sealed class IGameViewTemporaryEventFormatter : UnionFormatter<IGameViewTemporaryEvent>
{
    public IGameViewTemporaryEventFormatter()
    {
        Add<Synced>(0);
        Add<UpdateTurnState>(1);
    }
}
