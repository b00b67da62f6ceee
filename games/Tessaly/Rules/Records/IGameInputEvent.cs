using MessagePack;

namespace GameScene.Tessaly;

/// <summary>Everything that the members of a game send each other.</summary>
[MessagePackFormatter(typeof(IGameInputEventFormatter))]
public interface IGameInputEvent : IInGameEvent;

/// <summary>What can be done while actions are taken.</summary>
public interface IActionInput : IGameInputEvent, ISeatEvent;

/// <param name="Role">None to let the others choose first.</param>
[MessagePackObject]
public sealed record InputAssignRole([property: Key(0)] PlayerId Player, [property: Key(1)] Role? Role) : IGameInputEvent, ISeatEvent;

/// <param name="OrderIndex">From 0.</param>
[MessagePackObject]
public sealed record InputDecidePlayerOrder([property: Key(0)] PlayerId Player, [property: Key(1)] int OrderIndex)
    : IGameInputEvent, ISeatEvent;

[MessagePackObject]
public sealed record InputMoveRobot([property: Key(0)] PlayerId Player, [property: Key(1)] int Step) : IGameInputEvent, ISeatEvent;

/// <summary>The card is spent, and the dice are rolled.</summary>
[MessagePackObject]
public sealed record InputRollDice([property: Key(0)] PlayerId Player, [property: Key(1)] CardId CardId) : IGameInputEvent, ISeatEvent;

[MessagePackObject]
public sealed record InputReRollDice([property: Key(0)] PlayerId Player, [property: Key(1)] bool ReRoll) : IGameInputEvent, ISeatEvent;

/// <summary>Its code is its own, so that the room can forget what was taken back.</summary>
[MessagePackObject]
public sealed record InputTakeAction(
    [property: Key(0)] CommandCode Code, [property: Key(1)] PlayerId Player, [property: Key(2)] ActionCommand? Command) : IActionInput;

/// <summary>Takes the latest action back.</summary>
[MessagePackObject]
public sealed record InputRevertAction([property: Key(0)] CommandCode Code, [property: Key(1)] PlayerId Player) : IActionInput;

[MessagePackObject]
public sealed record InputCommitAction([property: Key(0)] PlayerId Player) : IActionInput;

/// <param name="Draw">Or the turn ends.</param>
[MessagePackObject]
public sealed record InputReplenishOxygen([property: Key(0)] PlayerId Player, [property: Key(1)] bool Draw) : IGameInputEvent, ISeatEvent;

/// <summary>Something for the others to see and not to keep.</summary>
[MessagePackObject]
public sealed record InputViewTemporaryEvent([property: Key(0)] IGameViewTemporaryEvent? Event)
    : IGameInputEvent, ITemporaryInput<IGameViewTemporaryEvent>
{
    [IgnoreMember]
    public CommandCode Code => EventCode.Volatile;
}

[MessagePackObject]
public sealed record InputResultClose([property: Key(0)] UserId User) : IGameInputEvent, IUserEvent;

[MessagePackObject]
public sealed record InputResultCloseAll([property: Key(0)] UserId[] Users) : IGameInputEvent, IEveryoneChoiceFinishEvent;

[MessagePackObject]
public sealed record InputPutMyPlayerObject([property: Key(0)] UserId User) : IGameInputEvent, IUserEvent;

[MessagePackObject]
public sealed record InputPutMyPlayerObjectAll([property: Key(0)] UserId[] Users) : IGameInputEvent, IEveryoneChoiceFinishEvent;

public sealed class IGameInputEventFormatter : UnionFormatter<IGameInputEvent>
{
    public IGameInputEventFormatter()
    {
        Add<InputAssignRole>(0);
        Add<InputDecidePlayerOrder>(1);
        Add<InputMoveRobot>(2);
        Add<InputRollDice>(4);
        Add<InputReRollDice>(5);
        Add<InputTakeAction>(6);
        Add<InputRevertAction>(7);
        Add<InputCommitAction>(8);
        Add<InputReplenishOxygen>(9);
        Add<InputViewTemporaryEvent>(10);
        Add<InputResultClose>(11);
        Add<InputResultCloseAll>(12);
        Add<InputPutMyPlayerObject>(13);
        Add<InputPutMyPlayerObjectAll>(14);
    }
}
