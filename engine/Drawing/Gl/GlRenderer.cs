/*
 * Draws the cameras' pictures and the user interface, and lets other code draw, copy and read back
 * off the screen. DrawFrame sets the order: shadows, painting for the interface, cameras with a
 * target, the main camera, and the interface on top. Each camera goes through DrawScene, which
 * builds the clip matrix and runs the scene and effect passes; DrawMain may put a picture in
 * between and stretch it over the screen. Pictures for use as textures are drawn upside down, and
 * clearing and blending here work with colors multiplied by their alpha.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Ludaro.Engine;

/// <summary>Draws with OpenGL 3.3. The calling thread's context must be current.</summary>
public sealed class GlRenderer : IRenderer
{
    private readonly GL gl;
    private readonly SceneTree tree;
    private readonly GlResources resources;
    private readonly ProgramCache programs;
    private readonly ScenePass scene;
    private readonly EffectPass effects;
    private readonly UiPass ui;
    private readonly InstanceBuffer single;
    private readonly GlProgram screenProgram;
    private readonly uint emptyArray;

    /// <summary>The software renderer can look a point at the horizon up for half a minute, if it is to do so more than once.</summary>
    private readonly bool looksUpOnce;
    /// <summary>
    /// Made when first needed, and again once the screen size or the quality differs from what is
    /// noted below.
    /// </summary>
    private GlTarget? picture;
    private (Vector2 Size, RenderQuality Quality) pictureMadeFor;

    public GlRenderer(Func<string, nint> getProcedure, SceneTree tree)
    {
        this.tree = tree;
        gl = GL.GetApi(getProcedure);
        resources = new GlResources(gl);
        programs = new ProgramCache(gl);
        scene = new ScenePass(gl, resources, programs, tree);
        effects = new EffectPass(gl, resources, tree);
        ui = new UiPass(gl, resources, tree);
        single = new InstanceBuffer(gl);
        screenProgram = new GlProgram(gl, "Screen", GlShaders.ScreenVertex, GlShaders.ScreenFragment);
        emptyArray = gl.GenVertexArray();
        // Driver asks through gl, so this can't come before GetApi. Mesa's software renderer
        // reports a name that starts with llvmpipe.
        looksUpOnce = Driver.StartsWith("llvmpipe", StringComparison.Ordinal);
    }

    public RenderQuality Quality { get; set; } = RenderQuality.High;

    /// <summary>
    /// Back to zero at the start of DrawFrame; what DrawMesh and Copy draw after a frame is added
    /// to that frame's number.
    /// </summary>
    public int DrawCalls { get; private set; }

    /// <summary>Many screens are only windows.</summary>
    private bool HasScene => tree.Register.Meshes.Count > 0 || tree.Register.Effects.Count > 0;

    /// <summary>Pages that texts and small pictures fill.</summary>
    public int AtlasPages => ui.AtlasPages;

    public string Driver => gl.GetStringS(StringName.Renderer);

    public void DrawFrame()
    {
        DrawCalls = 0;
        resources.Frame++;
        resources.Anisotropy = looksUpOnce ? 1 : Quality.Anisotropy;
        if (HasScene && tree.Register.Cameras.Count > 0)
        {
            scene.DrawShadows(Quality);
            DrawCalls += scene.ShadowCalls;
        }
        resources.FinishTargets();
        ui.Paint();
        Camera? main = null;
        // The first camera without a target becomes the main one, and others without a target are
        // not drawn. It waits until the loop is over, so that its scene can show the pictures of
        // the cameras with targets.
        foreach (var camera in tree.Register.Cameras)
        {
            if (camera.Target != null)
                DrawInto(camera, resources.Get(camera.Target), flipped: true);
            else
                main ??= camera;
        }
        DrawMain(main);
        ui.Draw();
        DrawCalls += ui.DrawCalls;
    }

    /// <summary>
    /// Reads the screen's own framebuffer, so it belongs after DrawFrame and before the buffers are
    /// swapped, when their content becomes undefined.
    /// </summary>
    public Texture Capture()
    {
        var (width, height) = ((int)tree.Screen.Size.X, (int)tree.Screen.Size.Y);
        var captured = new Texture("Screen", width, height);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        var rows = new byte[captured.Pixels.Length];
        gl.ReadPixels<byte>(0, 0, (uint)width, (uint)height, Silk.NET.OpenGL.PixelFormat.Rgba, PixelType.UnsignedByte, rows);
        // OpenGL gives the lowest row first, the texture has the top row first: with a height of
        // 3, row 0 is taken from row 2.
        for (var y = 0; y < height; y++)
            rows.AsSpan((height - 1 - y) * width * 4, width * 4).CopyTo(captured.Pixels.AsSpan(y * width * 4));
        // The alpha left over from blending means nothing on a screen and would make the capture
        // see-through.
        for (var i = 3; i < captured.Pixels.Length; i += 4)
            captured.Pixels[i] = 255;
        return captured;
    }

    public void Clear(RenderTarget target, Color color)
    {
        resources.Get(target).Begin();
        Clear(color);
    }

    public void DrawMesh(
        RenderTarget target, Mesh mesh, Material material, Matrix4x4 toClip, Color color, ReadOnlySpan<float> values = default)
    {
        // The picture is about to be read as a texture, so drawing into it has to be finished
        // before the target is begun.
        if (material.Picture != null)
            resources.Get(material.Picture).Finish();
        resources.Get(target).Begin();
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        var program = programs.Get(material.Shader, ProgramUse.Flat, Quality);
        program.Use();
        // The rows of a target run from the top, so y is turned round, as DrawScene does for
        // flipped pictures.
        program.Set("uClip", toClip * Matrix4x4.CreateScale(1, -1, 1));
        program.Set("uTexture", 0);
        // Starting again at 3600 keeps the float fine enough for smooth motion; the shader sees a
        // jump back to 0 there.
        program.Set("uTime", (float)(tree.Loop.Time.Elapsed % 3600));
        gl.ActiveTexture(TextureUnit.Texture0);
        resources.Bind((GraphicsResource?)material.Picture ?? material.Texture);
        // The instance gets a span of full length however few values come in. More than MostValues
        // make CopyTo throw.
        Span<float> all = stackalloc float[Shader.MostValues];
        values.CopyTo(all);
        single.Clear();
        single.Add(new Instance(Matrix4x4.Identity, material.Color * color, all));
        single.Send();
        single.Draw(resources.Get(mesh), 0, 1);
        DrawCalls++;
    }

    public void Copy(GraphicsResource source, RenderTarget target, Shader? shader = null, ReadOnlySpan<float> values = default)
    {
        // A render target goes in as Picture and a texture as Texture; DrawMesh prefers Picture if
        // both are set.
        var material = new Material("Copy") { Shader = shader ?? Shader.Standard, Picture = source as RenderTarget };
        if (source is Texture texture)
            material.Texture = texture;
        // DrawMesh blends, so without this the old content would show through clear parts of the
        // source.
        Clear(target, Color.Clear);
        // The plane lies level; its depth becomes the picture's height.
        var upright = new Matrix4x4(2, 0, 0, 0, 0, 0, 1, 0, 0, 2, 0, 0, 0, 0, 0, 1);
        // The matrix takes the point (0.5, 0, 0.5) to (1, 1) in clip space, and DrawMesh then
        // turns y round to -1.
        DrawMesh(target, Mesh.Plane, material, upright, Color.White, values);
    }

    /// <summary>
    /// Takes four floats a pixel, so the span needs width * height * 4 of them. Unlike in Capture
    /// no rows are swapped: targets are drawn upside down, so the first row read is already the top
    /// one.
    /// </summary>
    public void Read(RenderTarget target, Span<float> pixels)
    {
        var onCard = resources.Get(target);
        onCard.Finish();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, onCard.Plain);
        gl.ReadPixels(
            0, 0, (uint)target.Width, (uint)target.Height, Silk.NET.OpenGL.PixelFormat.Rgba, PixelType.Float, pixels);
    }

    public void ForgetUnseen()
    {
        resources.ForgetUnseen();
        ui.ForgetUnseen();
    }

    /// <summary>
    /// The parts delete their objects through gl, so gl goes last.
    /// </summary>
    public void Dispose()
    {
        picture?.Dispose();
        gl.DeleteVertexArray(emptyArray);
        screenProgram.Dispose();
        single.Dispose();
        ui.Dispose();
        effects.Dispose();
        scene.Dispose();
        programs.Dispose();
        resources.Dispose();
        gl.Dispose();
    }

    /// <summary>The scene is drawn into a picture of its own where the quality needs one, otherwise straight to the screen.</summary>
    private void DrawMain(Camera? main)
    {
        var size = tree.Screen.Size;
        // Without a camera or a scene, or at plain quality, a picture in between would gain
        // nothing. Without a camera the screen is still cleared, as a ground for the interface.
        if (main == null || !HasScene || Quality is { Scale: 1, Samples: 1, PostProcessing: false })
        {
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
            gl.Viewport(0, 0, (uint)size.X, (uint)size.Y);
            Clear(main?.Background ?? Color.Black);
            if (main != null)
                DrawScene(main, size, flipped: false);
            return;
        }
        if (picture == null || pictureMadeFor != (size, Quality))
        {
            picture?.Dispose();
            // At least one pixel each way, as a texture of size zero can't be drawn into. 1920 x
            // 1080 at a scale of 0.5 gives 960 x 540.
            var scaled = Vector2.Max(size * Quality.Scale, Vector2.One);
            picture = new GlTarget(gl, (int)scaled.X, (int)scaled.Y, Quality.Samples, PixelFormat.Bytes, depth: true);
            pictureMadeFor = (size, Quality);
        }
        DrawInto(main, picture, flipped: false);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Viewport(0, 0, (uint)size.X, (uint)size.Y);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.Blend);
        gl.Disable(EnableCap.CullFace);
        screenProgram.Use();
        screenProgram.Set("uTexture", 0);
        // The touch needs the consent of both the quality level and the camera.
        screenProgram.Set("uTouch", Quality.PostProcessing && main.PostProcessing ? 1f : 0f);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, picture.Texture);
        // The core profile doesn't draw without a vertex array. This one has no attributes, so the
        // shader has to place the three corners by itself.
        gl.BindVertexArray(emptyArray);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        DrawCalls++;
    }

    private void DrawInto(Camera camera, GlTarget target, bool flipped)
    {
        target.Begin();
        Clear(camera.Background);
        DrawScene(camera, new Vector2(target.Width, target.Height), flipped);
        target.Finish();
    }

    /// <param name="camera">Who looks.</param>
    /// <param name="size">Of the picture.</param>
    /// <param name="flipped">For pictures that are used as textures: their rows run from the top.</param>
    private void DrawScene(Camera camera, Vector2 size, bool flipped)
    {
        // The interface lies over the screen only, so a camera's target gets no lid.
        if (!flipped)
            CoverHidden(size);
        // Vectors stand on the left, so the steps apply from left to right: view, projection,
        // flip. The flip also turns the triangles round, which is why the scene pass is told of
        // it.
        var clip = camera.View * camera.Projection(size.X / size.Y) * (flipped ? Matrix4x4.CreateScale(1, -1, 1) : Matrix4x4.Identity);
        scene.Draw(camera, clip, Quality, flipped);
        effects.Draw(camera, clip);
        DrawCalls += scene.DrawCalls + effects.DrawCalls;
    }

    /// <summary>The scene begins with a lid wherever the user interface is going to hide it: nothing is worked out there.</summary>
    private void CoverHidden(Vector2 size)
    {
        // Solids are in screen pixels, but the picture may be smaller or larger.
        var scale = size / tree.Screen.Size;
        gl.Enable(EnableCap.ScissorTest);

        // Not as a float: only OpenGL 4.1 has that.
        gl.ClearDepth(0.0);
        foreach (var solid in ui.Solids)
        {
            // Edges are rounded inwards, so a pixel that the interface covers only in part stays
            // free. At a scale of 0.5, a solid from 5 to 20 gives 3 to 10, a width of 7.
            var (left, lower) = ((int)MathF.Ceiling(solid.X * scale.X), (int)MathF.Ceiling(solid.Y * scale.Y));
            var (width, height) = ((int)(solid.Z * scale.X) - left, (int)(solid.W * scale.Y) - lower);
            // Rounding can leave nothing of a thin solid, and a negative width would turn into a
            // huge uint.
            if (width <= 0 || height <= 0)
                continue;
            gl.Scissor(left, lower, (uint)width, (uint)height);
            // Clearing obeys the scissor, so only this rectangle gets depth 0, the nearest there
            // is.
            gl.Clear(ClearBufferMask.DepthBufferBit);
        }
        // Clear sets no depth value of its own; left at 0, the next picture would be hidden
        // completely.
        gl.ClearDepth(1.0);
        gl.Disable(EnableCap.ScissorTest);
    }

    private void Clear(Color color)
    {
        // OpenGL leaves the depth buffer alone while its mask is off, whatever the clear asks for.
        gl.DepthMask(true);
        gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }
}
