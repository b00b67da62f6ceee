using MessagePack;

namespace GameScene.Tessaly;

/// <summary>A passing event that every member's table shows: what the turn player is thinking about.</summary>
[MessagePackFormatter(typeof(IGameViewTemporaryEventFormatter))]
public interface IGameViewTemporaryEvent : IGameViewEvent;

/// <summary>A member has heard of everything that happened before it came.</summary>
[MessagePackObject]
public sealed record Synced([property: Key(0)] InRoomConnectionId Connection, [property: Key(1)] ulong ConnectTime)
    : IGameViewTemporaryEvent, ISyncedEvent;

[MessagePackObject]
public sealed record SelectRole([property: Key(0)] PlayerId Player, [property: Key(1)] Role Role) : IGameViewTemporaryEvent, ISeatEvent;

/// <param name="Order">From 0.</param>
[MessagePackObject]
public sealed record SelectOrder([property: Key(0)] PlayerId Player, [property: Key(1)] int Order) : IGameViewTemporaryEvent, ISeatEvent;

/// <summary>The turn player shakes the dice.</summary>
/// <param name="Card">That pays for them; none when they are rolled again.</param>
/// <param name="Random">Makes them tumble alike on every table.</param>
[MessagePackObject]
public sealed record DiceRollStart(
    [property: Key(0)] PlayerId Player, [property: Key(1)] CardId? Card, [property: Key(2)] uint Random, [property: Key(3)] int DiceNum)
    : IGameViewTemporaryEvent, ISeatEvent;

/// <summary>And puts them down again.</summary>
[MessagePackObject]
public sealed record DiceRollStop([property: Key(0)] PlayerId Player) : IGameViewTemporaryEvent, ISeatEvent;

/// <param name="ActionType">None while the player looks at all actions.</param>
[MessagePackObject]
public sealed record TakeActionSelectMenu([property: Key(0)] PlayerId Player, [property: Key(1)] ActionType? ActionType)
    : IGameViewTemporaryEvent, ISeatEvent;

/// <param name="Chip">None while it is chosen; then the place is.</param>
[MessagePackObject]
public sealed record SelectAbandonSupplyChip([property: Key(0)] PlayerId Player, [property: Key(1)] SupplyChipId? Chip)
    : IGameViewTemporaryEvent, ISeatEvent;

/// <summary>What is marked to be swapped: the turn player's, and the partner's.</summary>
/// <param name="Target">None while a partner is chosen.</param>
[MessagePackObject]
public sealed record SelectContainerSharingState(
    [property: Key(0)] PlayerId Player, [property: Key(1)] PlayerId? Target, [property: Key(2)] CardId[]? CardsA,
    [property: Key(3)] SupplyChipId[]? ChipsA, [property: Key(4)] CardId[]? CardsB, [property: Key(5)] SupplyChipId[]? ChipsB)
    : IGameViewTemporaryEvent, ISeatEvent;

public sealed class IGameViewTemporaryEventFormatter : UnionFormatter<IGameViewTemporaryEvent>
{
    public IGameViewTemporaryEventFormatter()
    {
        Add<Synced>(0);
        Add<SelectRole>(1);
        Add<SelectOrder>(2);
        Add<DiceRollStart>(3);
        Add<DiceRollStop>(4);
        Add<TakeActionSelectMenu>(5);
        Add<SelectAbandonSupplyChip>(6);
        Add<SelectContainerSharingState>(7);
    }
}
