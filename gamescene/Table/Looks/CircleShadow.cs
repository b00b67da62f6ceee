using System.Numerics;

namespace GameScene.StageComponent;

/// <summary>The soft dark spot under a piece. It shrinks and fades as the piece is lifted.</summary>
public sealed class CircleShadow : Component, ILateUpdate
{
    /// <summary>Above that nothing is left of it.</summary>
    private const float HighestLift = 0.3f;
    private const float AboveGround = 0.0001f;

    private static readonly Material Spot = new("Circle shadow")
    {
        Shader = new Shader("Circle shadow", surface: """
            light = 0.0;
            color.a *= smoothstep(1.0, 0.25, length(uv * 2.0 - 1.0));
            """),
        Color = Color.Black.WithAlpha(0.45f),
        Transparent = true,
        CastsShadow = false,
    };

    private MeshRenderer? renderer;

    public Transform? Followee { get; set; }

    /// <summary>Of what the piece stands on, in the world.</summary>
    public float GroundHeight { get; set; }

    /// <summary>A spot of that width to copy for every piece.</summary>
    public static SceneObject CreateTemplate(float width)
    {
        var template = new SceneObject("Circle Shadow");
        var spot = new SceneObject("Spot", template);
        spot.Transform.LocalScale = new Vector3(width, 1, width);
        spot.Add(new MeshRenderer { Mesh = Mesh.Plane, Material = Spot });
        return template;
    }

    public void LateUpdate()
    {
        renderer ??= Object.GetBelow<MeshRenderer>();
        if (Followee is not { Exists: true } || renderer == null)
            return;
        var place = Followee.Position;
        Transform.Position = place with { Y = GroundHeight + AboveGround };
        var size = Math.Clamp(1 - (place.Y - GroundHeight) / HighestLift, 0, 1);
        Transform.LocalScale = new Vector3(size);
        renderer.Color = Color.White.WithAlpha(size);
    }
}
