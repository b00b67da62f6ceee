namespace GameScene.Morvane;

/// <summary>
/// The places of everything on the table: the track of 32 spaces in four rows, each deeper than the last, the 26 points of the
/// air, the submarine, the dice and the camera. Others find them by their names.
/// </summary>
public static class TableScene
{
    public const int Spaces = 32;
    public const int AirPoints = 26;

    public const int InRow = 8;

    /// <summary>The mat's printed points begin here; the picture of the mat has the same numbers.</summary>
    private const float AirLeft = -0.38f;
    private const float AirStep = 0.0665f;
    private const float AirDepth = 0.825f;

    /// <summary>Before the submarine, where explorers stand and look to the players.</summary>
    public static readonly Vector3 BoardPosition = new(-0.74f, 0, 0.88f);
    public static readonly Quaternion BoardRotation = Rotation.Euler(0, 180, 0);

    /// <summary>In front of the sea, where a round's treasures are counted.</summary>
    public static readonly Vector3 ResultCenter = new(0, 0, -2.05f);

    /// <summary>The players' panels lie over the left edge, so everything is a little to the right of the camera.</summary>
    private const float AsideOfPanels = 0.19f;

    private static readonly Vector3 CameraPlace = new(0, 3.32f, -3.44f);

    private static readonly float[] RowDepths = [0.43f, 0.1f, -0.235f, -0.575f];

    public static SceneObject Build()
    {
        var scene = new SceneObject("Morvane");
        Place(scene, "World", Vector3.Zero);
        Place(scene, "TablePosition", Vector3.Zero);
        Place(scene, "BoardPosition", BoardPosition).Transform.LocalRotation = BoardRotation;
        Place(scene, "BoardReturnPosition", new Vector3(-0.74f, 0, 0.72f)).Transform.LocalRotation = BoardRotation;
        Place(scene, "ChipSpawnPosition", new Vector3(0, 4, 4.5f));
        Place(scene, "DiceRollRoot", new Vector3(0.98f, 0, -0.88f));
        for (var space = 0; space < Spaces; space++)
        {
            var chip = Place(scene, $"Chip{space}", SpacePosition(space));
            chip.Transform.LocalRotation = Rotation.Euler(0, TiltOf(space), 0);
            var direction = Place(chip, "Direction", Vector3.Zero);
            direction.Transform.Rotation = Rotation.Euler(0, Heading(space), 0);
        }
        AddCamera(scene, "Camera Pivot");

        // The camera itself sees to narrow screens.
        Place(scene, "Camera Pivot iPad", CameraPlace);
        Place(scene, "Result Camera Pivot", ResultCenter + new Vector3(-0.3f, 3.06f, -3.5f));
        Place(scene, "ResultRoot", ResultCenter);
        return scene;
    }

    /// <summary>Where the air marker stands for that much air, on the mat.</summary>
    public static Vector3 AirPosition(int air) => new(AirLeft + (AirPoints - 1 - air) * AirStep, 0, AirDepth);

    private static SceneObject Place(SceneObject parent, string name, Vector3 position)
    {
        var place = new SceneObject(name, parent);
        place.Transform.LocalPosition = position;
        return place;
    }

    /// <summary>The rows run to and fro; the last space of a row leans towards the next.</summary>
    private static Vector3 SpacePosition(int space)
    {
        var (row, column) = (space / InRow, space % InRow);
        var across = (column - (InRow - 1) / 2f) * 0.312f;
        var sway = MathF.Sin(space * 2.1f) * 0.022f;
        var lean = column == InRow - 1 && row < RowDepths.Length - 1 ? -0.045f : column == 0 && row > 0 ? 0.035f : 0;
        return new Vector3((row % 2 == 0 ? across : -across) + AsideOfPanels, 0, RowDepths[row] + sway + lean);
    }

    private static float TiltOf(int space) => MathF.Sin(space * 12.9898f) * 24;

    /// <summary>Towards the next space.</summary>
    private static float Heading(int space)
    {
        var from = SpacePosition(Math.Min(space, Spaces - 2));
        var way = SpacePosition(Math.Min(space, Spaces - 2) + 1) - from;
        return MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
    }

    private static void AddCamera(SceneObject scene, string name)
    {
        var pivot = Place(scene, name, CameraPlace);
        var camera = new SceneObject("Camera", pivot);
        camera.Transform.LocalRotation = Rotation.Look(new Vector3(0, -2.5f, 2.6f));
        camera.Add(new Camera { FieldOfView = 23, NarrowestAspect = 1.7f, Near = 0.2f, Far = 70, Background = Color.Hex("5E432C") });
        var sun = Place(scene, "Sun", Vector3.Zero);
        sun.Transform.LocalRotation = Rotation.Look(new Vector3(0.55f, -1, -0.12f));
        sun.Add(new Sun { Reach = 3.2f, Softness = 0.03f });
    }
}
