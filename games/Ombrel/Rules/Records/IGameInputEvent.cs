/*
 * Defines the messages that devices exchange in a game: a passing view event, a bid, and the
 * closing of the result by one user or by several. The formatter at the end gives each record type
 * a number.
 */
using MessagePack;

namespace GameScene.Ombrel;

/// <summary>Everything that the members of a game send each other.</summary>
[MessagePackFormatter(typeof(IGameInputEventFormatter))]
public interface IGameInputEvent : IInGameEvent;

/// <summary>Something for the others to see and not to keep.</summary>
[MessagePackObject]
public sealed record InputViewTemporaryEvent([property: Key(0)] IGameViewTemporaryEvent? Event)
    : IGameInputEvent, ITemporaryInput<IGameViewTemporaryEvent>
{
    /// <summary>
    /// Follows from the type alone, so it stays out of the serialized data.
    /// </summary>
    [IgnoreMember]
    public CommandCode Code => EventCode.Volatile;
}

/// <param name="Stones">None for a pass.</param>
[MessagePackObject]
public sealed record InputBid([property: Key(0)] PlayerId Player, [property: Key(1)] IReadOnlyList<StoneId> Stones)
    : IGameInputEvent, ISeatEvent
{
    [IgnoreMember]
    public CommandCode Code => EventCode.InGame;

    /// <summary>
    /// The fallback lets a bid whose list is null still be printed, like a pass.
    /// </summary>
    public override string ToString() => $"{Player} bids {string.Join(' ', Stones ?? [])}";
}

[MessagePackObject]
public sealed record InputResultClose([property: Key(0)] UserId User) : IGameInputEvent, IUserEvent;

[MessagePackObject]
public sealed record InputResultCloseAll([property: Key(0)] UserId[] Users) : IGameInputEvent, IEveryoneChoiceFinishEvent;

public sealed class IGameInputEventFormatter : UnionFormatter<IGameInputEvent>
{
    public IGameInputEventFormatter()
    {
        // Sender and receiver must agree on these numbers, so a new type needs an unused one and
        // the present ones must not be swapped.
        Add<InputViewTemporaryEvent>(0);
        Add<InputBid>(1);
        Add<InputResultClose>(2);
        Add<InputResultCloseAll>(3);
    }
}
