/*
 * Lays a pulsing strip of light over part of the tray. Add creates it switched off and returns it,
 * so the caller decides when it shows.
 */
namespace GameScene.Ombrel;

/// <summary>Light that breathes over a row of the tray, brightest at the end that it would reach.</summary>
public sealed class RowGlow : Component, IUpdate
{
    private static readonly Material Light = new("Row Glow")
    {
        Shader = new Shader("Row Glow", surface: """
            light = 0.0;
            vec2 edge = smoothstep(vec2(0.0), vec2(0.04, 0.25), uv) * smoothstep(vec2(0.0), vec2(0.02, 0.25), 1.0 - uv);
            color.a *= edge.x * edge.y * mix(0.35, 1.0, uv.x);
            """),
        Transparent = true,
        CastsShadow = false,
    };

    private static readonly Color Warm = Color.Hex("FFB020");

    private MeshRenderer? row;

    public static SceneObject Add(SceneObject tray, Vector3 place, Vector2 size)
    {
        var glow = new SceneObject("Glow", tray).With(new MeshRenderer { Mesh = Mesh.Plane, Material = Light, Color = Warm }).With(new RowGlow());
        (glow.Transform.LocalPosition, glow.Transform.LocalScale) = (place, new Vector3(size.X, 1, size.Y));
        // Nothing in this class switches it on.
        glow.Active = false;
        return glow;
    }

    /// <summary>
    /// The alpha swings between 0.4 and 1, once in 2π / 5, about 1.26, of Core.Time. It starts from
    /// the constant colour each time, so nothing accumulates.
    /// </summary>
    public void Update() => (row ??= Object.Get<MeshRenderer>()!).Color = Warm.WithAlpha(0.7f + 0.3f * MathF.Sin(Core.Time * 5));
}
