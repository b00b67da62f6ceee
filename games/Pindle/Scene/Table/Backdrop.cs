namespace GameScene.Pindle;

/// <summary>What is behind a photographed face: rays that spread from it and never keep still.</summary>
public sealed class Backdrop : Component, IUpdate
{
    private const int Looks = 4;
    private const float LooksPerSecond = 6;

    private static readonly Shader Rays = new(
        "Backdrop",
        surface: """
            light = 0.0;
            vec2 away = world.xz;
            float turn = atan(away.y, away.x) * 7.0 + _Look * 1.7;
            float ray = smoothstep(-0.15, 0.15, sin(turn * 2.0) + 0.5 * sin(turn * 3.0 + _Look));
            float near = smoothstep(0.7 + 0.08 * sin(turn * 5.0 + _Look * 2.0), 1.15, length(away));
            color.rgb = mix(color.rgb, vec3(1.0, 0.97, 0.82), ray * near * 0.85);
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

    public void Update() => sheet["_Look"] = (int)((GameTime.Time - began) * LooksPerSecond) % Looks;

    protected override void OnCreated() => sheet = Object.Add(new MeshRenderer { Mesh = Mesh.Plane, Material = Paper });

    protected override void OnEnabled() => began = GameTime.Time;
}
