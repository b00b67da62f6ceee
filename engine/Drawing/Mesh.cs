using System.Numerics;
using System.Runtime.InteropServices;

namespace Ludaro.Engine;

/// <summary>A corner of a triangle. Colour alpha carries baked occlusion: 1 is open to the sky.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct MeshVertex(Vector3 Position, Vector3 Normal, Vector2 Uv, uint Color);

/// <summary>Triangles, seen from the side on which their corners run clockwise.</summary>
public sealed class Mesh : GraphicsResource
{
    private static int lastNumber;

    public Mesh(string name, MeshVertex[] vertices, uint[] indices)
    {
        (Name, Vertices, Indices) = (name, vertices, indices);
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var vertex in vertices)
            (low, high) = (Vector3.Min(low, vertex.Position), Vector3.Max(high, vertex.Position));
        (Center, Extent) = ((low + high) / 2, (high - low) / 2);
    }

    public string Name { get; }

    /// <summary>Sorts equal meshes together.</summary>
    internal int Number { get; } = Interlocked.Increment(ref lastNumber);

    public MeshVertex[] Vertices { get; }

    public uint[] Indices { get; }

    public Vector3 Center { get; }

    /// <summary>Half the size of the box around the mesh.</summary>
    public Vector3 Extent { get; }

    /// <summary>A flat sheet that faces up, with round corners; the picture runs once across it.</summary>
    public static Mesh Sheet(string name, float width, float depth, float radius, int steps = 8)
    {
        var (vertices, indices) = (new List<MeshVertex>(), new List<uint>());
        Add(Vector2.Zero);
        for (var corner = 0; corner < 4; corner++)
        {
            var side = new Vector2(corner is 0 or 3 ? 1 : -1, corner < 2 ? 1 : -1);
            var middle = side * (new Vector2(width, depth) / 2 - new Vector2(radius));
            for (var step = 0; step <= steps; step++)
            {
                var (sin, cos) = MathF.SinCos((corner + (float)step / steps) * MathF.PI / 2);
                Add(middle + new Vector2(cos, sin) * radius);
            }
        }
        var around = (uint)vertices.Count - 1;
        for (var i = 0u; i < around; i++)
            indices.AddRange([0, (i + 1) % around + 1, i + 1]);
        return new Mesh(name, [.. vertices], [.. indices]);

        void Add(Vector2 place) => vertices.Add(new MeshVertex(
            new Vector3(place.X, 0, place.Y), Vector3.UnitY, new Vector2(place.X / width + 0.5f, 0.5f - place.Y / depth), uint.MaxValue));
    }

    /// <summary>A flat square of one unit, facing up.</summary>
    public static Mesh Plane { get; } = new("Plane",
    [
        new(new(-0.5f, 0, -0.5f), Vector3.UnitY, new(0, 1), uint.MaxValue),
        new(new(-0.5f, 0, 0.5f), Vector3.UnitY, new(0, 0), uint.MaxValue),
        new(new(0.5f, 0, 0.5f), Vector3.UnitY, new(1, 0), uint.MaxValue),
        new(new(0.5f, 0, -0.5f), Vector3.UnitY, new(1, 1), uint.MaxValue),
    ], [0, 1, 2, 0, 2, 3]);
}
