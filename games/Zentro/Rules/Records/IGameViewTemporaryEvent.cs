using MessagePack;

namespace GameScene.Zentro;

/// <summary>A passing event that every member's table shows.</summary>
[MessagePackFormatter(typeof(IGameViewTemporaryEventFormatter))]
public interface IGameViewTemporaryEvent : IGameViewEvent;

/// <summary>Marks one that never leaves its device.</summary>
public interface ILocalOnlyGameViewTemporaryEvent;

/// <summary>A member has heard of everything that happened before it came.</summary>
[MessagePackObject]
public sealed record Synced([property: Key(0)] InRoomConnectionId Connection, [property: Key(1)] ulong ConnectTime)
    : IGameViewTemporaryEvent, ISyncedEvent;

/// <summary>The card of the hand that a player points at, or none any more.</summary>
[MessagePackObject]
public sealed record SelectCard([property: Key(0)] PlayerId Player, [property: Key(1)] CardId? Card) : IGameViewTemporaryEvent, ISeatEvent;

/// <summary>The player has chosen a card and thinks about where to put it.</summary>
[MessagePackObject]
public sealed record AreaSelecting([property: Key(0)] PlayerId Player) : IGameViewTemporaryEvent, ISeatEvent;

/// <param name="Market">Why the chosen card can't go there; none when it can, or when the choice is over.</param>
public sealed record SelectCardState(PreconditionCheckErrors? Market) : IGameViewTemporaryEvent, ILocalOnlyGameViewTemporaryEvent;

public sealed class IGameViewTemporaryEventFormatter : UnionFormatter<IGameViewTemporaryEvent>
{
    public IGameViewTemporaryEventFormatter()
    {
        Add<Synced>(0);
        Add<SelectCard>(2);
        Add<AreaSelecting>(3);
    }
}
