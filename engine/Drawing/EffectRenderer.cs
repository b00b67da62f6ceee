using System.Numerics;
using System.Runtime.InteropServices;

namespace Ludaro.Engine;

[StructLayout(LayoutKind.Sequential)]
internal struct EffectVertex(Vector3 position, Vector2 uv, uint color)
{
    public Vector3 Position = position;
    public Vector2 Uv = uv;
    public uint Color = color;
}

/// <summary>Short-lived soft shapes in the scene. All of them are drawn in one call, after everything else.</summary>
public abstract class EffectRenderer : Component
{
    protected override void OnEnabled() => Tree.Register.Effects.Add(this);

    protected override void OnDisabled() => Tree.Register.Effects.Remove(this);

    internal abstract void Build(Camera camera, EffectBuffer buffer);
}

/// <summary>Quads whose texture places run from -1 to 1; the middle is full, the edge of the circle is clear.</summary>
internal sealed class EffectBuffer
{
    private EffectVertex[] vertices = new EffectVertex[1024];

    public int QuadCount { get; private set; }

    public ReadOnlySpan<EffectVertex> Vertices => vertices.AsSpan(0, QuadCount * 4);

    public void Clear() => QuadCount = 0;

    public void Spot(Vector3 middle, Vector3 right, Vector3 up, Color color)
    {
        var packed = color.Packed;
        Add(
            new EffectVertex(middle - right - up, new Vector2(-1, -1), packed),
            new EffectVertex(middle - right + up, new Vector2(-1, 1), packed),
            new EffectVertex(middle + right + up, new Vector2(1, 1), packed),
            new EffectVertex(middle + right - up, new Vector2(1, -1), packed));
    }

    public void Add(EffectVertex a, EffectVertex b, EffectVertex c, EffectVertex d)
    {
        if (QuadCount * 4 + 4 > vertices.Length)
            Array.Resize(ref vertices, vertices.Length * 2);
        var at = QuadCount++ * 4;
        (vertices[at], vertices[at + 1], vertices[at + 2], vertices[at + 3]) = (a, b, c, d);
    }
}
