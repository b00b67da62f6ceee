namespace GameScene.Tumbrix;

/// <summary>
/// The water. It has a clock of its own: it stands still while a piece is placed, and a replay winds it back. All of it is worked out where it is
/// drawn, so it costs no more than any other surface. At the lowest quality it lies calm.
/// </summary>
public sealed class TableRenderer : Component, IUpdate
{
    /// <summary>Slower than that counts as standing still.</summary>
    private const float Still = 0.001f;

    private const float SecondsToFreeze = 1;
    private const float SecondsToThaw = 0.2f;

    private static readonly Shader Water = new(
        "Water",
        surface: """
            vec2 p = world.xz;
            float far = length(p);
            float t = _SimulationTime;
            float swell = sin(p.x * 2.1 + t * 0.9 + 0.8 * sin(p.y * 1.7 - t * 0.5));
            float ripple = 0.0;
            if (_Ripples > 0.5)
                ripple = sin(p.y * 15.0 + 1.6 * sin(p.x * 4.3 + t) - t * 1.1) * sin(p.x * 6.0 + 1.2 * sin(p.y * 5.0 - t * 0.8) + t * 0.6);
            color.rgb = mix(vec3(0.045, 0.5, 0.62), vec3(0.1, 0.63, 0.72), 0.5 + 0.5 * swell);
            color.rgb += vec3(0.5, 0.44, 0.34) * smoothstep(0.72, 0.97, ripple) * (1.0 - smoothstep(2.0, 9.0, far));
            vec2 over = abs(p) - _Raft;
            float away = length(max(over, 0.0)) + min(max(over.x, over.y), 0.0);
            float wash = 0.035 + 0.014 * sin(p.x * 17.0 + t * 1.7) * sin(p.y * 15.0 - t * 1.4);
            float foam = smoothstep(wash + 0.012, wash, away) + 0.5 * smoothstep(0.018, 0.006, abs(away - wash - 0.07 - 0.02 * sin(t * 1.2)));
            color.rgb = mix(color.rgb, vec3(0.93, 1.0, 0.98), clamp(foam, 0.0, 1.0));
            color.rgb = mix(color.rgb, vec3(0.56, 0.83, 0.87), smoothstep(3.0, 16.0, far) * 0.75);
            color.rgb = mix(color.rgb, vec3(1.0, 0.93, 0.76), smoothstep(14.0, 50.0, far));
            color.rgb = mix(color.rgb, vec3(dot(color.rgb, vec3(0.3, 0.5, 0.2))) * vec3(0.82, 0.98, 1.08), _Amount * 0.4);
            light = mix(0.85, 0.0, smoothstep(4.0, 20.0, far));
            gloss = 0.0;
            """,
        values: ["_SimulationTime", "_Amount", "_Raft", "_Ripples"]);

    private static readonly Material Sea = new("Sea") { Shader = Water, Gloss = 0, Order = 2, CastsShadow = false };

    private MeshRenderer surface = null!;
    private float amount;

    /// <summary>Seconds on the water's own clock.</summary>
    [NotCopied]
    public float Time { get; set; }

    /// <summary>0 lets it stand still, 1 is as fast as usual.</summary>
    [NotCopied]
    public float TimeScale { get; set; } = 1;

    /// <summary>What it washes around, in the world.</summary>
    public float RaftWidth
    {
        set => surface["_Raft"] = value / 2;
    }

    public void Update()
    {
        var isStill = TimeScale <= Still;
        var change = GameTime.DeltaTime / (isStill ? SecondsToFreeze : SecondsToThaw);
        amount = Math.Clamp(amount + (isStill ? change : -change), 0, 1);
        Time += GameTime.DeltaTime * TimeScale;
        var isSimple = Core.Host.Renderer?.Quality == RenderQuality.Low;
        (surface["_SimulationTime"], surface["_Amount"], surface["_Ripples"]) = (isSimple ? 0 : Time * 0.75f, amount, isSimple ? 0 : 1);
    }

    protected override void OnCreated() => surface = Object.GetOrAdd<MeshRenderer>();

    protected override void OnEnabled() => (surface.Mesh, surface.Material) = (Mesh.Plane, Sea);
}
