using PhysicsSimulator;
using VelkCore.Random;

namespace GameScene.Tumbrix;

/// <summary>The people in the water, each in a ring and at a place of their own.</summary>
internal sealed class FloatingHumans(ViewPhysicsObjectManager manager, ComponentAsset components, Raft raft, int randomSeed)
{
    /// <summary>So deep they swim: head and arms look out.</summary>
    private const float Depth = 0.15f;

    private readonly SystemRandom random = new(new Random(unchecked(randomSeed * 19374903)));
    private readonly Dictionary<HumanId, (SceneObject Human, int Place)> floating = [];

    public IReadOnlyDictionary<HumanId, SceneObject> People => floating.ToDictionary(human => human.Key, human => human.Value.Human);

    /// <summary>At the free place nearest to where somebody fell.</summary>
    public SceneObject Add(HumanId human, Vector3 fellAt)
    {
        var taken = floating.Values.Select(other => other.Place).ToHashSet();
        var place = Enumerable.Range(0, TableScene.DrownPlaces.Count).Where(free => !taken.Contains(free))
            .MinBy(free => Vector3.Distance(PlaceOf(free), fellAt));
        var swimmer = manager.CreateHuman(human);
        var turn = Rotation.About(Vector3.UnitY, random.NextRange(-40f, 40f));
        ViewPhysicsObjectManager.Put(swimmer, new Posture(PlaceOf(place), turn));
        components.GetBuoy.Instantiate(swimmer).Transform.LocalPosition = new Vector3(0, Depth, 0);
        floating.Add(human, (swimmer, place));
        return swimmer;
    }

    public void Remove(HumanId human)
    {
        if (floating.Remove(human, out var swimmer))
            swimmer.Human.Destroy();
    }

    private Vector3 PlaceOf(int place)
    {
        var half = raft.Width / 2;
        var at = TableScene.DrownPlaces[place] * half;
        return new Vector3(at.X, -Depth, at.Y);
    }
}
