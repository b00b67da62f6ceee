/*
 * Draws a sheet whose shader spreads rays from the middle, and changes their pattern in steps
 * rather than smoothly. OnCreated adds the sheet, OnEnabled restarts the clock, and Update picks
 * one of the looks from the time passed since then.
 */
namespace GameScene.Pindle;

/// <summary>What is behind a photographed face: rays that spread from it and never keep still.</summary>
public sealed class Backdrop : Component, IUpdate
{
    private const int Looks = 4;
    private const float LooksPerSecond = 3;

    private static readonly Shader Rays = new(
        "Backdrop",
        surface: """
            light = 0.0;
            float far = length(world.xz);
            float turn = atan(world.z, world.x) * 7.0 + _Look * 1.7;
            float edge = 0.06 / max(far, 0.2);
            float ray = smoothstep(-edge, edge, sin(turn * 2.0) * 0.7 + 0.5 * sin(turn * 3.0 + _Look));
            color.rgb = mix(color.rgb, vec3(1.0, 0.95, 0.72), ray * smoothstep(0.6, 1.3, far));
            color.a *= _Alpha;
            """,
        values: ["_Look", "_Alpha"]);

    private static readonly Material Paper = new("BG")
    {
        Shader = Rays, Color = Color.Hex("FFC62E"), Transparent = true, CastsShadow = false,
    };

    private MeshRenderer sheet = null!;
    private double began;

    /// <summary>0 when it can't be seen.</summary>
    public float Alpha
    {
        set => sheet["_Alpha"] = value;
    }

    /// <summary>
    /// The cast cuts to a whole number before the remainder is taken: after 0.5 seconds 1.5 becomes
    /// look 1, and after 1.4 seconds 4.2 becomes 4, which is look 0 again.
    /// </summary>
    public void Update() => sheet["_Look"] = (int)((GameTime.Time - began) * LooksPerSecond) % Looks;

    protected override void OnCreated() => sheet = Object.Add(new MeshRenderer { Mesh = Mesh.Plane, Material = Paper });

    protected override void OnEnabled() => began = GameTime.Time;
}
