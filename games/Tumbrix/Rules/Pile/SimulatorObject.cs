using PhysicsSimulator;

namespace GameScene.Tumbrix;

/// <summary>A piece on the pile, and where it stands. Physics gives it a new number each time it is placed.</summary>
public abstract record SimulatorObject(PhysicsObjectId PhysicsObjectId, Posture Posture)
{
    public abstract PieceShape Shape { get; }

    public Vector3 Position => Posture.Position;

    public Quaternion Rotation => Posture.Rotation;
}

public sealed record SimulatorHuman(PhysicsObjectId PhysicsObjectId, HumanId HumanId, Posture Posture)
    : SimulatorObject(PhysicsObjectId, Posture)
{
    public override PieceShape Shape => PieceShape.Human;
}

public sealed record SimulatorLumber(PhysicsObjectId PhysicsObjectId, LumberId LumberId, Posture Posture)
    : SimulatorObject(PhysicsObjectId, Posture)
{
    public override PieceShape Shape => PieceShape.Lumber;
}

public sealed record SimulatorChest(PhysicsObjectId PhysicsObjectId, ChestId ChestId, Posture Posture)
    : SimulatorObject(PhysicsObjectId, Posture)
{
    public override PieceShape Shape => PieceShape.Chest;
}

/// <summary>The three pieces of a turn, as they were placed.</summary>
public sealed record PutPieces(SimulatorLumber Lumber, SimulatorHuman Human, SimulatorChest Chest)
{
    public SimulatorObject[] All => [Lumber, Human, Chest];
}

public sealed record SimulationResult(
    IReadOnlyList<LumberId> DroppedLumbers, IReadOnlyList<ChestId> DroppedChests, IReadOnlyList<HumanId> DroppedHumans) : ISimulationResult
{
    public static SimulationResult Nothing { get; } = new([], [], []);

    public bool HasDroppedAnyObject => DroppedLumbers.Count + DroppedChests.Count + DroppedHumans.Count > 0;
}
