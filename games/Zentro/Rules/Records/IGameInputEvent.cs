/*
 * Carries the choices of players and users between the members of a game as MessagePack data. The
 * four card moves name their seat and are also what the computer players return; the other records
 * wrap a passing view event or report closed results. IGameInputEventFormatter ties each record to
 * a number, by which a value declared only as IGameInputEvent finds its type again.
 */
using MessagePack;

namespace GameScene.Zentro;

/// <summary>Everything that the members of a game send each other.</summary>
[MessagePackFormatter(typeof(IGameInputEventFormatter))]
public interface IGameInputEvent : IInGameEvent;

[MessagePackObject]
public sealed record InputDrawCardFromPile([property: Key(0)] PlayerId Player) : IGameInputEvent, ISeatEvent;

[MessagePackObject]
public sealed record InputTakeCardFromMarket([property: Key(0)] PlayerId Player, [property: Key(1)] CardId Card)
    : IGameInputEvent, ISeatEvent;

[MessagePackObject]
public sealed record InputPutCardToMarket([property: Key(0)] PlayerId Player, [property: Key(1)] CardId Card)
    : IGameInputEvent, ISeatEvent;

[MessagePackObject]
public sealed record InputPutCardToEstablished([property: Key(0)] PlayerId Player, [property: Key(1)] CardId Card)
    : IGameInputEvent, ISeatEvent;

/// <summary>Something to see and not to keep.</summary>
[MessagePackObject]
public sealed record InputViewTemporaryEvent([property: Key(0)] IGameViewTemporaryEvent? Event)
    : IGameInputEvent, ITemporaryInput<IGameViewTemporaryEvent>
{
    /// <summary>
    /// Worked out from Event, so it is not serialized. SelectCardState gives Local and SelectCard
    /// gives Volatile; a null Event fails the type test and gives Volatile too.
    /// </summary>
    [IgnoreMember]
    public CommandCode Code => Event is ILocalOnlyGameViewTemporaryEvent ? EventCode.Local : EventCode.Volatile;
}

[MessagePackObject]
public sealed record InputResultClose([property: Key(0)] UserId User) : IGameInputEvent, IUserEvent;

[MessagePackObject]
public sealed record InputResultCloseAll([property: Key(0)] UserId[] Users) : IGameInputEvent, IEveryoneChoiceFinishEvent;

public sealed class IGameInputEventFormatter : UnionFormatter<IGameInputEvent>
{
    public IGameInputEventFormatter()
    {
        // These numbers are part of the message format: members must agree on them, so a new
        // record takes a free one, such as 7, and the old ones stay.
        Add<InputDrawCardFromPile>(0);
        Add<InputTakeCardFromMarket>(1);
        Add<InputPutCardToMarket>(2);
        Add<InputPutCardToEstablished>(3);
        Add<InputViewTemporaryEvent>(4);
        Add<InputResultClose>(5);
        Add<InputResultCloseAll>(6);
    }
}
