namespace GameScene.Ombrel;

/// <summary>
/// The places of everything on the table: the prize in the middle, the trash at the left, and the players' cups in a row before the camera.
/// Each cup stands over its player's plate, whose width is <see cref="SeatWidth"/> there.
/// </summary>
public static class TableScene
{
    /// <summary>From one cup to the next.</summary>
    public const float SeatWidth = 0.737f;

    /// <summary>Everybody looks at the prize: it lies that much farther apart than other stones.</summary>
    private const float PrizeSpread = 1.4f;

    private const float CupRow = -0.62f;

    /// <summary>The row of cups makes room for the hand at the right; so do the plates below.</summary>
    private const float BesideHand = 0.052f;

    /// <summary>A cup's place counts twice as far as the table, so that its player sits below the picture.</summary>
    private const float CupReach = 2;

    private static readonly Vector3 CameraPlace = new(0, 3.972f, -3.05f);

    public static SceneObject Build()
    {
        var scene = new SceneObject("Ombrel");
        Place(scene, "World", Vector3.Zero);
        for (var seat = 0; seat < Constant.MaxPlayers; seat++)
        {
            var position = Place(scene, $"PlayerPosition{seat + 1}", new Vector3(SeatX(seat, Constant.MaxPlayers), 0, CupRow));
            var cup = Place(position, "Cup", Vector3.Zero).Transform;
            (cup.LocalRotation, cup.LocalScale) = (Rotation.Euler(0, 180, 0), new Vector3(CupReach));
            Place(position, "Point", new Vector3(0, 0.05f, 0.36f));
        }
        Place(scene, "BoardCenter", new Vector3(0, 0, 0.34f)).Transform.LocalScale = new Vector3(PrizeSpread);
        Place(scene, "TrashPosition", new Vector3(-1.34f, 0, 0.46f));
        AddCamera(scene);
        AddLight(scene);
        return scene;
    }

    /// <summary>So many players sit in the middle of the table.</summary>
    public static float SeatX(int seat, int players) => (seat - (players - 1) / 2f) * SeatWidth - BesideHand;

    private static void AddCamera(SceneObject scene)
    {
        var pivot = Place(scene, "Camera Pivot", CameraPlace);

        // The camera itself sees to narrow screens.
        var camera = new SceneObject("Main Camera", pivot);
        camera.Transform.LocalRotation = Rotation.Euler(52, 0, 0);
        camera.Add(new Camera { FieldOfView = 26, NarrowestAspect = 16 / 9f, Near = 0.2f, Far = 40, Background = Color.Hex("04402F") });
    }

    private static void AddLight(SceneObject scene)
    {
        var sun = Place(scene, "Sun", Vector3.Zero);
        sun.Transform.LocalRotation = Rotation.Look(new Vector3(0.45f, -1, 0.25f));
        sun.Add(new Sun { Reach = 2.6f, Softness = 0.025f, Strength = 0.62f, Sky = new(0.36f, 0.46f, 0.5f), Ground = new(0.3f, 0.3f, 0.24f) });
        var lamp = Place(scene, "Lamp", new Vector3(-0.5f, 3.6f, -0.1f));
        lamp.Transform.LocalRotation = Rotation.Look(new Vector3(0.13f, -1, 0.03f), Vector3.UnitZ);
        lamp.Add(new SpotLight { Color = Color.Hex("FFE97A"), Angle = 46, Softness = 0.8f, Strength = 1.35f });
    }

    private static SceneObject Place(SceneObject parent, string name, Vector3 position)
    {
        var place = new SceneObject(name, parent);
        place.Transform.LocalPosition = position;
        return place;
    }
}
