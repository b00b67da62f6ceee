/*
 * Collects per-object data for instanced drawing and hands it to OpenGL in one upload. A pass
 * calls Clear, then Add for each object, then Send, and then Draw with the stretch of instances
 * that belongs to each mesh. Draw reads what was last sent, so instances added after Send are not
 * seen.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Ludaro.Engine;

/// <summary>What one object adds to the mesh it shares with others.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct Instance
{
    /// <summary>
    /// Field order and size are fixed by Draw, which reads six vectors of 16 bytes into shader
    /// locations 4 to 9.
    /// </summary>
    public Vector4 RowX;
    public Vector4 RowY;
    public Vector4 RowZ;
    public Vector4 Tint;
    public Vector4 Values0;
    public Vector4 Values1;

    public Instance(in Matrix4x4 m, Color tint, ReadOnlySpan<float> values)
    {
        // Each row gathers a matrix column, with the translation last, so the shader gets a
        // coordinate from one dot product. With M11 = 2, M41 = 5 and the rest of the column 0, x =
        // 3 becomes 2 * 3 + 5 = 11.
        RowX = new Vector4(m.M11, m.M21, m.M31, m.M41);
        RowY = new Vector4(m.M12, m.M22, m.M32, m.M42);
        RowZ = new Vector4(m.M13, m.M23, m.M33, m.M43);
        Tint = new Vector4(tint.R, tint.G, tint.B, tint.A);
        // A span of another length, such as an empty one, leaves both vectors at zero.
        if (values.Length == Shader.MostValues)
        {
            Values0 = new Vector4(values[..4]);
            Values1 = new Vector4(values[4..]);
        }
    }
}

/// <summary>The instances of a whole pass, sent at once; each draw call reads its own stretch.</summary>
internal sealed class InstanceBuffer(GL gl) : IDisposable
{
    private readonly uint buffer = gl.GenBuffer();
    private Instance[] instances = new Instance[256];

    public int Count { get; private set; }

    public void Clear() => Count = 0;

    public void Add(in Instance instance)
    {
        // Doubles when full, from 256 to 512 and so on; Clear keeps the array for the next pass.
        if (Count == instances.Length)
            Array.Resize(ref instances, Count * 2);
        instances[Count++] = instance;
    }

    public void Send()
    {
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        gl.BufferData<Instance>(BufferTargetARB.ArrayBuffer, instances.AsSpan(0, Count), BufferUsageARB.StreamDraw);
    }

    /// <summary>Draws a mesh once for each instance of the stretch.</summary>
    public unsafe void Draw(GlMesh mesh, int first, int count)
    {
        gl.BindVertexArray(mesh.Array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        for (var i = 0u; i < 6; i++)
        {
            gl.EnableVertexAttribArray(4 + i);
            // The offset picks the stretch: for first = 10 and i = 2 it is 10 * 96 + 32 = 992
            // bytes. These pointers are stored in the mesh's vertex array, so they are set again
            // for each draw.
            gl.VertexAttribPointer(
                4 + i, 4, VertexAttribPointerType.Float, false, (uint)sizeof(Instance), (void*)(first * sizeof(Instance) + i * 16));
            // Moves on once per instance instead of once per vertex.
            gl.VertexAttribDivisor(4 + i, 1);
        }
        gl.DrawElementsInstanced(PrimitiveType.Triangles, mesh.IndexCount, DrawElementsType.UnsignedInt, (void*)0, (uint)count);
    }

    public void Dispose() => gl.DeleteBuffer(buffer);
}
