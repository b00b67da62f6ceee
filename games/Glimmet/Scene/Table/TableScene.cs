namespace GameScene.Glimmet;

/// <summary>A desk, seen from straight above. What lies on it finds its places by the window's.</summary>
public static class TableScene
{
    public static SceneObject Build()
    {
        var scene = new SceneObject("Glimmet");
        var camera = new SceneObject("Main Camera", scene);
        camera.Transform.LocalPosition = new Vector3(0, 10, 0);
        camera.Transform.LocalRotation = Rotation.Look(-Vector3.UnitY, Vector3.UnitZ);

        // The last touch on a picture would tell its corners from its middle.
        camera.Add(new Camera { FieldOfView = 24, Near = 1, Far = 20, Background = TableColor.DefaultColor, PostProcessing = false });
        var sun = new SceneObject("Sun", scene);
        sun.Transform.LocalRotation = Rotation.Look(new Vector3(0.5f, -1, -0.62f));
        sun.Add(new Sun { Strength = 0.72f, Sky = Color.Hex("A3A0B4"), Ground = Color.Hex("8A7C94"), Reach = 4.6f, Softness = 0.1f });
        TableColor.Add(scene);
        scene.Add(new CursorSelector());
        _ = new SceneObject("Desk", scene);
        return scene;
    }
}
