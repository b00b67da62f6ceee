using PhysicsSimulator;

namespace GameScene.Tumbrix;

/// <summary>The pieces as they are seen, one for each that stands on the pile, and the way in which a recording moves them.</summary>
public sealed class ViewPhysicsObjectManager(
    SceneObject world, ComponentAsset components, IReadOnlyDictionary<PlayerId, int> colors, IReadOnlyDictionary<PlayerId, IPlayer> players)
    : IDisposable
{
    /// <summary>What happens is shown faster than it would: small things seem to fall quickly.</summary>
    public const float DefaultPlaySpeed = 2;

    private const float WaterY = 0;

    private readonly Dictionary<PhysicsObjectId, SceneObject> viewObjects = [];
    private readonly Dictionary<HumanId, PhysicsObjectId> humans = [];
    private readonly ChestPortraits portraits = new();

    /// <summary>After the last move everything stays, so that it can be seen again.</summary>
    public bool KeepsObjects { get; set; }

    public IReadOnlyDictionary<PhysicsObjectId, SceneObject> ViewObjects => viewObjects;

    public void Add(SimulatorObject piece, PlayerId owner)
    {
        var shown = piece switch
        {
            SimulatorHuman human => CreateHuman(human.HumanId),
            SimulatorLumber lumber => CreateLumber(lumber.LumberId),
            _ => CreateChest(owner),
        };
        Put(shown, piece.Posture);
        viewObjects.Add(piece.PhysicsObjectId, shown);
        if (piece is SimulatorHuman standing)
            humans[standing.HumanId] = piece.PhysicsObjectId;
    }

    public SceneObject CreateHuman(HumanId human) => components.GetHuman(human).Instantiate(world);

    public SceneObject CreateLumber(LumberId lumber) => components.GetLumber(lumber).Instantiate(world);

    /// <summary>It wears the picture of its owner.</summary>
    public SceneObject CreateChest(PlayerId owner)
    {
        var chest = components.GetChest(colors[owner]).Instantiate(world);
        portraits.Add(chest, players[owner]);
        return chest;
    }

    /// <summary>Who stands on the pile; none for those in the water.</summary>
    public SceneObject? GetHumanObject(HumanId human) => humans.TryGetValue(human, out var id) ? viewObjects[id] : null;

    public void Remove(PhysicsObjectId id)
    {
        if (KeepsObjects || !viewObjects.Remove(id, out var piece))
            return;
        piece.Destroy();
        foreach (var human in humans.Where(human => human.Value == id).ToArray())
            humans.Remove(human.Key);
    }

    public void RemoveHuman(HumanId human)
    {
        if (humans.TryGetValue(human, out var id))
            Remove(id);
    }

    public void RemoveFallen(SceneAnimation animation)
    {
        foreach (var (id, way) in animation.Objects)
        {
            if (way.IsDrop)
                Remove(id);
        }
    }

    /// <summary>Puts everything where it was at that moment of a recording.</summary>
    public void ResetPosition(SceneAnimation animation, float seconds)
    {
        foreach (var (id, way) in animation.Objects)
        {
            var (posture, dropped) = PostureAnimationPlayer.GetPosture(way, seconds);
            viewObjects[id].Active = !dropped;
            Put(viewObjects[id], posture);
        }
    }

    /// <summary>Shows a recording; a skip jumps to its end.</summary>
    /// <param name="speed">1 for the usual one.</param>
    /// <param name="splash">Something has fallen into the water there.</param>
    public async Task Animation(
        SceneAnimation animation, float speed, Action<Vector3> splash, CancellationToken token, SkipToken skip)
    {
        // It takes a second at least, in slow motion three.
        var end = MathF.Max(animation.Seconds, DefaultPlaySpeed);
        ResetPosition(animation, 0);
        for (var elapsed = 0f; elapsed < end && !skip.IsRequested; elapsed += GameTime.DeltaTime * DefaultPlaySpeed * speed)
        {
            foreach (var (id, way) in animation.Objects)
                Show(viewObjects[id], way, elapsed, splash);
            await Frame.Next(token);
        }
        ResetPosition(animation, end + 1);
    }

    public void Dispose() => portraits.Dispose();

    public static void Put(SceneObject piece, Posture posture) =>
        (piece.Transform.LocalPosition, piece.Transform.LocalRotation) = (posture.Position, posture.Rotation);

    private static void Show(SceneObject piece, PostureAnimation way, float elapsed, Action<Vector3> splash)
    {
        if (!piece.Active)
            return;
        var height = piece.Transform.LocalPosition.Y;
        var (posture, dropped) = PostureAnimationPlayer.GetPosture(way, elapsed);
        if (height > WaterY && posture.Position.Y <= WaterY)
            splash(posture.Position with { Y = WaterY });
        Put(piece, posture);
        piece.Active = !dropped;
    }
}
