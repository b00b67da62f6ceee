using System.Numerics;
using Silk.NET.OpenGL;

namespace Ludaro.Engine;

/// <summary>
/// How far the sun's light reaches, seen from the sun. It is drawn again only when something that casts a shadow has moved.
/// </summary>
internal sealed class ShadowPass(GL gl, GlResources resources, ProgramCache programs, SceneTree tree) : IDisposable
{
    private readonly InstanceBuffer instances = new(gl);
    private readonly List<MeshRenderer> casters = [];
    private uint framebuffer;
    private int size;
    private long drawn;

    public uint Texture { get; private set; }

    public int DrawCalls { get; private set; }

    public void Draw(RenderQuality quality)
    {
        DrawCalls = 0;
        if (size != quality.ShadowSize)
            Resize(quality.ShadowSize);
        if (tree.Register.Sun is not { } sun)
            return;
        var state = Collect(sun);
        if (state == drawn)
            return;
        drawn = state;

        instances.Clear();
        foreach (var caster in casters)
            instances.Add(new Instance(caster.Transform.Matrix, Color.White, caster.Values.Span));
        instances.Send();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        gl.Viewport(0, 0, (uint)size, (uint)size);
        gl.Enable(EnableCap.DepthTest);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
        gl.Disable(EnableCap.CullFace);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        GlProgram? program = null;
        var clip = sun.ShadowMatrix;
        for (var first = 0; first < casters.Count;)
        {
            var caster = casters[first];
            var count = 1;
            while (first + count < casters.Count && casters[first + count].Mesh == caster.Mesh
                && casters[first + count].Material!.Shader == caster.Material!.Shader)
            {
                count++;
            }
            var needed = programs.Get(caster.Material!.Shader, ProgramUse.Shadow, quality);
            if (needed != program)
            {
                program = needed;
                program.Use();
                program.Set("uClip", clip);
                program.Set("uTime", (float)(tree.Loop.Time.Elapsed % 3600));
            }
            instances.Draw(resources.Get(caster.Mesh!), first, count);
            DrawCalls++;
            first += count;
        }
    }

    public void Dispose()
    {
        instances.Dispose();
        gl.DeleteFramebuffer(framebuffer);
        gl.DeleteTexture(Texture);
    }

    /// <summary>Finds what casts a shadow, and a number that changes with any of it.</summary>
    private long Collect(Sun sun)
    {
        casters.Clear();
        var state = new HashCode();
        state.Add(sun.ShadowMatrix);
        state.Add(size);
        var meshes = tree.Register.Meshes;
        for (var i = 0; i < meshes.Count; i++)
        {
            var renderer = meshes[i];
            if (renderer.Mesh == null || renderer.Material is not { CastsShadow: true, Transparent: false })
                continue;
            casters.Add(renderer);
            state.Add(renderer.Mesh.Number);
            state.Add(renderer.Transform.Matrix);
            foreach (var value in renderer.Values.Span)
                state.Add(value);
        }
        casters.Sort(static (a, b) => a.Mesh!.Number.CompareTo(b.Mesh!.Number));
        return (uint)state.ToHashCode() | 1L << 32;
    }

    private unsafe void Resize(int wanted)
    {
        gl.DeleteFramebuffer(framebuffer);
        gl.DeleteTexture(Texture);
        (size, drawn) = (wanted, 0);
        Texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, Texture);
        gl.TexImage2D(
            TextureTarget.Texture2D, 0, InternalFormat.DepthComponent24, (uint)size, (uint)size, 0,
            Silk.NET.OpenGL.PixelFormat.DepthComponent, PixelType.UnsignedInt, (void*)0);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
        framebuffer = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        gl.FramebufferTexture2D(
            FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, Texture, 0);
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
        gl.Clear(ClearBufferMask.DepthBufferBit);
    }
}
