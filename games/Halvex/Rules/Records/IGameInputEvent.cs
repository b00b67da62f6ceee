using MessagePack;

namespace GameScene.Halvex;

/// <summary>Everything that the members of a game send each other.</summary>
[MessagePackFormatter(typeof(IGameInputEventFormatter))]
public interface IGameInputEvent : IInGameEvent;

/// <summary>Something to see and not to keep.</summary>
[MessagePackObject]
public sealed record InputViewTemporaryEvent([property: Key(0)] IGameViewTemporaryEvent? Event)
    : IGameInputEvent, ITemporaryInput<IGameViewTemporaryEvent>
{
    [IgnoreMember]
    public CommandCode Code => Event is PreviewOrientation ? EventCode.Local : EventCode.Volatile;
}

[MessagePackObject]
public sealed record InputResultClose([property: Key(0)] UserId User) : IGameInputEvent, IUserEvent;

[MessagePackObject]
public sealed record InputResultCloseAll([property: Key(0)] UserId[] Users) : IGameInputEvent, IEveryoneChoiceFinishEvent;

/// <summary>Before the first turn of a round.</summary>
/// <param name="ChangeOrientation">All cards of the hand are turned over; otherwise it stays as it was dealt.</param>
[MessagePackObject]
public sealed record InputChangeCardsOrientation([property: Key(0)] PlayerId Player, [property: Key(1)] bool ChangeOrientation)
    : IGameInputEvent, ISeatEvent;

[MessagePackObject]
public sealed record InputMove([property: Key(0)] PlayerId Player, [property: Key(1)] Move? Move) : IGameInputEvent, ISeatEvent;

public sealed class IGameInputEventFormatter : UnionFormatter<IGameInputEvent>
{
    public IGameInputEventFormatter()
    {
        Add<InputViewTemporaryEvent>(0);
        Add<InputResultClose>(1);
        Add<InputResultCloseAll>(2);
        Add<InputChangeCardsOrientation>(3);
        Add<InputMove>(4);
    }
}
