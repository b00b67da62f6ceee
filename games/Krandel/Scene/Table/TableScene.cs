namespace GameScene.Krandel;

/// <summary>
/// The throne in the middle of a buttoned velvet, and the players around it. Plates and the table go together, so all places are those of the
/// picture: from its middle, to the right and upwards, in the units of the windows.
/// </summary>
public static class TableScene
{
    private const float CameraTilt = 50;
    private const float CameraDistance = 9.5f;
    private const float FieldOfView = 30;
    private const float NarrowestAspect = 800f / 450;

    /// <summary>Of the windows, as far away as 1.</summary>
    private static readonly float Unit = MathF.Tan(FieldOfView * MathF.PI / 360) / 225;

    /// <summary>Of a card on the velvet.</summary>
    private const float Lying = 0.004f;

    public static Vector3 Throne { get; } = Below(0, 66);

    /// <summary>The cards still to be drawn.</summary>
    public static Vector3 Pile { get; } = Below(108, 88);

    /// <summary>Covered Krandel cards, the oldest the farthest away.</summary>
    public static Vector3 Covered { get; } = Below(-105, 112);

    /// <summary>Beyond the far edge, even of a window as high as 4:3.</summary>
    public static Vector3 MedalSpawn { get; } = Below(0, 400);

    /// <summary>Below the velvet, where no window sees it.</summary>
    public static Vector3 Away { get; } = new(0, -10, 0);

    public static SceneObject Build()
    {
        var scene = new SceneObject("Krandel");
        _ = new SceneObject("World", scene);
        var forward = ViewOf(0, 0);
        var pivot = Put(scene, "Camera Pivot", -forward * CameraDistance, Rotation.Look(forward));
        Put(pivot, "Main Camera", Vector3.Zero).Add(new Camera
        {
            FieldOfView = FieldOfView, NarrowestAspect = NarrowestAspect, Near = 0.5f, Far = 40, Background = Color.Hex("2A0B52"),
        });

        // Candlelight, from the left.
        Put(scene, "Sun", Vector3.Zero, Rotation.Look(new Vector3(0.5f, -1, 0.12f))).Add(new Sun
        {
            Reach = 6, Softness = 0.07f, Color = Color.Hex("FFE2B0"), Sky = new(0.68f, 0.62f, 0.74f), Ground = new(0.62f, 0.52f, 0.56f),
        });
        return scene;
    }

    /// <summary>The place on the velvet that is seen there, or one that high above it.</summary>
    public static Vector3 Below(float x, float y, float height = Lying)
    {
        var (eye, view) = (-ViewOf(0, 0) * CameraDistance, ViewOf(x, y));
        return eye + view * ((height - eye.Y) / view.Y);
    }

    /// <summary>Where the prizes of so many rounds are stacked, before the throne; the first is the first to be won.</summary>
    public static Vector3 PrizeOf(int round, int rounds) => Below(19 * (round - (rounds + 1) / 2f), 1);

    /// <summary>Where the middle of the velvet is in the picture, and how much larger it is there while the camera is near.</summary>
    public static (Vector2 Middle, float Scale) Seen(Camera camera)
    {
        const float Aside = 200;
        var picture = camera.PictureSize * (camera.HeightAt(1) / Unit / camera.PictureSize.Y);
        var middle = At(0);
        return (middle, (At(Aside).X - middle.X) / Aside);

        Vector2 At(float x) => (camera.WorldToViewport(Below(x, 0)) - new Vector2(0.5f)) * picture;
    }

    private static Vector3 ViewOf(float x, float y)
    {
        var (sin, cos) = MathF.SinCos(CameraTilt * MathF.PI / 180);
        return new Vector3(x * Unit, -sin + y * Unit * cos, cos + y * Unit * sin);
    }

    private static SceneObject Put(SceneObject parent, string name, Vector3 position, Quaternion? rotation = null)
    {
        var place = new SceneObject(name, parent);
        (place.Transform.LocalPosition, place.Transform.LocalRotation) = (position, rotation ?? Quaternion.Identity);
        return place;
    }
}
