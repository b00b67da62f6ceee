using MessagePack;
using PhysicsSimulator;

namespace GameScene.Tumbrix;

/// <summary>Everything that the members of a game send each other.</summary>
[MessagePackFormatter(typeof(IGameInputEventFormatter))]
public interface IGameInputEvent : IInGameEvent;

/// <summary>What the turn player does with the three pieces of the turn.</summary>
public interface IPutMove : IGameInputEvent, ISeatEvent;

/// <summary>A piece was put somewhere. Until all three are confirmed it can be put elsewhere; its code is its own, so that it can be taken back.</summary>
public interface IPlacement : IPutMove
{
    PutObjectState Step { get; }

    Vector3 Position { get; }

    Quaternion Rotation { get; }

    Posture Posture => new(Position, Rotation);
}

/// <summary>What a move makes fall, as the host has simulated it.</summary>
public interface IOutcome : IGameInputEvent, IHostEvent
{
    SceneAnimation? SceneAnimation { get; }
}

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

/// <param name="NeedsDrumRoll">The sender expects that the pile may shake.</param>
[MessagePackObject]
public sealed record InputRemoveHuman(
    [property: Key(0)] PlayerId Player, [property: Key(1)] HumanId HumanId, [property: Key(2)] bool NeedsDrumRoll) : IGameInputEvent, ISeatEvent;

[MessagePackObject]
public sealed record InputRemoveHumanSimulation([property: Key(0)] SceneAnimation? SceneAnimation) : IOutcome;

[MessagePackObject]
public sealed record InputPutObjectsLumber(
    [property: Key(0)] CommandCode Code, [property: Key(1)] LumberId Id, [property: Key(2)] Vector3 Position,
    [property: Key(3)] Quaternion Rotation, [property: Key(4)] PlayerId Player) : IPlacement
{
    [IgnoreMember]
    public PutObjectState Step => PutObjectState.PutLumber;
}

[MessagePackObject]
public sealed record InputPutObjectsHuman(
    [property: Key(0)] CommandCode Code, [property: Key(1)] HumanId Id, [property: Key(2)] Vector3 Position,
    [property: Key(3)] Quaternion Rotation, [property: Key(4)] PlayerId Player) : IPlacement
{
    [IgnoreMember]
    public PutObjectState Step => PutObjectState.PutHuman;
}

[MessagePackObject]
public sealed record InputPutObjectsChest(
    [property: Key(0)] CommandCode Code, [property: Key(1)] ChestId Id, [property: Key(2)] Vector3 Position,
    [property: Key(3)] Quaternion Rotation, [property: Key(4)] PlayerId Player) : IPlacement
{
    [IgnoreMember]
    public PutObjectState Step => PutObjectState.PutChest;
}

/// <summary>Confirms the three pieces as they were put last.</summary>
[MessagePackObject]
public sealed record InputPutObjectsApply([property: Key(0)] PlayerId Player) : IPutMove;

[MessagePackObject]
public sealed record InputPutObjectsSimulation([property: Key(0)] SceneAnimation? SceneAnimation) : IOutcome;

public sealed class IGameInputEventFormatter : UnionFormatter<IGameInputEvent>
{
    public IGameInputEventFormatter()
    {
        Add<InputViewTemporaryEvent>(0);
        Add<InputResultClose>(1);
        Add<InputResultCloseAll>(2);
        Add<InputRemoveHuman>(3);
        Add<InputRemoveHumanSimulation>(4);
        Add<InputPutObjectsLumber>(5);
        Add<InputPutObjectsHuman>(6);
        Add<InputPutObjectsChest>(7);
        Add<InputPutObjectsApply>(8);
        Add<InputPutObjectsSimulation>(9);
    }
}
