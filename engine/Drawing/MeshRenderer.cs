using System.Numerics;

namespace Ludaro.Engine;

/// <summary>Shows a mesh at its object's place, with a colour and float values of its own.</summary>
public sealed class MeshRenderer : Component
{
    private readonly float[] values = new float[Shader.MostValues];

    public Mesh? Mesh { get; set; }

    public Material? Material { get; set; }

    /// <summary>Multiplied with the material's colour.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>A higher order is drawn later among the transparent of the same material order.</summary>
    public int Order { get; set; }

    /// <summary>All values of the shader, in its order.</summary>
    public ReadOnlyMemory<float> Values
    {
        get => values;
        set => value.CopyTo(values);
    }

    /// <summary>One of the values that the material's shader names.</summary>
    public float this[string name]
    {
        get => values[Material!.Shader.IndexOf(name)];
        set => values[Material!.Shader.IndexOf(name)] = value;
    }

    /// <summary>The box around the mesh in the world, as its middle and half its size.</summary>
    public (Vector3 Center, Vector3 Extent) Bounds
    {
        get
        {
            if (Mesh == null)
                return (Transform.Position, Vector3.Zero);
            var m = Transform.Matrix;
            var e = Mesh.Extent;
            var extent = Vector3.Abs(new Vector3(m.M11, m.M12, m.M13)) * e.X
                + Vector3.Abs(new Vector3(m.M21, m.M22, m.M23)) * e.Y
                + Vector3.Abs(new Vector3(m.M31, m.M32, m.M33)) * e.Z;
            return (Vector3.Transform(Mesh.Center, m), extent);
        }
    }

    /// <summary>How it casts its shadow, and the frame since which it does so.</summary>
    internal (int State, int Since) Shadow { get; set; }

    protected override void OnEnabled() => Tree.Register.Meshes.Add(this);

    protected override void OnDisabled() => Tree.Register.Meshes.Remove(this);
}
