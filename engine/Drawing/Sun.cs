using System.Numerics;

namespace Ludaro.Engine;

/// <summary>
/// The one light with shadows, shining along its object's forward axis, and the light that comes from all around. Shadows fall
/// within <see cref="Reach"/> of the object.
/// </summary>
public sealed class Sun : Component
{
    public Color Color { get; set; } = new(1, 0.96f, 0.88f);

    public float Strength { get; set; } = 1;

    public Color Sky { get; set; } = new(0.58f, 0.65f, 0.78f);

    public Color Ground { get; set; } = new(0.5f, 0.42f, 0.36f);

    public float Reach { get; set; } = 4;

    /// <summary>The width of a shadow's soft edge in the world.</summary>
    public float Softness { get; set; } = 0.05f;

    /// <summary>From the world into the shadow picture.</summary>
    public Matrix4x4 ShadowMatrix
    {
        get
        {
            var place = Matrix4x4.CreateFromQuaternion(Transform.Rotation);
            place.Translation = Transform.Position;
            Matrix4x4.Invert(place, out var view);
            var scale = 1 / Reach;
            return view * Matrix4x4.CreateScale(scale, scale, scale / 2);
        }
    }

    protected override void OnEnabled() => Tree.Register.Sun = this;

    protected override void OnDisabled()
    {
        if (Tree.Register.Sun == this)
            Tree.Register.Sun = null;
    }
}
