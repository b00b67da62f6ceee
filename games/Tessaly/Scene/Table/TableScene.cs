/*
 * Builds the table's scene in code: named empty places, the track, the camera and the lights.
 * SceneElements finds these by the same names, so a name changed here must be changed there too.
 * Build makes a new scene on each call, and its local function Place hangs each object directly
 * under the root.
 */
namespace GameScene.Tessaly;

/// <summary>The places of everything on the table. Others find them by their names.</summary>
public static class TableScene
{
    /// <summary>
    /// SceneElements looks for Chip0 to Chip37 by this number, and Build makes just as many.
    /// </summary>
    public const int Spaces = 38;

    /// <summary>From the camera to what it looks at.</summary>
    public const float CameraDistance = 9;

    private const float Down = 50;

    private static readonly Vector3 Base = new(-0.93f, 0, 0.58f);

    public static SceneObject Build()
    {
        var scene = new SceneObject("Tessaly");
        Place("World", default);
        Place("Table Position", default);
        Place("Board Position", Base);
        Place("Dome Position", new(-0.93f, 0, 1.27f));

        // Cards and supplies that somebody carries are on their way to the seats.
        Place("ChipSpawnPosition", new(-3.2f, 1.4f, 0.4f));
        Place("Dice Roll Root", new(0.5f, 0, -0.56f));
        foreach (var pile in (string[])["Pile Position", "Discard Position", "Storm Position"])
            Place(pile, default);

        // Stores stand beside the base.
        Place("OGS Position", new(-0.32f, 0, 1.1f));
        Place("Route Position", new(0.02f, 0, 1.1f));
        for (var space = 0; space < Spaces; space++)
        {
            // Gives the point on the path and the direction it runs in. The angle below turns the
            // x axis into that direction: a way of (0, 0, 1) gives Atan2(-1, 0), which is -90
            // degrees about y.
            var (place, way) = TrackPath.At(space * TrackPath.Step);

            // Everything that has a front looks along its own x axis.
            Place($"Chip{space}", place).Transform.LocalRotation = Rotation.Euler(0, MathF.Atan2(-way.Z, way.X) * 180 / MathF.PI, 0);
        }
        AddCamera(Place("Camera Pivot", default));
        // Goes on the root itself, because SceneElements gets it from there and not from a child.
        scene.Add(new TableShape());
        var sun = Place("Sun", default);
        sun.Transform.LocalRotation = Rotation.Look(new Vector3(0.95f, -0.8f, 0.4f));
        sun.Add(new Sun
        {
            Reach = 3.6f, Softness = 0.03f, Strength = 1.1f, Color = Color.Hex("FFE0B8"), Sky = new(0.52f, 0.44f, 0.62f), Ground = new(0.4f, 0.24f, 0.32f),
        });
        var lamp = Place("Lamp", new(-1.6f, 5, -1.4f));
        lamp.Transform.LocalRotation = Rotation.Look(new Vector3(0.36f, -1, 0.32f));
        lamp.Add(new SpotLight { Color = Color.Hex("FFD79A"), Angle = 34, Softness = 0.9f, Strength = 0.7f });
        // Its direction, added to its place, ends at (-0.93, 0.15, 1.2), so it points at the dome.
        // If the dome moves, this has to follow.
        var home = Place("Home Lamp", new(-1.9f, 2.6f, -0.9f));
        home.Transform.LocalRotation = Rotation.Look(new Vector3(0.97f, -2.45f, 2.1f));
        home.Add(new SpotLight { Color = Color.Hex("FFF6EC"), Angle = 17, Softness = 0.7f, Strength = 0.75f });
        return scene;

        SceneObject Place(string name, Vector3 position)
        {
            var place = new SceneObject(name, scene);
            place.Transform.LocalPosition = position;
            return place;
        }
    }

    private static void AddCamera(SceneObject pivot)
    {
        var camera = new SceneObject("Camera", pivot);
        camera.Transform.LocalRotation = Rotation.Euler(Down, 0, 0);
        // Steps back from the pivot against the line of sight, so the rotation must be set first.
        // At 50 degrees down and a distance of 9, the camera is about 6.9 above the pivot and 5.8
        // towards negative z.
        camera.Transform.LocalPosition = -CameraDistance * Vector3.Transform(Vector3.UnitZ, camera.Transform.LocalRotation);
        camera.Add(new Camera { FieldOfView = 16, Near = 0.4f, Far = 60, Background = Color.Hex("6E2350") });
    }
}
