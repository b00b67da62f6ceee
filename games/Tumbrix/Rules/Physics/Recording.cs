using MessagePack;

namespace PhysicsSimulator;

/// <summary>A piece in a simulation, whatever the game takes it for.</summary>
[MessagePackObject]
public readonly record struct PhysicsObjectId([property: Key(0)] int Value) : IComparable<PhysicsObjectId>, IComparable
{
    public int CompareTo(PhysicsObjectId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString();
}

/// <summary>Where a piece is, and how it is turned.</summary>
[MessagePackObject]
public readonly record struct Posture([property: Key(0)] Vector3 Position, [property: Key(1)] Quaternion Rotation);

/// <param name="Frame">The step of the simulation.</param>
/// <param name="Velocity">In units a second.</param>
[MessagePackObject]
public sealed record PostureAnimationKeyFrame(
    [property: Key(0)] int Frame, [property: Key(1)] Posture Posture, [property: Key(2)] Vector3 Velocity);

/// <summary>The way of one piece.</summary>
/// <param name="Frames">Later ones have higher numbers.</param>
/// <param name="Dropped">The step in which it fell too deep to count any more, or -1.</param>
[MessagePackObject]
public sealed record PostureAnimation(
    [property: Key(0)] PostureAnimationKeyFrame[] Frames, [property: Key(1)] int Dropped)
{
    [IgnoreMember]
    public Posture FirstPosture => Frames[0].Posture;

    [IgnoreMember]
    public Posture LastPosture => Frames[^1].Posture;

    [IgnoreMember]
    public int LastFrame => Frames[^1].Frame;

    [IgnoreMember]
    public bool IsDrop => Dropped > 0;
}

/// <summary>What came of a move: one member simulates it, and all others show and apply the same record.</summary>
[MessagePackObject]
public sealed record SceneAnimation([property: Key(0)] Dictionary<PhysicsObjectId, PostureAnimation> Objects)
{
    [IgnoreMember]
    public int MaxFrame => Objects.Values.Select(way => way.LastFrame).DefaultIfEmpty(0).Max();

    [IgnoreMember]
    public float Seconds => MaxFrame * PhysicsSimulationConfig.DeltaTime;

    [IgnoreMember]
    public bool AnyDrop => Objects.Values.Any(way => way.IsDrop);
}
