namespace GameScene.Halvex;

/// <summary>
/// The ring, and the camera that looks into it. We sit at the end of the x axis and look back along it: to the right is forward in the
/// world.
/// </summary>
public static class TableScene
{
    /// <summary>Where the set that has to be beaten stands.</summary>
    public static readonly Vector3 Pedestal = At(0, 0.57f, 0);

    /// <summary>The chips that wait for an owner.</summary>
    public static readonly Vector3 Chips = At(2.15f, 0.02f, -0.5f);

    /// <summary>The chip that lets the player of this device take and show in one turn.</summary>
    public static readonly Vector3 OwnChip = At(-1.85f, 0.02f, -0.8f);

    private const float CameraTilt = 31;
    private const float CameraDistance = 10.4f;
    private const float FieldOfView = 32;

    /// <summary>In a tall window the sides of the ring make way for what happens in it.</summary>
    private const float NarrowestAspect = 1.2f;

    private static readonly Vector3 Aim = At(0, 0, -1.12f);

    /// <summary>A place as we see it.</summary>
    public static Vector3 At(float right, float up, float away) => new(-away, up, right);

    public static SceneObject Build()
    {
        var scene = new SceneObject("Halvex");
        Put(scene, "World", Vector3.Zero);
        Put(scene, "Table Position", Vector3.Zero, Rotation.Look(At(0, 0, 1)));
        var (sin, cos) = MathF.SinCos(CameraTilt * MathF.PI / 180);
        var forward = At(0, -sin, cos);
        var camera = Put(scene, "Main Camera", Aim - forward * CameraDistance, Rotation.Look(forward));
        camera.Add(new Camera
        {
            FieldOfView = FieldOfView, NarrowestAspect = NarrowestAspect, Near = 0.5f, Far = 40, Background = Color.Hex("7A1420"),
        });
        Put(scene, "Sun", Vector3.Zero, Rotation.Look(At(0.5f, -1, 0.55f))).Add(new Sun
        {
            Reach = 7, Softness = 0.07f, Strength = 0.85f, Color = Color.Hex("FFEBCB"), Sky = new(0.62f, 0.56f, 0.58f),
            Ground = new(0.42f, 0.3f, 0.28f),
        });
        Put(scene, "Spot Light", At(-2.6f, 6.5f, -2.4f), Rotation.Look(At(2.6f, -6.2f, 2.3f)))
            .Add(new SpotLight { Color = Color.Hex("FFDFA0"), Angle = 42, Softness = 0.35f, Strength = 0.8f });

        // Hands hang close before the camera, out of its cone.
        Put(camera, "Reading Light", Vector3.Zero).Add(new SpotLight { Color = Color.White, Angle = 70, Strength = 0.75f, Reach = 10 });
        return scene;
    }

    private static SceneObject Put(SceneObject parent, string name, Vector3 position, Quaternion? rotation = null)
    {
        var place = new SceneObject(name, parent);
        (place.Transform.LocalPosition, place.Transform.LocalRotation) = (position, rotation ?? Quaternion.Identity);
        return place;
    }
}

/// <summary>The places of a table that was set up.</summary>
public sealed class SceneElements(SceneObject root)
{
    public SceneObject Root => root;

    /// <summary>Everything that moves lies below it.</summary>
    public SceneObject World { get; } = root.Find("World");

    public SceneObject TablePosition { get; } = root.Find("Table Position");

    public Camera Camera { get; } = root.Find("Main Camera").Get<Camera>()!;
}
