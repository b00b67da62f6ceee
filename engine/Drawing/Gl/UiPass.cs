/*
 * Draws the user interface over whatever is in the current target. Paint lets the painter work out
 * vertices and batches, and Draw uploads those vertices together and makes one call for each
 * batch, so Paint has to run before Draw to show the present state. The atlas is shared with the
 * painter.
 */
using System.Numerics;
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
    private readonly QuadBuffer<UiVertex> quads;

    public UiPass(GL gl, GlResources resources, SceneTree tree)
    {
        (this.gl, this.resources, this.tree) = (gl, resources, tree);
        painter = new UiPainter(tree, atlas);
        program = new GlProgram(gl, "Ui", GlShaders.UiVertex, GlShaders.UiFragment);
        // The order gives the attribute locations, Position at 0 to ClipRadius at 7, and must
        // agree with the vertex shader.
        quads = new QuadBuffer<UiVertex>(
            gl,
            (nameof(UiVertex.Position), 2), (nameof(UiVertex.FromMiddle), 2), (nameof(UiVertex.Half), 2), (nameof(UiVertex.Radius), 4),
            (nameof(UiVertex.Uv), 2), (nameof(UiVertex.Color), 4), (nameof(UiVertex.Clip), 4), (nameof(UiVertex.ClipRadius), 2));
    }

    public int DrawCalls { get; private set; }

    public int AtlasPages => atlas.PageCount;

    /// <summary>Where nothing below the user interface can be seen, after it has been painted.</summary>
    public ReadOnlyItems<Vector4> Solids => painter.Solids;

    /// <summary>Finds out what is to be drawn.</summary>
    public void Paint() => painter.Run();

    public void Draw()
    {
        DrawCalls = 0;
        if (painter.Vertices.Length == 0)
            return;
        // Also binds the vertex array that the calls to quads.Draw below depend on.
        quads.Send(painter.Vertices);
        // Without a depth test, later batches cover earlier ones, so their order must be kept.
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
        // Expects colours already multiplied by their alpha.
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.ActiveTexture(TextureUnit.Texture0);
        program.Use();
        program.Set("uScreen", tree.Screen.Size);
        program.Set("uTexture", 0);
        foreach (var batch in painter.Batches)
        {
            // A batch without a picture gets the white texture, so one program serves both kinds.
            resources.Bind(batch.Picture ?? Texture.White);
            quads.Draw(batch.FirstQuad, batch.QuadCount);
            DrawCalls++;
        }
    }

    public void ForgetUnseen()
    {
        atlas.ForgetUnseen();
        // Laid-out texts are dropped altogether, not just the unseen ones.
        tree.Fonts.LaidOut.Clear();
    }

    /// <summary>
    /// Frees only what the constructor made; the driver, resources and tree belong to the caller.
    /// </summary>
    public void Dispose()
    {
        atlas.Dispose();
        program.Dispose();
        quads.Dispose();
    }
}
