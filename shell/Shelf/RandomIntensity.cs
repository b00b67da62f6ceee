/*
 * Moves the _Light value of the MeshRenderer on its own object around the value found at the
 * start. That value must therefore be set before OnStart reads it.
 */
namespace Zabo.Scene;

/// <summary>Lets the light that a surface shows flicker a little, as lamps do.</summary>
public sealed class RandomIntensity : Component, IUpdate
{
    private MeshRenderer? surface;
    private float normal;
    private float time;

    public float Strength { get; set; } = 1;

    public float Speed { get; set; } = 1;

    public void Update()
    {
        if (surface is not { Exists: true })
            return;
        // The noise becomes a swing of at most Strength to either side: a normal of 1 and a
        // Strength of 0.08 stay within 0.92 and 1.08.
        surface["_Light"] = normal + (Noise(time) - 0.5f) * 2 * Strength;
        time += Core.DeltaTime * Speed;
    }

    protected override void OnStart()
    {
        surface = Object.Get<MeshRenderer>();
        normal = surface?["_Light"] ?? 0;
        // A random starting point, so that several surfaces don't flicker in step.
        time = Core.Host.Random.NextSingle() * 1000;
    }

    /// <summary>Wanders smoothly between 0 and 1, the same way every time.</summary>
    private static float Noise(float at)
    {
        var cell = MathF.Floor(at);
        var way = at - cell;
        var smooth = way * way * way * (way * (way * 6 - 15) + 10);
        return 0.5f + Slope(cell) * way * (1 - smooth) + Slope(cell + 1) * (way - 1) * smooth;
    }

    private static float Slope(float cell)
    {
        var scattered = MathF.Sin(cell * 127.1f) * 43758.547f;
        return (scattered - MathF.Floor(scattered)) * 2 - 1;
    }
}
