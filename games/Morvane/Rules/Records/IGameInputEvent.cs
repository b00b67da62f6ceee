/*
 * Defines the inputs that travel between members and how they are packed. Moves name a seat, while
 * placing an explorer and closing the result name a user. The keys give the place of each value in
 * a message and the formatter's numbers tell the types apart, so sender and receiver must agree on
 * both.
 */
using MessagePack;

namespace GameScene.Morvane;

/// <summary>Everything that the members of a game send each other.</summary>
[MessagePackFormatter(typeof(IGameInputEventFormatter))]
public interface IGameInputEvent : IInGameEvent;

/// <summary>
/// True means turning back, false going on.
/// </summary>
[MessagePackObject]
public sealed record InputChangeDirection([property: Key(0)] PlayerId Player, [property: Key(1)] bool ChangeDirection)
    : IGameInputEvent, ISeatEvent;

/// <summary>The faces were drawn by the device that rolled.</summary>
[MessagePackObject]
public sealed record InputRollDiceAndMove([property: Key(0)] PlayerId Player, [property: Key(1)] int[] Dice)
    : IGameInputEvent, ISeatEvent;

/// <summary>
/// The operation may be null; the flow then takes it as doing nothing.
/// </summary>
[MessagePackObject]
public sealed record InputSearch([property: Key(0)] PlayerId Player, [property: Key(1)] SearchOperation? Operation)
    : IGameInputEvent, ISeatEvent;

/// <summary>Something for the others to see and not to keep.</summary>
[MessagePackObject]
public sealed record InputViewTemporaryEvent([property: Key(0)] IGameViewTemporaryEvent? Event)
    : IGameInputEvent, ITemporaryInput<IGameViewTemporaryEvent>
{
    /// <summary>
    /// Worked out from the event and therefore not sent. A null event matches no marker and counts
    /// as volatile.
    /// </summary>
    [IgnoreMember]
    public CommandCode Code => Event is ILocalOnlyGameViewTemporaryEvent ? EventCode.Local : EventCode.Volatile;
}

[MessagePackObject]
public sealed record InputResultClose([property: Key(0)] UserId User) : IGameInputEvent, IUserEvent;

/// <summary>
/// Carries the users as a group, where the event above speaks for one.
/// </summary>
[MessagePackObject]
public sealed record InputResultCloseAll([property: Key(0)] UserId[] Users) : IGameInputEvent, IEveryoneChoiceFinishEvent;

[MessagePackObject]
public sealed record InputPutMyExplorer([property: Key(0)] UserId User) : IGameInputEvent, IUserEvent;

[MessagePackObject]
public sealed record InputPutMyExplorerAll([property: Key(0)] UserId[] Users) : IGameInputEvent, IEveryoneChoiceFinishEvent;

public sealed class IGameInputEventFormatter : UnionFormatter<IGameInputEvent>
{
    public IGameInputEventFormatter()
    {
        // Each number stands for one type in the messages. Swapping or reusing one would make a
        // member with the other numbering read a message as the wrong type, so a new event needs a
        // number of its own.
        Add<InputChangeDirection>(0);
        Add<InputRollDiceAndMove>(1);
        Add<InputSearch>(2);
        Add<InputViewTemporaryEvent>(3);
        Add<InputResultClose>(4);
        Add<InputResultCloseAll>(5);
        Add<InputPutMyExplorer>(6);
        Add<InputPutMyExplorerAll>(7);
    }
}
