/*
 * Puts a soft coloured spot on the ground beside a gem. Add hangs it on the gem's template as a
 * child, and LateUpdate places it anew each frame from the height of the gem.
 */
namespace GameScene.Ombrel;

/// <summary>Light that falls through a gem colours what the gem lies on.</summary>
public sealed class Gleam : Component, ILateUpdate
{
    /// <summary>Above that nothing of it is left.</summary>
    private const float HighestLift = 0.5f;

    private const float Ground = 0.0125f;

    private static readonly Vector3 Beyond = new(0.55f, 0, 0.3f);

    private static readonly Material Light = new("Gleam")
    {
        Shader = new Shader("Gleam", surface: """
            light = 0.0;
            float far = length(uv * 2.0 - 1.0);
            float near = smoothstep(1.0, 0.1, far);
            color.a *= near * near;
            """),
        Transparent = true,
        CastsShadow = false,
    };

    /// <summary>
    /// The full colour, read once before the first change, since fading from the spot's current
    /// colour would add up from frame to frame.
    /// </summary>
    private Color color;
    private MeshRenderer? spot;

    /// <param name="gem">A template.</param>
    public static void Add(SceneObject gem, Color color)
    {
        var gleam = new SceneObject("Gleam", gem).With(new MeshRenderer { Mesh = Mesh.Plane, Material = Light, Color = color });
        gleam.Add(new Gleam());
        gleam.Transform.LocalScale = new Vector3(0.3f, 1, 0.3f);
    }

    public void LateUpdate()
    {
        if (spot == null)
        {
            spot = Object.Get<MeshRenderer>()!;
            color = spot.Color;
        }
        var stone = Object.Parent!.Transform.Position;
        // The higher the stone, the further away and the fainter the spot: at a height of 0.2 it
        // is shifted by 0.11 and 0.06, and keeps 1 - 0.2 / 0.5 = 0.6 of its alpha.
        Transform.Position = (stone + Beyond * stone.Y) with { Y = Ground };
        // Undoes the turning that it gets from its parent, so that it stays flat.
        Transform.Rotation = Quaternion.Identity;
        spot.Color = color.WithAlpha(color.A * Math.Clamp(1 - stone.Y / HighestLift, 0, 1));
    }
}
