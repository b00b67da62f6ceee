using System.Numerics;

namespace Ludaro.Engine;

/// <summary>Cuts everything below its object off at the rectangle's edges, with round corners where a radius is given.</summary>
public sealed class Mask : Component
{
    public float Radius { get; set; }

    /// <summary>Moves the edges inwards: left, bottom, right, top.</summary>
    public Vector4 Insets { get; set; }

    /// <summary>Over this width, at the edges, things fade instead of ending at once.</summary>
    public float Softness { get; set; }
}
