/*
 * Defines the messages of a game as MessagePack records behind one interface, so that a sender and
 * a receiver can handle them all as IGameInputEvent. Each record numbers its own fields with Key,
 * and IGameInputEventFormatter gives each record type the number that tells it apart from the
 * others. Both kinds of number belong to the serialized format, so members that play together must
 * agree on them.
 */
using MessagePack;

namespace GameScene.Krandel;

/// <summary>Everything that the members of a game send each other.</summary>
[MessagePackFormatter(typeof(IGameInputEventFormatter))]
public interface IGameInputEvent : IInGameEvent;

/// <summary>Something to see and not to keep.</summary>
[MessagePackObject]
public sealed record InputViewTemporaryEvent([property: Key(0)] IGameViewTemporaryEvent? Event)
    : IGameInputEvent, ITemporaryInput<IGameViewTemporaryEvent>
{
    /// <summary>
    /// Follows from the type alone, so it is left out of the serialized data.
    /// </summary>
    [IgnoreMember]
    public CommandCode Code => EventCode.Volatile;
}

[MessagePackObject]
public sealed record InputResultClose([property: Key(0)] UserId User) : IGameInputEvent, IUserEvent;

[MessagePackObject]
public sealed record InputResultCloseAll([property: Key(0)] UserId[] Users) : IGameInputEvent, IEveryoneChoiceFinishEvent;

[MessagePackObject]
public sealed record InputActionUpdateKrandel([property: Key(0)] PlayerId Player) : IGameInputEvent, ISeatEvent;

[MessagePackObject]
public sealed record InputActionTakeCard([property: Key(0)] PlayerId Player) : IGameInputEvent, ISeatEvent;

/// <summary>
/// Names the card by its id, not its value; QuickActionNpc offers one such event for each card in
/// the hand.
/// </summary>
[MessagePackObject]
public sealed record InputDiscardCard([property: Key(0)] PlayerId Player, [property: Key(1)] CardId Card) : IGameInputEvent, ISeatEvent;

/// <summary>
/// Carries no amount, unlike a raise.
/// </summary>
[MessagePackObject]
public sealed record InputBetCall([property: Key(0)] PlayerId Player) : IGameInputEvent, ISeatEvent;

/// <param name="RaiseTo">The whole bet, with what lies there already.</param>
[MessagePackObject]
public sealed record InputBetRaise([property: Key(0)] PlayerId Player, [property: Key(1)] int RaiseTo) : IGameInputEvent, ISeatEvent;

[MessagePackObject]
public sealed record InputBetPass([property: Key(0)] PlayerId Player) : IGameInputEvent, ISeatEvent;

/// <param name="Target">Who is to win.</param>
[MessagePackObject]
public sealed record InputBetOnPlayer(
    [property: Key(0)] PlayerId Player, [property: Key(1)] PlayerId Target, [property: Key(2)] int Bet) : IGameInputEvent, ISeatEvent;

/// <summary>
/// A new kind of event needs an entry here as well as its record, under a number that no other
/// entry has.
/// </summary>
public sealed class IGameInputEventFormatter : UnionFormatter<IGameInputEvent>
{
    public IGameInputEventFormatter()
    {
        Add<InputViewTemporaryEvent>(0);
        Add<InputResultClose>(1);
        Add<InputResultCloseAll>(2);
        Add<InputActionUpdateKrandel>(3);
        Add<InputActionTakeCard>(4);
        Add<InputDiscardCard>(5);
        Add<InputBetCall>(6);
        Add<InputBetRaise>(7);
        Add<InputBetPass>(8);
        Add<InputBetOnPlayer>(9);
    }
}
