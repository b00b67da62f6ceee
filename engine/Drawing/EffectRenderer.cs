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

/// <summary>
/// Short-lived soft shapes and small pictures in the scene, drawn after everything else: all shapes in one call, and one for each picture.
/// </summary>
public abstract class EffectRenderer : Component
{
    protected override void OnEnabled() => Tree.Register.Effects.Add(this);

    protected override void OnDisabled() => Tree.Register.Effects.Remove(this);

    internal abstract void Build(Camera camera, EffectBuffer buffer);
}

/// <summary>Quads in a row that show the same picture.</summary>
internal readonly record struct EffectBatch(Texture? Picture, int FirstQuad, int QuadCount);

/// <summary>
/// Quads whose texture places run from -1 to 1. Without a picture the middle is full, and the edge of the circle is clear.
/// </summary>
internal sealed class EffectBuffer
{
    private readonly List<EffectBatch> batches = [];
    private EffectVertex[] vertices = new EffectVertex[1024];

    public int QuadCount { get; private set; }

    public ReadOnlySpan<EffectVertex> Vertices => vertices.AsSpan(0, QuadCount * 4);

    public ReadOnlyItems<EffectBatch> Batches => new(batches);

    public void Clear()
    {
        QuadCount = 0;
        batches.Clear();
    }

    public void Spot(Vector3 middle, Vector3 right, Vector3 up, Color color, Texture? picture = null)
    {
        var packed = color.Packed;
        Add(
            new EffectVertex(middle - right - up, new Vector2(-1, -1), packed),
            new EffectVertex(middle - right + up, new Vector2(-1, 1), packed),
            new EffectVertex(middle + right + up, new Vector2(1, 1), packed),
            new EffectVertex(middle + right - up, new Vector2(1, -1), packed),
            picture);
    }

    public void Add(EffectVertex a, EffectVertex b, EffectVertex c, EffectVertex d, Texture? picture = null)
    {
        if (QuadCount * 4 + 4 > vertices.Length)
            Array.Resize(ref vertices, vertices.Length * 2);
        if (batches.Count == 0 || batches[^1].Picture != picture)
            batches.Add(new EffectBatch(picture, QuadCount, 0));
        batches[^1] = batches[^1] with { QuadCount = batches[^1].QuadCount + 1 };
        var at = QuadCount++ * 4;
        (vertices[at], vertices[at + 1], vertices[at + 2], vertices[at + 3]) = (a, b, c, d);
    }
}
