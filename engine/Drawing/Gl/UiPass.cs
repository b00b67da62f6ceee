using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Ludaro.Engine;

/// <summary>Draws the quads of the canvases, one call for each change of picture.</summary>
internal sealed class UiPass : IDisposable
{
    private readonly GL gl;
    private readonly GlResources resources;
    private readonly SceneTree tree;
    private readonly PaintAtlas atlas = new();
    private readonly UiPainter painter;
    private readonly GlProgram program;
    private readonly uint array;
    private readonly uint vertexBuffer;
    private readonly uint indexBuffer;
    private UiVertex[] sent = [];
    private int sentCount;
    private int indexedQuads;

    public unsafe UiPass(GL gl, GlResources resources, SceneTree tree)
    {
        (this.gl, this.resources, this.tree) = (gl, resources, tree);
        painter = new UiPainter(tree, atlas);
        program = new GlProgram(gl, "Ui", GlShaders.UiVertex, GlShaders.UiFragment);
        array = gl.GenVertexArray();
        gl.BindVertexArray(array);
        (vertexBuffer, indexBuffer) = (gl.GenBuffer(), gl.GenBuffer());
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        var place = 0u;
        foreach (var (field, size) in Fields)
        {
            var isColor = field == nameof(UiVertex.Color);
            gl.EnableVertexAttribArray(place);
            gl.VertexAttribPointer(
                place++, size, isColor ? VertexAttribPointerType.UnsignedByte : VertexAttribPointerType.Float, isColor,
                (uint)sizeof(UiVertex), Marshal.OffsetOf<UiVertex>(field));
        }
    }

    public int DrawCalls { get; private set; }

    public int AtlasPages => atlas.PageCount;

    /// <summary>The attributes of the program, in order: the field each begins at and how many numbers it has.</summary>
    private static (string Field, int Size)[] Fields { get; } =
    [
        (nameof(UiVertex.Position), 2), (nameof(UiVertex.FromMiddle), 2), (nameof(UiVertex.Half), 2), (nameof(UiVertex.Radius), 4),
        (nameof(UiVertex.Uv), 2), (nameof(UiVertex.Color), 4), (nameof(UiVertex.Clip), 4), (nameof(UiVertex.ClipRadius), 2),
    ];

    public unsafe void Draw()
    {
        painter.Run();
        DrawCalls = 0;
        if (painter.Vertices.Length == 0)
            return;
        gl.BindVertexArray(array);
        Send(painter.Vertices);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.ActiveTexture(TextureUnit.Texture0);
        program.Use();
        program.Set("uScreen", tree.Screen.Size);
        program.Set("uTexture", 0);
        foreach (var batch in painter.Batches)
        {
            resources.Bind(batch.Picture ?? Texture.White);
            gl.DrawElements(
                PrimitiveType.Triangles, (uint)batch.QuadCount * 6, DrawElementsType.UnsignedInt,
                (void*)(batch.FirstQuad * 6 * sizeof(uint)));
            DrawCalls++;
        }
    }

    public void Dispose()
    {
        atlas.Dispose();
        program.Dispose();
        gl.DeleteVertexArray(array);
        gl.DeleteBuffer(vertexBuffer);
        gl.DeleteBuffer(indexBuffer);
    }

    /// <summary>Sends the vertices unless they are the same as in the last frame.</summary>
    private void Send(ReadOnlySpan<UiVertex> vertices)
    {
        if (vertices.Length == sentCount
            && MemoryMarshal.AsBytes(vertices).SequenceEqual(MemoryMarshal.AsBytes(sent.AsSpan(0, sentCount))))
        {
            return;
        }
        if (sent.Length < vertices.Length)
            sent = new UiVertex[vertices.Length * 2];
        vertices.CopyTo(sent);
        sentCount = vertices.Length;
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BufferData(BufferTargetARB.ArrayBuffer, vertices, BufferUsageARB.StreamDraw);

        var quads = vertices.Length / 4;
        if (quads <= indexedQuads)
            return;
        indexedQuads = quads * 2;
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        gl.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, QuadIndices.For(indexedQuads), BufferUsageARB.StaticDraw);
    }
}
