using MessagePack;

namespace GameScene.Ferrow;

public enum FinishType
{
    Correct,
    Wrong,
    TimeUp,
}

/// <summary>Everything that the members of a game send each other.</summary>
[MessagePackFormatter(typeof(IGameInputEventFormatter))]
public interface IGameInputEvent : IInGameEvent;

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

/// <summary>A seat is done with its round.</summary>
/// <param name="Time">In milliseconds since the round began for its sender.</param>
/// <param name="TileSet">How its tiles lie now.</param>
/// <param name="Type">As its sender sees it. Whether the tiles are right, the board sees itself.</param>
[MessagePackObject]
public sealed record InputFinish(
    [property: Key(0)] PlayerId Player, [property: Key(1)] long Time, [property: Key(2)] TileSetSyncData? TileSet,
    [property: Key(3)] FinishType Type) : IGameInputEvent, ISeatEvent;

/// <summary>This user's device has shown all that comes before the next round.</summary>
[MessagePackObject]
public sealed record InputRoundStartSync([property: Key(0)] UserId User) : IGameInputEvent, IUserEvent;

/// <summary>All devices are ready: the round begins.</summary>
[MessagePackObject]
public sealed record InputRoundStartSyncAll([property: Key(0)] UserId[] Users) : IGameInputEvent, IEveryoneChoiceFinishEvent;

public sealed class IGameInputEventFormatter : UnionFormatter<IGameInputEvent>
{
    public IGameInputEventFormatter()
    {
        Add<InputViewTemporaryEvent>(0);
        Add<InputResultClose>(1);
        Add<InputResultCloseAll>(2);
        Add<InputFinish>(3);
        Add<InputRoundStartSync>(4);
        Add<InputRoundStartSyncAll>(5);
    }
}
