namespace Ludaro.Engine;

/// <summary>
/// A lamp that throws a cone of light along its object's forward axis. It throws no shadows of its own but ends in those of the sun, so it
/// hangs best about where the sun comes from.
/// </summary>
public sealed class SpotLight : Component
{
    /// <summary>So many can burn at once.</summary>
    internal const int Most = 4;

    private List<SpotLight>? lamps;

    public Color Color { get; set; } = new(1, 0.91f, 0.65f);

    public float Strength { get; set; } = 1;

    /// <summary>The angle from one edge of the cone to the other, in degrees.</summary>
    public float Angle { get; set; } = 40;

    /// <summary>The part of the cone, from its edge inwards, over which the light fades.</summary>
    public float Softness { get; set; } = 0.25f;

    /// <summary>Nothing farther away is lit.</summary>
    public float Reach { get; set; } = 10;

    protected override void OnCreated() => (lamps = Tree.Register.SpotLights).Add(this);

    protected override void OnDestroyed() => lamps?.Remove(this);
}
