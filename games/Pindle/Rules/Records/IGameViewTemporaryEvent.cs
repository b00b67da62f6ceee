using MessagePack;

namespace GameScene.Pindle;

/// <summary>A passing event that every member's table shows.</summary>
[MessagePackFormatter(typeof(IGameViewTemporaryEventFormatter))]
public interface IGameViewTemporaryEvent : IGameViewEvent;

/// <summary>The face maker's hand, as the others see it.</summary>
public interface IHandEvent : IGameViewTemporaryEvent, ISeatEvent
{
    ChipId ChipId { get; }
}

/// <summary>A member has heard of everything that happened before it came.</summary>
[MessagePackObject]
public sealed record Synced([property: Key(0)] InRoomConnectionId Connection, [property: Key(1)] ulong ConnectTime)
    : IGameViewTemporaryEvent, ISyncedEvent;

[MessagePackObject]
public sealed record GrabChip([property: Key(0)] PlayerId Player, [property: Key(1)] ChipId ChipId) : IHandEvent;

/// <param name="StartIndex">How many points of this way were sent before; 0 when the chip was just chosen.</param>
/// <param name="Points">The next ones, in the space of the table.</param>
/// <param name="Rotation">Where the chip is turned to, in degrees about the upright axis.</param>
[MessagePackObject]
public sealed record MoveChip(
    [property: Key(0)] PlayerId Player, [property: Key(1)] ChipId ChipId, [property: Key(2)] int StartIndex,
    [property: Key(3)] StrokePoint3[]? Points, [property: Key(4)] float Rotation) : IHandEvent;

[MessagePackObject]
public sealed record FlipChip([property: Key(0)] PlayerId Player, [property: Key(1)] ChipId ChipId) : IHandEvent;

/// <param name="OnBoard">On the face, not beside it.</param>
[MessagePackObject]
public sealed record ReleaseChip([property: Key(0)] PlayerId Player, [property: Key(1)] ChipId ChipId, [property: Key(2)] bool OnBoard)
    : IHandEvent;

public sealed class IGameViewTemporaryEventFormatter : UnionFormatter<IGameViewTemporaryEvent>
{
    public IGameViewTemporaryEventFormatter()
    {
        Add<Synced>(0);
        Add<GrabChip>(1);
        Add<MoveChip>(2);
        Add<FlipChip>(3);
        Add<ReleaseChip>(4);
    }
}
