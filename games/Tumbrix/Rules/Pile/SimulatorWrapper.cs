using PhysicsSimulator;
using VelkCore.Random;

namespace GameScene.Tumbrix;

/// <summary>
/// The pile: all pieces that stand on the raft, and where. It simulates what a move would do, which changes nothing, and takes the recorded outcome of
/// one. All members apply the same recordings, and so have the same pile.
/// </summary>
public sealed partial class SimulatorWrapper(Raft raft, int randomSeed)
{
    /// <summary>A plank is held that high over its support until it is let down, with what stands on it.</summary>
    public const float LiftLumber = 0.5f;

    /// <summary>A person or a chest over the plank below.</summary>
    public const float LiftHumanOrChest = 0.01f;

    private readonly SortedDictionary<PhysicsObjectId, SimulatorObject> objects = [];
    private readonly HashSet<HumanId> unmoved = [];
    private int nextPhysicsObjectId = 1;

    public Raft Raft => raft;

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyCollection<SimulatorObject> Objects => objects.Values;

    public IReadOnlyList<SimulatorHuman> Humans => [.. objects.Values.OfType<SimulatorHuman>()];

    public IReadOnlyList<SimulatorLumber> Lumbers => [.. objects.Values.OfType<SimulatorLumber>()];

    /// <summary>Those who still stand where the game put them.</summary>
    public IReadOnlySet<HumanId> UnmovedHumans => unmoved;

    /// <summary>Places the people who begin on the raft, the same way on all members.</summary>
    public void Setup(Board board)
    {
        var random = new SystemRandom(new Random(unchecked(randomSeed * 78287130)));
        foreach (var (place, human) in board.Humans.Values.Shuffle(random).Index().Where(human => human.Item.Placed))
        {
            var turn = Rotation.About(Vector3.UnitY, random.NextRange(-180f, 180f));
            Add(new SimulatorHuman(TakeId(), human.Id, new Posture(raft.HumanPlace(place), turn)));
            unmoved.Add(human.Id);
        }
    }

    /// <summary>The three new pieces, which don't belong to the pile yet.</summary>
    public PutPieces CreatePutObjects(InputPutObjectsLumber lumber, InputPutObjectsHuman human, InputPutObjectsChest chest) => new(
        new SimulatorLumber(new(nextPhysicsObjectId), lumber.Id, PostureOf(lumber)),
        new SimulatorHuman(new(nextPhysicsObjectId + 1), human.Id, PostureOf(human)),
        new SimulatorChest(new(nextPhysicsObjectId + 2), chest.Id, PostureOf(chest)));

    /// <summary>Who is lifted leaves the pile, and what that made fall as well.</summary>
    public SimulationResult ApplyRemoveHuman(HumanId human, SceneAnimation animation)
    {
        Lift(human);
        return Apply(animation);
    }

    public SimulationResult ApplyPutObject(PutPieces put, SceneAnimation animation)
    {
        foreach (var piece in put.All)
            Add(piece);
        nextPhysicsObjectId += put.All.Length;
        return Apply(animation);
    }

    private static Posture PostureOf(IPlacement put) => put.Posture;

    private void Lift(HumanId human)
    {
        if (Humans.FirstOrDefault(standing => standing.HumanId == human) is { } lifted)
            Remove(lifted);
    }

    private SimulationResult Apply(SceneAnimation animation)
    {
        lifts = [];
        var fallen = objects.Values.Where(piece => animation.Objects[piece.PhysicsObjectId].IsDrop).ToArray();
        foreach (var piece in fallen)
            Remove(piece);
        foreach (var piece in objects.Values.ToArray())
            objects[piece.PhysicsObjectId] = piece with { Posture = animation.Objects[piece.PhysicsObjectId].LastPosture };
        return new SimulationResult(
            [.. fallen.OfType<SimulatorLumber>().Select(lumber => lumber.LumberId)],
            [.. fallen.OfType<SimulatorChest>().Select(chest => chest.ChestId)],
            [.. fallen.OfType<SimulatorHuman>().Select(human => human.HumanId)]);
    }

    private PhysicsObjectId TakeId() => new(nextPhysicsObjectId++);

    private void Add(SimulatorObject piece) => objects.Add(piece.PhysicsObjectId, piece);

    private void Remove(SimulatorObject piece)
    {
        objects.Remove(piece.PhysicsObjectId);
        if (piece is SimulatorHuman human)
            unmoved.Remove(human.HumanId);
    }
}
