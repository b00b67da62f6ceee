using MessagePack;

namespace GameScene.Ruskle;

/// <summary>A passing event that every member's table shows.</summary>
[MessagePackFormatter(typeof(IGameViewTemporaryEventFormatter))]
public interface IGameViewTemporaryEvent : IGameViewEvent;

/// <summary>A member has heard of everything that happened before it came.</summary>
[MessagePackObject]
public sealed record Synced([property: Key(0)] InRoomConnectionId Connection, [property: Key(1)] ulong ConnectTime)
    : IGameViewTemporaryEvent, ISyncedEvent;

/// <summary>The next part of a stroke while it is drawn.</summary>
/// <param name="StartIndex">How many points came before these.</param>
[MessagePackObject]
public sealed record DrawingPoints(
    [property: Key(0)] PlayerId PlayerId, [property: Key(1)] int StartIndex, [property: Key(2)] IReadOnlyList<StrokePoint>? Points)
    : IGameViewTemporaryEvent, ISeatEvent
{
    PlayerId ISeatEvent.Player => PlayerId;
}

public sealed class IGameViewTemporaryEventFormatter : UnionFormatter<IGameViewTemporaryEvent>
{
    public IGameViewTemporaryEventFormatter()
    {
        Add<Synced>(0);
        Add<DrawingPoints>(1);
    }
}
