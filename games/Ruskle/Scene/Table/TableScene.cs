namespace GameScene.Ruskle;

/// <summary>Where the camera stands, and the point that it looks at.</summary>
public readonly record struct CameraPose(Vector3 Place, Vector3 Target)
{
    public Quaternion Facing => Rotation.Look(Target - Place);
}

/// <summary>The places in the studio. The players look from -z; the crayons stand in a row before the easel.</summary>
public static class TableScene
{
    /// <summary>The middle of the paper on the easel, and its height.</summary>
    public const float PaperHeight = 1.2f;

    public static readonly Vector3 Paper = new(0, 1.36f, 0.34f);

    /// <summary>Where the picture hangs in the end.</summary>
    public static readonly Vector3 Wall = new(0, 1.62f, 1.9f);

    /// <summary>Everybody, with room for buttons below.</summary>
    public static readonly CameraPose Far = new(new(0, 1.9f, -7.6f), new(0, 0.42f, 0));

    /// <summary>Everybody, as large as there is room.</summary>
    public static readonly CameraPose Near = new(new(0, 1.7f, -5.5f), new(0, 1, 0));

    /// <summary>Before the picture on the wall.</summary>
    public static readonly CameraPose Picture = new(new(0, 1.66f, -1.3f), new(0, 1.66f, 1.9f));

    /// <summary>The picture on the wall, and all of them below it.</summary>
    public static readonly CameraPose Gallery = new(new(0, 1.35f, -4.5f), new(0, 1.08f, 1.6f));

    public static SceneObject Build()
    {
        var scene = new SceneObject("Ruskle");
        Place(scene, "Table Position", Vector3.Zero);
        var camera = Place(scene, "Camera Pivot", Far.Place);
        camera.Transform.LocalRotation = Far.Facing;

        camera.Add(new Camera { FieldOfView = 32, Near = 0.3f, Far = 40, Background = Color.Hex("F7D3BF") });
        camera.Add(new StudioLens());
        var sun = Place(scene, "Sun", new(0, 0.5f, 0.5f));
        sun.Transform.LocalRotation = Rotation.Look(new Vector3(0.55f, -1, 0.8f));
        sun.Add(new Sun { Strength = 1.1f, Sky = Color.Hex("A9AFC6"), Reach = 4.5f, Softness = 0.06f });
        return scene;
    }

    private static SceneObject Place(SceneObject parent, string name, Vector3 position)
    {
        var place = new SceneObject(name, parent);
        place.Transform.LocalPosition = position;
        return place;
    }
}

/// <summary>Leaves both sides of the picture to the seats. In a tall window they are above the studio, and it comes closer.</summary>
internal sealed class StudioLens : Component, IUpdate
{
    private static readonly (float Aspect, float Shown) Tall = (0.9f, 1.15f);
    private static readonly (float Aspect, float Shown) Wide = (4 / 3f, 1.7f);

    public void Update()
    {
        var aspect = Tree.Screen.Size.X / Tree.Screen.Size.Y;
        var wide = Math.Clamp((aspect - Tall.Aspect) / (Wide.Aspect - Tall.Aspect), 0, 1);
        Object.Get<Camera>()!.NarrowestAspect = Tall.Shown + (Wide.Shown - Tall.Shown) * wide;
    }

    protected override void OnEnabled() => Update();
}

/// <summary>The places of a studio that was set up.</summary>
public sealed class SceneElements(SceneObject root)
{
    public Transform CameraPivot { get; } = root.Find("Camera Pivot").Transform;
    public SceneObject TablePosition { get; } = root.Find("Table Position");
    public Sun Sun { get; } = root.Find<Sun>("Sun");
}
