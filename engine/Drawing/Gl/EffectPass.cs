using System.Numerics;
using Silk.NET.OpenGL;

namespace Ludaro.Engine;

/// <summary>Draws all particles and trails at once, over the scene.</summary>
internal sealed class EffectPass : IDisposable
{
    private readonly GL gl;
    private readonly SceneTree tree;
    private readonly EffectBuffer buffer = new();
    private readonly GlProgram program;
    private readonly uint array;
    private readonly uint vertexBuffer;
    private readonly uint indexBuffer;
    private int indexedQuads;

    public unsafe EffectPass(GL gl, SceneTree tree)
    {
        (this.gl, this.tree) = (gl, tree);
        program = new GlProgram(gl, "Effects", GlShaders.EffectVertex, GlShaders.EffectFragment);
        array = gl.GenVertexArray();
        gl.BindVertexArray(array);
        (vertexBuffer, indexBuffer) = (gl.GenBuffer(), gl.GenBuffer());
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        var stride = (uint)sizeof(EffectVertex);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, stride, (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, stride, (void*)12);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, stride, (void*)20);
        for (var i = 0u; i < 3; i++)
            gl.EnableVertexAttribArray(i);
    }

    public int DrawCalls { get; private set; }

    public unsafe void Draw(Camera camera, float aspect)
    {
        DrawCalls = 0;
        buffer.Clear();
        foreach (var effect in tree.Register.Effects)
            effect.Build(camera, buffer);
        if (buffer.QuadCount == 0)
            return;
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BufferData(BufferTargetARB.ArrayBuffer, buffer.Vertices, BufferUsageARB.StreamDraw);
        if (buffer.QuadCount > indexedQuads)
        {
            indexedQuads = buffer.QuadCount * 2;
            gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
            gl.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, QuadIndices.For(indexedQuads), BufferUsageARB.StaticDraw);
        }
        gl.Enable(EnableCap.DepthTest);
        gl.DepthMask(false);
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        program.Use();
        program.Set("uClip", camera.View * camera.Projection(aspect));
        gl.DrawElements(PrimitiveType.Triangles, (uint)buffer.QuadCount * 6, DrawElementsType.UnsignedInt, (void*)0);
        gl.DepthMask(true);
        DrawCalls = 1;
    }

    public void Dispose()
    {
        program.Dispose();
        gl.DeleteVertexArray(array);
        gl.DeleteBuffer(vertexBuffer);
        gl.DeleteBuffer(indexBuffer);
    }
}

/// <summary>Two triangles for every four corners.</summary>
internal static class QuadIndices
{
    public static uint[] For(int quads)
    {
        var indices = new uint[quads * 6];
        ReadOnlySpan<uint> corners = [0, 1, 2, 0, 2, 3];
        for (var i = 0; i < indices.Length; i++)
            indices[i] = (uint)(i / 6 * 4) + corners[i % 6];
        return indices;
    }
}
