namespace GameScene.Ferrow;

/// <summary>
/// The places of everything on the table. The camera looks straight down, turned by half a circle: what lies at +x is at the left of the
/// picture, and what lies at -z above.
/// </summary>
public static class TableScene
{
    /// <summary>From one tile to the next.</summary>
    public const float Apart = 0.6f;

    public static SceneObject Build()
    {
        var scene = new SceneObject("Ferrow");
        _ = new SceneObject("World", scene);
        _ = new SceneObject("Table Position", scene);
        _ = new SceneObject("TileRoot", scene);
        var camera = new SceneObject("Main Camera", new SceneObject("Camera Pivot", scene));
        camera.Transform.LocalRotation = Rotation.Look(-Vector3.UnitY, -Vector3.UnitZ);
        camera.Add(new Camera { FieldOfView = 26, Near = 0.5f, Far = 60, Background = Sky.Blue, PostProcessing = false });

        // Noon: short shadows, and no corner is dark.
        var sun = new SceneObject("Sun", scene);
        sun.Transform.LocalRotation = Rotation.Look(new Vector3(-0.25f, -1, 0.3f));
        sun.Add(new Sun
        {
            Reach = 9,
            Softness = 0.03f,
            Strength = 0.5f,
            Color = Color.Hex("FFF8EA"),
            Sky = Color.Hex("BCC8D2"),
            Ground = Color.Hex("A9B6C2"),
        });
        return scene;
    }

    /// <summary>Where a place of a square lies, from the middle of the square.</summary>
    public static Vector3 PlaceOf(Position position) => new((1 - position.X) * Apart, 0, (position.Y - 1) * Apart);
}

/// <summary>The places of a table that was set up.</summary>
public sealed class SceneElements(SceneObject root)
{
    public Transform CameraPivot { get; } = root.Find("Camera Pivot").Transform;
    public Camera MainCamera { get; } = root.Find("Main Camera").Get<Camera>()!;
    public SceneObject TablePosition { get; } = root.Find("Table Position");
    public SceneObject TileRoot { get; } = root.Find("TileRoot");
}
