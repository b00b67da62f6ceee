using PhysicsSimulator;

namespace GameScene.Tumbrix;

/// <summary>Where a piece would stand, and whether it may.</summary>
/// <param name="Position">On the highest thing below it.</param>
/// <param name="IsSupported">It stands on what it has to stand on.</param>
/// <param name="HasConflict">A person or a chest is below it.</param>
public readonly record struct Seating(Vector3 Position, bool IsSupported, bool HasConflict)
{
    public bool IsOk => IsSupported && !HasConflict;
}

/// <summary>
/// Lets pieces down onto the pile from above, with their real shapes. The first plank has to lie on the raft, later ones on others, person and chest on the
/// plank of this turn; and nothing may lie above a person or a chest.
/// </summary>
public sealed class PlacementTest : IDisposable
{
    private const float HighAbove = 100;

    /// <summary>So that a piece doesn't begin inside of what it stands on.</summary>
    private const float Margin = 0.001f;

    private readonly PhysicsWorld world = new(PhysicsSettings.Stacking);
    private readonly List<PhysicsHit> hits = [];
    private readonly Dictionary<PutObjectState, PhysicsBody> placed = [];
    private readonly bool existsLumber;

    public PlacementTest(SimulatorWrapper pile)
    {
        world.Add(PhysicsShape.Box(pile.Raft.Size), pile.Raft.Position, Quaternion.Identity, isFixed: true, pile.Raft);
        foreach (var piece in pile.Objects)
            world.Add(piece.Shape.Body, piece.Position, piece.Rotation, isFixed: true, piece.Shape);
        existsLumber = pile.Lumbers.Count > 0;
    }

    public static PieceShape ShapeOf(PutObjectState step) => step switch
    {
        PutObjectState.PutLumber => PieceShape.Lumber,
        PutObjectState.PutHuman => PieceShape.Human,
        PutObjectState.PutChest => PieceShape.Chest,
        _ => throw new ArgumentOutOfRangeException(nameof(step), step, null),
    };

    /// <param name="position">Its height doesn't matter.</param>
    public Seating PutOnGround(PutObjectState step, Vector3 position, Quaternion rotation)
    {
        var shape = ShapeOf(step);
        var start = position with { Y = HighAbove };
        world.Sweep(shape.Body, start, rotation, -Vector3.UnitY, hits);
        var hasConflict = hits.Exists(hit => Is(hit, PieceShape.Human) || Is(hit, PieceShape.Chest));
        hits.RemoveAll(hit => hit.Body.Owner is not Raft && !Is(hit, PieceShape.Lumber));
        var height = hits.Count > 0 ? start.Y - hits[0].Distance : Raft.Top + shape.Half;
        var lift = step == PutObjectState.PutLumber ? SimulatorWrapper.LiftLumber : SimulatorWrapper.LiftHumanOrChest;
        return new Seating(start with { Y = height - PieceShape.Contact + Margin + lift }, IsSupported(step, start), hasConflict);
    }

    /// <summary>Whether there is anything but the sea below a place.</summary>
    public bool IsOverPile(Vector3 place)
    {
        world.RayCast(new Ray(place with { Y = HighAbove }, -Vector3.UnitY), hits);
        return hits.Count > 0;
    }

    /// <summary>From now on it belongs to the pile below the next pieces.</summary>
    public void Place(PutObjectState step, Posture posture)
    {
        Take(step);
        var shape = ShapeOf(step);
        placed[step] = world.Add(shape.Body, posture.Position, posture.Rotation, isFixed: true, shape);
    }

    public void Take(PutObjectState step)
    {
        if (placed.Remove(step, out var body))
            body.Remove();
    }

    public void Dispose() => world.Dispose();

    private static bool Is(PhysicsHit hit, PieceShape shape) => hit.Body.Owner as PieceShape == shape;

    private bool IsSupported(PutObjectState step, Vector3 start)
    {
        if (step == PutObjectState.PutLumber)
            return hits.Exists(hit => Is(hit, PieceShape.Lumber) == existsLumber);
        var plank = placed.GetValueOrDefault(PutObjectState.PutLumber);
        world.RayCast(new Ray(start, -Vector3.UnitY), hits);
        return plank != null && hits.Exists(hit => hit.Body == plank);
    }
}
