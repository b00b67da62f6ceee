namespace GameScene.Oskary;

/// <summary>
/// The places of everything on the table. Pieces and places are small and lie below "World", which enlarges them. The players look from +z
/// towards -z, so what lies at +x is at their left.
/// </summary>
public static class TableScene
{
    public const float Scale = 10;

    /// <summary>Where a tile lies: half its own height over the rug.</summary>
    private const float Lying = 0.0022f;

    /// <summary>From one suspect to the next.</summary>
    private const float Apart = 0.042f;

    public const float CameraDistance = 4.8f;
    private const float CameraTilt = 62;

    /// <summary>The suspect in the middle; the row of all tiles lies between it and the players.</summary>
    private static readonly Vector3 Middle = new(-0.0475f, 0, 0.27f);

    public static SceneObject Build()
    {
        var scene = new SceneObject("Oskary");
        var world = Place(scene, "World", Vector3.Zero);
        world.Transform.LocalScale = new Vector3(Scale);
        Place(world, "Table Position", Middle);
        Place(world, "Chip Spawn", new Vector3(0, -0.2f, 0));
        Place(world, "Deadbody Position", Middle + new Vector3(0, Lying, 0.058f));
        for (var suspect = 0; suspect < 3; suspect++)
        {
            var place = Middle + new Vector3(Apart * (1 - suspect), Lying, 0);
            Place(world, $"Suspect{suspect + 1} Position", place);

            // Behind the tile, so that it can turn over; each further chip lies nearer to it.
            Place(world, $"Detective{suspect + 1} Position", place + new Vector3(0, 0, -0.068f));
        }
        AddCamera(scene);
        AddLight(scene);
        return scene;
    }

    private static void AddCamera(SceneObject scene)
    {
        var target = (Middle + new Vector3(0.016f, 0, 0)) * Scale;
        var (sin, cos) = MathF.SinCos(CameraTilt * MathF.PI / 180);
        var away = new Vector3(0, sin, cos);
        var pivot = Place(scene, "Camera Pivot", target + away * CameraDistance);
        pivot.Transform.LocalRotation = Rotation.Look(-away);

        // The camera itself sees to narrow screens.
        Place(scene, "Camera Pivot iPad", pivot.Transform.LocalPosition);
        var camera = new SceneObject("Main Camera", pivot);
        camera.Add(new Camera { FieldOfView = 20, Near = 0.1f, Far = 40, Background = Color.Hex("1B1430") });
        camera.Add(new TallCamera());

        // For what is held up to be read; it doesn't reach the table.
        Place(camera, "Reading Light", Vector3.Zero).Add(new SpotLight { Angle = 40, Strength = 0.7f, Reach = 3.4f, Color = Color.White });
        var gaze = Place(camera, "Camera Center", new Vector3(0, 0, 2.3f));
        gaze.Transform.LocalRotation = Rotation.About(Vector3.UnitX, 90);
    }

    private static void AddLight(SceneObject scene)
    {
        var moon = Place(scene, "Moon", Middle * Scale);
        moon.Transform.LocalRotation = Rotation.Look(new Vector3(-0.4f, -1, -0.25f));
        moon.Add(new Sun
        {
            Reach = 5, Softness = 0.03f, Strength = 0.34f, Color = Color.Hex("C4B2FF"), Sky = new(0.54f, 0.5f, 0.86f), Ground = new(0.4f, 0.34f, 0.6f),
        });
        var lamp = Place(scene, "Spot Light", (Middle + new Vector3(0, 0.5f, 0.008f)) * Scale);
        lamp.Transform.LocalRotation = Rotation.Look(-Vector3.UnitY, Vector3.UnitZ);
        lamp.Add(new SpotLight { Angle = 24, Strength = 2.6f, Softness = 0.5f, Color = Color.Hex("FFD88A") });
    }

    private static SceneObject Place(SceneObject parent, string name, Vector3 position)
    {
        var place = new SceneObject(name, parent);
        place.Transform.LocalPosition = position;
        return place;
    }
}
