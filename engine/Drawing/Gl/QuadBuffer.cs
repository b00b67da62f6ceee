/*
 * Keeps quads in a vertex buffer and draws ranges of them through one repeating pattern of
 * indices. Send uploads the corners only when their bytes differ from the last ones, and lengthens
 * the index buffer when it covers too few quads. Draw binds nothing: it relies on the vertex array
 * that Send leaves bound, even when nothing was uploaded, so Send comes first.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Ludaro.Engine;

/// <summary>Corners that are sent anew when they change, four for each quad.</summary>
internal sealed class QuadBuffer<TVertex> : IDisposable
    where TVertex : unmanaged
{
    private readonly GL gl;
    private readonly uint array;
    private readonly uint vertexBuffer;
    private readonly uint indexBuffer;
    private TVertex[] sent = [];
    private int sentCount;
    private int indexedQuads;

    /// <param name="gl">The driver.</param>
    /// <param name="inputs">What the program reads, in order: the field each input begins at and how many numbers it has.</param>
    public unsafe QuadBuffer(GL gl, params (string Field, int Size)[] inputs)
    {
        this.gl = gl;
        array = gl.GenVertexArray();
        gl.BindVertexArray(array);
        (vertexBuffer, indexBuffer) = (gl.GenBuffer(), gl.GenBuffer());
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        for (var i = 0u; i < inputs.Length; i++)
        {
            var (field, size) = inputs[i];
            // Color is read as bytes scaled to 0 to 1, so 255 arrives as 1; other fields are read
            // as floats.
            var isColor = field == "Color";
            gl.EnableVertexAttribArray(i);
            gl.VertexAttribPointer(
                i, size, isColor ? VertexAttribPointerType.UnsignedByte : VertexAttribPointerType.Float, isColor,
                (uint)sizeof(TVertex), Marshal.OffsetOf<TVertex>(field));
        }
    }

    /// <summary>Sends the corners unless they are the same as before.</summary>
    public void Send(ReadOnlySpan<TVertex> vertices)
    {
        gl.BindVertexArray(array);
        var before = MemoryMarshal.AsBytes(sent.AsSpan(0, sentCount));
        if (MemoryMarshal.AsBytes(vertices).SequenceEqual(before))
            return;
        if (sent.Length < vertices.Length)
            sent = new TVertex[vertices.Length * 2];
        vertices.CopyTo(sent);
        sentCount = vertices.Length;
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BufferData(BufferTargetARB.ArrayBuffer, vertices, BufferUsageARB.StreamDraw);
        // Asks for twice the quads needed, so that slow growth seldom rebuilds the indices: 40
        // corners are 10 quads, and 20 are indexed.
        if (vertices.Length / 4 > indexedQuads)
            SendIndices(vertices.Length / 2);
    }

    /// <summary>
    /// The offset is in bytes: quad 3 begins at 3 * 6 * 4 = 72.
    /// </summary>
    public unsafe void Draw(int firstQuad, int quads) => gl.DrawElements(
        PrimitiveType.Triangles, (uint)quads * 6, DrawElementsType.UnsignedInt, (void*)(firstQuad * 6 * sizeof(uint)));

    public void Dispose()
    {
        gl.DeleteVertexArray(array);
        gl.DeleteBuffer(vertexBuffer);
        gl.DeleteBuffer(indexBuffer);
    }

    /// <summary>Two triangles for every four corners.</summary>
    private void SendIndices(int quads)
    {
        indexedQuads = quads;
        var indices = new uint[quads * 6];
        ReadOnlySpan<uint> corners = [0, 1, 2, 0, 2, 3];
        // Index 8 is the third of quad 1, whose corners begin at 4, so it becomes 4 + 2 = 6.
        for (var i = 0; i < indices.Length; i++)
            indices[i] = (uint)(i / 6 * 4) + corners[i % 6];
        // The vertex array that Send has bound remembers this buffer, which is how Draw finds it.
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        gl.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
    }
}
