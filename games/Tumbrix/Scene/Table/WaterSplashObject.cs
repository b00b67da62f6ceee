/*
 * Shows one splash: OnStart hangs a ring and a burst of drops below its object, and Update widens
 * and fades the ring, then destroys the object once 1.2 seconds of played time are over. PlaySpeed
 * must be set before OnStart, because the drops read it just once there, whereas the ring follows
 * it each frame.
 */
namespace GameScene.Tumbrix;

/// <summary>Drops fly up where something falls into the water, and a ring spreads. It goes by itself.</summary>
public sealed class WaterSplashObject : Component, IUpdate
{
    private const float Seconds = 1.2f;
    private const float WidestRing = 7;
    private const int Drops = 44;

    private static readonly Shader Spreading = new("Splash ring", surface: """
        light = 0.0;
        float away = length(uv * 2.0 - 1.0);
        color.a *= smoothstep(0.1, 0.0, abs(away - 0.85)) + 0.6 * smoothstep(0.08, 0.0, abs(away - 0.55));
        """);

    private static readonly Material Foam = new("Foam")
    {
        Shader = Spreading, Color = Color.Hex("EFFFFB"), Transparent = true, CastsShadow = false, Order = 1,
    };

    private ParticleBurst drops = null!;
    private MeshRenderer ring = null!;
    private float age;

    /// <summary>How fast it is seen: a replay shows it slowly.</summary>
    [NotCopied]
    public float PlaySpeed { get; set; } = 1;

    public void Update()
    {
        age += GameTime.DeltaTime * PlaySpeed;
        // Capped at 1, so that a long frame can't overshoot and the test for the end below is
        // exact. An age of 0.6 gives 0.5, so the ring is then half transparent.
        var way = MathF.Min(age / Seconds, 1);
        ring.Transform.LocalScale = new Vector3(0.5f + (WidestRing - 0.5f) * Ease.OutQuart.At(way));
        ring.Color = Color.White.WithAlpha(1 - way);
        if (way == 1)
            Object.Destroy();
    }

    /// <summary>
    /// Speed grows with PlaySpeed and gravity with its square, which keeps the height: at 0.5 they
    /// are 0.31 and 1.15, and a drop lives 1.9 instead of 0.95.
    /// </summary>
    protected override void OnStart()
    {
        ring = new SceneObject("Ring", Object).Add(new MeshRenderer { Mesh = Mesh.Plane, Material = Foam });
        ring.Transform.LocalPosition = new Vector3(0, 0.05f, 0);

        // Thrown as high, however long it takes.
        drops = new SceneObject("Drops", Object).Add(new ParticleBurst
        {
            Colors = [Color.Hex("FFFFFF"), Color.Hex("DFF8FF"), Color.Hex("BFEFFA")], Life = 0.95f / PlaySpeed, Speed = 0.62f * PlaySpeed, Lift = 3.2f,
            Gravity = 4.6f * PlaySpeed * PlaySpeed, Size = 0.045f, Growth = 0.5f,
        });
        drops.Emit(Drops, Core.Host.Random);
    }
}
