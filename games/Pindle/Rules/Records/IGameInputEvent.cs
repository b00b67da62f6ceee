using MessagePack;

namespace GameScene.Pindle;

/// <summary>Everything that the members of a game send each other.</summary>
[MessagePackFormatter(typeof(IGameInputEventFormatter))]
public interface IGameInputEvent : IInGameEvent;

/// <summary>What the face maker and the guessers do.</summary>
public interface IMove : IGameInputEvent, ISeatEvent;

/// <summary>Something for the others to see and not to keep.</summary>
[MessagePackObject]
public sealed record InputViewTemporaryEvent([property: Key(0)] IGameViewTemporaryEvent? Event)
    : IGameInputEvent, ITemporaryInput<IGameViewTemporaryEvent>
{
    [IgnoreMember]
    public CommandCode Code => EventCode.Volatile;
}

/// <summary>A chip lies on the face now. Its code is its own, so that the room keeps only the latest of each chip.</summary>
[MessagePackObject]
public sealed record InputMakeFaceParts(
    [property: Key(0)] CommandCode Code, [property: Key(1)] PlayerId Player, [property: Key(2)] ChipLayout? ChipLayout) : IMove;

[MessagePackObject]
public sealed record InputMakeFaceFinish([property: Key(0)] PlayerId Player) : IMove;

/// <param name="Time">The milliseconds that it took: the fastest counts first, whatever way its record went.</param>
[MessagePackObject]
public sealed record InputGuess([property: Key(0)] PlayerId Player, [property: Key(1)] CardId Card, [property: Key(2)] int Time) : IMove;

[MessagePackObject]
public sealed record InputResultClose([property: Key(0)] UserId User) : IGameInputEvent, IUserEvent;

[MessagePackObject]
public sealed record InputResultCloseAll([property: Key(0)] UserId[] Users) : IGameInputEvent, IEveryoneChoiceFinishEvent;

/// <summary>A chip was taken off the face.</summary>
[MessagePackObject]
public sealed record InputMakeFacePartsRelease(
    [property: Key(0)] CommandCode Code, [property: Key(1)] PlayerId Player, [property: Key(2)] ChipId Chip) : IMove;

public sealed class IGameInputEventFormatter : UnionFormatter<IGameInputEvent>
{
    public IGameInputEventFormatter()
    {
        Add<InputViewTemporaryEvent>(0);
        Add<InputMakeFaceParts>(1);
        Add<InputMakeFaceFinish>(2);
        Add<InputGuess>(3);
        Add<InputResultClose>(4);
        Add<InputResultCloseAll>(5);
        Add<InputMakeFacePartsRelease>(6);
    }
}
