namespace GameScene.Oskary;

/// <summary>The places of a table that was set up.</summary>
public sealed class SceneElements(SceneObject root)
{
    private readonly (Vector3 Place, float Angle) lamp =
        (root.Find("Spot Light").Transform.Position, root.Find("Spot Light").Get<SpotLight>()!.Angle);

    public SceneObject Root => root;
    public SceneObject World { get; } = root.Find("World");
    public Transform MainCamera { get; } = root.Find("Main Camera").Transform;
    public SceneObject TablePosition { get; } = root.Find("Table Position");

    /// <summary>What is not in play lies there, and nobody sees it.</summary>
    public Vector3 ChipSpawn { get; } = root.Find("Chip Spawn").Transform.Position;

    public SceneObject SpotLight { get; } = root.Find("Spot Light");
    /// <summary>Lets the lamp shine on nothing but a circle on the table.</summary>
    public void PointLight(Vector3 place, float radius)
    {
        SpotLight.Transform.Position = place with { Y = lamp.Place.Y };
        SpotLight.Get<SpotLight>()!.Angle = MathF.Atan(radius / lamp.Place.Y) * 360 / MathF.PI;
    }

    /// <summary>Lets it shine on the whole scene of the crime again.</summary>
    public void SpreadLight() => (SpotLight.Transform.Position, SpotLight.Get<SpotLight>()!.Angle) = lamp;

    public Vector3[] SuspectPosition { get; } = Each(root, "Suspect{0} Position");
    public Vector3 DeadBodyPosition { get; } = root.Find("Deadbody Position").Transform.Position;

    /// <summary>Where a tile is held up to be read.</summary>
    public Transform GazePoint { get; } = root.Find("Camera Center").Transform;

    /// <summary>Where the first chip on each suspect lands.</summary>
    public Vector3[] DetectiveChipPositions { get; } = Each(root, "Detective{0} Position");

    private static Vector3[] Each(SceneObject root, string path) =>
        [.. Enumerable.Range(1, 3).Select(number => root.Find(path.Replace("{0}", $"{number}")).Transform.Position)];
}
