namespace GameScene.Pindle;

/// <summary>
/// The places of everything on the table. Pieces and places are small and lie below "World", which enlarges them. The players look from -z
/// towards +z, steeply down; while cards are dealt they look farther ahead, where the felt is empty.
/// </summary>
public static class TableScene
{
    public const float CameraDistance = 4.3f;

    /// <summary>The part of that distance from which the trays still fit into the width of the picture.</summary>
    public const float Nearest = 0.66f;

    public const float CanvasWidth = 800;

    private const float CameraTilt = 70 * MathF.PI / 180;

    /// <summary>Below the middle of the picture: there is more in the way at its lower edge.</summary>
    private static readonly Vector3 Target = new(0, 0, -0.09f);

    public static Vector3 Gaze { get; } = new(0, -MathF.Sin(CameraTilt), MathF.Cos(CameraTilt));

    public static SceneObject Build()
    {
        var scene = new SceneObject("Pindle");
        var world = Place(scene, "World", Vector3.Zero);
        world.Transform.LocalScale = new Vector3(ChipPlaces.Scale);
        Place(world, "Table Position", Vector3.Zero);
        Place(Place(world, "FaceBase", Vector3.Zero), "Base", Vector3.Zero);
        Place(world, "Chip Spawn", new Vector3(0, -0.2f, 0));
        var positions = Place(world, "Positions", Vector3.Zero);
        foreach (var (chip, place) in ChipPlaces.Waiting)
            Place(positions, $"{chip}", place);
        AddCamera(scene);
        var sun = Place(scene, "Sun", Vector3.Zero);
        sun.Transform.LocalRotation = Rotation.Look(new Vector3(0.35f, -1, -0.3f));
        sun.Add(new Sun
        {
            Reach = 2.6f, Softness = 0.02f, Strength = 0.66f, Color = Color.Hex("FFF8EA"), Sky = Color.Hex("8E9CA6"),
            Ground = Color.Hex("6F8580"),
        });
        return scene;
    }

    private static void AddCamera(SceneObject scene)
    {
        var pivot = Place(scene, "Camera Pivot", Target - Gaze * CameraDistance);
        pivot.Transform.LocalRotation = Rotation.Look(Gaze);
        new SceneObject("Main Camera", pivot).Add(
            new Camera { FieldOfView = 32, NarrowestAspect = 1.77f, Near = 0.2f, Far = 30, Background = Color.Hex("0C7F7C") });
    }

    private static SceneObject Place(SceneObject parent, string name, Vector3 position)
    {
        var place = new SceneObject(name, parent);
        place.Transform.LocalPosition = position;
        return place;
    }
}
