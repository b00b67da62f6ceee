/*
 * Keeps the sun's shadow picture current with as little drawing as it can. Collect splits the
 * casters into resting and moving ones and sums up both states as numbers. Draw stops if the whole
 * state is as before; otherwise it renews the map of resting things if that changed, copies it
 * over the final map and adds the moving things. Both maps are made anew when the quality asks for
 * another size.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Ludaro.Engine;

/// <summary>
/// How far the sun's light reaches, seen from the sun. It is drawn again only when something that casts a shadow has moved; what rests has
/// a picture of its own, to which the others are added.
/// </summary>
internal sealed class ShadowPass(GL gl, GlResources resources, ProgramCache programs, SceneTree tree) : IDisposable
{
    /// <summary>A thing that hasn't moved for so many frames rests.</summary>
    private const int RestAfter = 20;

    private readonly InstanceBuffer instances = new(gl);
    private readonly List<MeshRenderer> resting = [];
    private readonly List<MeshRenderer> moving = [];
    private ShadowMap? all;
    private ShadowMap? still;
    /// <summary>
    /// States of the last drawing. 0 means nothing is drawn yet, a value that Collect never
    /// returns.
    /// </summary>
    private long drawn;
    private long stillDrawn;

    /// <summary>
    /// 0 before the first Draw, and another texture after a change of size, so it is to be read
    /// anew rather than kept.
    /// </summary>
    public uint Texture => all?.Texture ?? 0;

    public int DrawCalls { get; private set; }

    public void Draw(RenderQuality quality)
    {
        DrawCalls = 0;
        // Also true at first, when there is no map, as null differs from every size.
        if (all?.Size != quality.ShadowSize)
        {
            all?.Dispose();
            still?.Dispose();
            (all, still) = (new ShadowMap(gl, quality.ShadowSize), new ShadowMap(gl, quality.ShadowSize));
            (drawn, stillDrawn) = (0, 0);
        }
        if (tree.Register.Sun is not { } sun)
            return;
        var (state, stillState) = Collect(sun);
        // A thing that merely comes to rest alters stillState but not state, so the map of resting
        // things is renewed only when something else changes.
        if (state == drawn)
            return;
        drawn = state;
        gl.Enable(EnableCap.DepthTest);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
        gl.Disable(EnableCap.CullFace);
        if (stillState != stillDrawn)
        {
            stillDrawn = stillState;
            still!.Begin();
            gl.Clear(ClearBufferMask.DepthBufferBit);
            Draw(resting, sun, quality);
        }
        // The copy overwrites the old depth completely, which is why the final map isn't cleared.
        still!.CopyTo(all);
        all.Begin();
        Draw(moving, sun, quality);
    }

    public void Dispose()
    {
        instances.Dispose();
        all?.Dispose();
        still?.Dispose();
    }

    /// <summary>
    /// Expects casters sorted by mesh. The instances go in by the same order, so first addresses
    /// both.
    /// </summary>
    private void Draw(List<MeshRenderer> casters, Sun sun, RenderQuality quality)
    {
        instances.Clear();
        foreach (var caster in casters)
            instances.Add(new Instance(caster.Transform.Matrix, Color.White, caster.Values.Span));
        instances.Send();
        GlProgram? program = null;
        var clip = sun.ShadowMatrix;
        for (var first = 0; first < casters.Count;)
        {
            var caster = casters[first];
            var count = 1;
            // Shader rather than material is compared: the values travel with each instance, and
            // colour plays no part here, so different materials can share a call.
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

    /// <summary>Finds what casts a shadow, and two numbers: one changes with any of it, the other with what rests.</summary>
    private (long All, long Still) Collect(Sun sun)
    {
        resting.Clear();
        moving.Clear();
        var (state, stillState) = (new HashCode(), new HashCode());
        // The sun's matrix is part of both states, so a turning sun renews both maps.
        state.Add(sun.ShadowMatrix);
        stillState.Add(sun.ShadowMatrix);
        var meshes = tree.Register.Meshes;
        for (var i = 0; i < meshes.Count; i++)
        {
            var renderer = meshes[i];
            if (renderer.Mesh == null || renderer.Material is not { CastsShadow: true, Transparent: false })
                continue;
            var own = StateOf(renderer);
            state.Add(own);
            if (renderer.Shadow.State != own)
                renderer.Shadow = (own, resources.Frame);
            // A thing last changed at frame 100 counts as moving up to 119 and rests from 120.
            var rests = resources.Frame - renderer.Shadow.Since >= RestAfter;
            (rests ? resting : moving).Add(renderer);
            if (rests)
                stillState.Add(own);
        }
        resting.Sort(static (a, b) => a.Mesh!.Number.CompareTo(b.Mesh!.Number));
        moving.Sort(static (a, b) => a.Mesh!.Number.CompareTo(b.Mesh!.Number));
        // Bit 32 is set so that even a hash of 0 differs from the 0 for nothing drawn. The cast to
        // uint keeps a negative hash from filling the upper bits.
        return ((uint)state.ToHashCode() | 1L << 32, (uint)stillState.ToHashCode() | 1L << 32);
    }

    /// <summary>
    /// HashCode is seeded anew for each process, so the result can be compared only within one run.
    /// </summary>
    private static int StateOf(MeshRenderer renderer)
    {
        var state = new HashCode();
        state.Add(renderer.Mesh!.Number);
        state.Add(renderer.Transform.Matrix);
        foreach (var value in renderer.Values.Span)
            state.Add(value);
        return state.ToHashCode();
    }
}
