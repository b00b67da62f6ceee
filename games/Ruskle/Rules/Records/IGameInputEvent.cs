using MessagePack;

namespace GameScene.Ruskle;

/// <summary>Everything that the members of a game send each other.</summary>
[MessagePackFormatter(typeof(IGameInputEventFormatter))]
public interface IGameInputEvent : IInGameEvent;

/// <summary>What the impostor says at the end.</summary>
public interface IAnswerInput : IGameInputEvent, ISeatEvent;

/// <summary>Something for the others to see and not to keep.</summary>
[MessagePackObject]
public sealed record InputViewTemporaryEvent([property: Key(0)] IGameViewTemporaryEvent? Event)
    : IGameInputEvent, ITemporaryInput<IGameViewTemporaryEvent>
{
    [IgnoreMember]
    public CommandCode Code => EventCode.Volatile;
}

/// <param name="Category">None for any.</param>
[MessagePackObject]
public sealed record InputChooseCategory([property: Key(0)] PlayerId Player, [property: Key(1)] CategoryId? Category)
    : IGameInputEvent, ISeatEvent;

/// <param name="LineStroke">Without points where nothing was drawn.</param>
[MessagePackObject]
public sealed record InputDraw([property: Key(0)] PlayerId Player, [property: Key(1)] LineStroke? LineStroke) : IGameInputEvent, ISeatEvent;

/// <param name="To">None for nobody.</param>
[MessagePackObject]
public sealed record InputVote([property: Key(0)] PlayerId Player, [property: Key(1)] PlayerId? To) : IGameInputEvent, ISeatEvent;

/// <param name="Title">None for no idea.</param>
[MessagePackObject]
public sealed record InputAnswerTitle([property: Key(0)] PlayerId Player, [property: Key(1)] TitleId? Title) : IAnswerInput;

/// <summary>The impostor has the device in hand.</summary>
[MessagePackObject]
public sealed record InputAnswerTitleReady([property: Key(0)] PlayerId Player) : IAnswerInput;

[MessagePackObject]
public sealed record InputResultClose([property: Key(0)] UserId User) : IGameInputEvent, IUserEvent;

[MessagePackObject]
public sealed record InputResultCloseAll([property: Key(0)] UserId[] Users) : IGameInputEvent, IEveryoneChoiceFinishEvent;

public sealed class IGameInputEventFormatter : UnionFormatter<IGameInputEvent>
{
    public IGameInputEventFormatter()
    {
        Add<InputViewTemporaryEvent>(0);
        Add<InputChooseCategory>(1);
        Add<InputDraw>(2);
        Add<InputVote>(3);
        Add<InputAnswerTitle>(4);
        Add<InputResultClose>(5);
        Add<InputResultCloseAll>(6);
        Add<InputAnswerTitleReady>(7);
    }
}
