using MessagePack;
using VelkCore;

namespace GameScene.Glimmet;

/// <summary>Everything that the members of a game send each other.</summary>
[MessagePackFormatter(typeof(IGameInputEventFormatter))]
public interface IGameInputEvent : IInGameEvent;

/// <summary>What those who search for lines do.</summary>
public interface ISearchMove : IGameInputEvent, ISeatEvent;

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

/// <summary>The lines that a seat hides, in the picture that it has chosen.</summary>
[MessagePackObject]
public sealed record InputMakeDifference(
    [property: Key(0)] PlayerId Player, [property: Key(1)] IllustId Illust, [property: Key(2)] LineStroke?[]? LineStrokes)
    : IGameInputEvent, ISeatEvent;

/// <summary>A seat's device has shown all that came before a search, or after it.</summary>
[MessagePackObject]
public sealed record InputRoundStartSync([property: Key(0)] PlayerId Player) : IGameInputEvent, ISeatEvent;

/// <summary>A seat claims to see a line. The first claim counts; the others wait until it has been answered.</summary>
/// <param name="SequenceNumber">How many claims have counted in this round so far: one that was made for an earlier number comes too late.</param>
/// <param name="Timestamp">The milliseconds of the round in which it was made.</param>
[MessagePackObject]
public sealed record InputSpotDifferenceChallenge(
    [property: Key(0)] PlayerId Player, [property: Key(1)] int SequenceNumber, [property: Key(2)] long Timestamp) : ISearchMove;

/// <summary>Where the line is, from whoever claimed to see it.</summary>
[MessagePackObject]
public sealed record InputSpot([property: Key(0)] PlayerId Player, [property: Key(1)] Vector2 Position) : ISearchMove;

/// <summary>A seat searches no longer in this round.</summary>
[MessagePackObject]
public sealed record InputSpotDifferenceFinished([property: Key(0)] PlayerId Player) : ISearchMove;

/// <summary>At a shared device: whose turn it is to draw has it in hand, and all others have closed their eyes.</summary>
[MessagePackObject]
public sealed record InputOfflineWaitMakeStart([property: Key(0)] PlayerId Player) : IGameInputEvent, ISeatEvent;

/// <summary>And now they have opened them.</summary>
[MessagePackObject]
public sealed record InputOfflineWaitMakeFinish([property: Key(0)] PlayerId Player) : IGameInputEvent, ISeatEvent;

public sealed class IGameInputEventFormatter : UnionFormatter<IGameInputEvent>
{
    public IGameInputEventFormatter()
    {
        Add<InputViewTemporaryEvent>(0);
        Add<InputResultClose>(1);
        Add<InputResultCloseAll>(2);
        Add<InputMakeDifference>(3);
        Add<InputRoundStartSync>(4);
        Add<InputSpotDifferenceChallenge>(7);
        Add<InputSpot>(9);
        Add<InputSpotDifferenceFinished>(10);
        Add<InputOfflineWaitMakeStart>(11);
        Add<InputOfflineWaitMakeFinish>(12);
    }
}
