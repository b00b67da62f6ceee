namespace GameScene.Tumbrix;

/// <summary>
/// The places of everything: the sea with the raft in its middle, and a camera that looks at it from all around. The pieces lie below "World", which
/// makes them small.
/// </summary>
public static class TableScene
{
    /// <summary>A unit of the pile, in the world.</summary>
    public const float Scale = 0.1f;

    /// <summary>A narrower picture shows as much from side to side, and more above and below.</summary>
    public const float NarrowestAspect = 1.7f;

    /// <summary>Where people swim, as parts of half the raft's width: at its sides, so that each can be seen.</summary>
    public static IReadOnlyList<Vector2> DrownPlaces { get; } =
        [new(-1.4f, -0.75f), new(1.4f, -0.75f), new(-1.45f, -0.05f), new(1.45f, -0.05f), new(-1.5f, 0.65f), new(1.5f, 0.65f)];

    public static SceneObject Build()
    {
        var scene = new SceneObject("Tumbrix");
        new SceneObject("World", scene).Transform.LocalScale = new Vector3(Scale);
        _ = new SceneObject("Table Position", scene);
        var gaze = new SceneObject("Gaze Point", scene);
        var camera = new SceneObject("Main Camera", gaze);
        camera.Add(new Camera
        {
            FieldOfView = GazePoint.FieldOfView, NarrowestAspect = NarrowestAspect, Near = 0.2f, Far = 90, Background = TableAsset.Horizon,
        });
        gaze.Add(new GazePoint());
        var sun = new SceneObject("Sun", scene);
        sun.Transform.LocalRotation = Rotation.Look(new Vector3(0.55f, -1, 0.42f));
        sun.Add(new Sun
        {
            Reach = 2.4f, Softness = 0.03f, Strength = 0.86f, Color = Color.Hex("FFF1D8"), Sky = Color.Hex("93A9BE"), Ground = Color.Hex("5F8C94"),
        });
        return scene;
    }
}

/// <summary>The places of a table that was set up.</summary>
public sealed class SceneElements(SceneObject root)
{
    /// <summary>In it, lengths are those of the pile, and the water's surface has the height 0.</summary>
    public SceneObject World { get; } = root.Find("World");

    public SceneObject TablePosition { get; } = root.Find("Table Position");

    public GazePoint GazePoint { get; } = root.Find("Gaze Point").Get<GazePoint>()!;

    public Camera MainCamera { get; } = root.Find("Main Camera").Get<Camera>()!;
}
