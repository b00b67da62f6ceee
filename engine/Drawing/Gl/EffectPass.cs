/*
 * Gathers the quads of all registered effects for one camera, sends them to the card together and
 * draws them batch by batch. Draw comes after the scene and into the same picture, because the
 * depth left there hides effects behind solid things.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Ludaro.Engine;

/// <summary>Draws all particles and trails over the scene.</summary>
internal sealed class EffectPass(GL gl, GlResources resources, SceneTree tree) : IDisposable
{
    private readonly EffectBuffer effects = new();
    private readonly GlProgram program = new(gl, "Effects", GlShaders.EffectVertex, GlShaders.EffectFragment);
    private readonly QuadBuffer<EffectVertex> quads = new(
        gl, (nameof(EffectVertex.Position), 3), (nameof(EffectVertex.Uv), 2), (nameof(EffectVertex.Color), 4));

    public int DrawCalls { get; private set; }

    /// <param name="camera">Whose picture they come into.</param>
    /// <param name="clip">From the world into that picture.</param>
    public void Draw(Camera camera, in Matrix4x4 clip)
    {
        DrawCalls = 0;
        effects.Clear();
        foreach (var effect in tree.Register.Effects)
            effect.Build(camera, effects);
        // No GL state has been changed yet, so there is nothing to put back.
        if (effects.QuadCount == 0)
            return;
        quads.Send(effects.Vertices);
        gl.Enable(EnableCap.DepthTest);
        // Effects are tested against the scene's depth but write none; otherwise their soft edges
        // would cut holes into effects drawn later.
        gl.DepthMask(false);
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        program.Use();
        program.Set("uClip", clip);
        program.Set("uTexture", 0);
        gl.ActiveTexture(TextureUnit.Texture0);
        foreach (var batch in effects.Batches)
        {
            program.Set("uPictured", batch.Picture == null ? 0 : 1);
            resources.Bind(batch.Picture ?? Texture.White);
            quads.Draw(batch.FirstQuad, batch.QuadCount);
            DrawCalls++;
        }
        // Clearing skips the depth buffer while this is off.
        gl.DepthMask(true);
    }

    public void Dispose()
    {
        program.Dispose();
        quads.Dispose();
    }
}
