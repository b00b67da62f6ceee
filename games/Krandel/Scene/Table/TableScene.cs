namespace GameScene.Krandel;

/// <summary>The throne in the middle of a buttoned velvet, its light, and the camera.</summary>
public static class TableScene
{
    public static Vector3 Throne { get; } = new(0, 0.004f, 1.04f);

    /// <summary>Below the velvet, where no window sees it.</summary>
    public static Vector3 Away { get; } = new(0, -10, 0);

    public static SceneObject Build()
    {
        var scene = new SceneObject("Krandel");
        _ = new SceneObject("World", scene);
        var pivot = Put(scene, "Camera Pivot", Vector3.Zero);
        Arrangement.OfWindow.Place(Put(pivot, "Main Camera", Vector3.Zero).Add(new Camera { Near = 0.5f, Far = 40, Background = Color.Hex("2A0B52") }));

        // Candlelight, from the left.
        Put(scene, "Sun", Vector3.Zero, Rotation.Look(new Vector3(0.5f, -1, 0.12f))).Add(new Sun
        {
            Reach = 6, Softness = 0.07f, Color = Color.Hex("FFE2B0"), Sky = new(0.68f, 0.62f, 0.74f), Ground = new(0.62f, 0.52f, 0.56f),
        });
        return scene;
    }

    private static SceneObject Put(SceneObject parent, string name, Vector3 position, Quaternion? rotation = null)
    {
        var place = new SceneObject(name, parent);
        (place.Transform.LocalPosition, place.Transform.LocalRotation) = (position, rotation ?? Quaternion.Identity);
        return place;
    }
}
