/*
 * Draws the meshes that one camera sees, with the sun, its shadows and the spot lights. Collect
 * drops what is out of sight, sorts the rest and fills the instance buffer in that same order, so
 * a position in items is also a position in the buffer. Draw then walks the sorted list, draws
 * each run of equal mesh and material in one call, and lets Begin set up a program whenever it
 * changes. The shadow picture is only read here, so DrawShadows has to run before Draw for the
 * shadows to be current.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Ludaro.Engine;

/// <summary>Draws what a camera sees: equal objects in one call, the transparent ones from far to near.</summary>
internal sealed class ScenePass(GL gl, GlResources resources, ProgramCache programs, SceneTree tree) : IDisposable
{
    /// <summary>
    /// Built once, so that setting the lamps makes no new strings.
    /// </summary>
    private static readonly string[] SpotNames = [.. Enumerable.Range(0, SpotLight.Most).Select(i => $"uSpot[{i}]")];

    private readonly InstanceBuffer instances = new(gl);
    private readonly List<Item> items = [];

    /// <summary>How large the largest thing is that is seen of each solid material.</summary>
    private readonly Dictionary<Material, float> spreads = [];
    private readonly ShadowPass shadows = new(gl, resources, programs, tree);

    public int DrawCalls { get; private set; }

    public void Draw(Camera camera, in Matrix4x4 clip, RenderQuality quality, bool flipped)
    {
        var sun = tree.Register.Sun;
        DrawCalls = 0;
        Collect(camera, clip);
        if (items.Count == 0)
            return;

        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        // A flipped picture is mirrored, which turns clockwise corners counter-clockwise; without
        // the switch the wrong sides would be culled.
        gl.FrontFace(flipped ? FrontFaceDirection.Ccw : FrontFaceDirection.CW);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
        // The sort puts solid things first, so the change to blending below happens at most once
        // in a pass.
        var solid = true;
        // An upper bound for the lamps: SetLamps leaves out those that aren't running and gives
        // the true number as uSpots.
        var lamps = Math.Min(tree.Register.SpotLights.Count, SpotLight.Most);
        GlProgram? program = null;
        Material? material = null;
        for (var first = 0; first < items.Count;)
        {
            var item = items[first];
            var count = 1;
            // Only neighbours are joined, so transparent things share a call just when the sort
            // happens to place equal ones side by side.
            while (first + count < items.Count && items[first + count].Mesh == item.Mesh && items[first + count].Material == item.Material)
                count++;
            if (solid && item.Material.Transparent)
            {
                solid = false;
                gl.Enable(EnableCap.Blend);
                // The source colour is added unscaled, so the shader has to give colours already
                // multiplied by their alpha.
                gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
                // Transparent things are still tested against the solid depth but leave none, so
                // they don't hide one another.
                gl.DepthMask(false);
            }
            if (item.Material != material)
            {
                var needed = programs.Get(item.Material.Shader, ProgramUse.Lit, quality, lamps);
                if (needed != program)
                {
                    program = needed;
                    Begin(program, camera, clip, sun);
                }
                material = item.Material;
                program.Set("uGloss", material.Gloss);
                // A picture drawn at run time goes before the texture. It lands on unit 0, which
                // Begin leaves active.
                resources.Bind((GraphicsResource?)material.Picture ?? material.Texture);
            }
            instances.Draw(resources.Get(item.Mesh), first, count);
            DrawCalls++;
            first += count;
        }
        // Clearing the depth has no effect while writing it is off, so it is turned on again for
        // whoever draws next.
        gl.DepthMask(true);
        gl.Disable(EnableCap.CullFace);
    }

    /// <summary>Brings the shadow picture up to date.</summary>
    public void DrawShadows(RenderQuality quality) => shadows.Draw(quality);

    public int ShadowCalls => shadows.DrawCalls;

    public void Dispose()
    {
        instances.Dispose();
        shadows.Dispose();
    }

    /// <summary>
    /// Uniforms belong to a program, so they are set again each time another one takes over.
    /// Without a sun its light is zero, and the direction and matrix are mere placeholders that
    /// keep the values valid.
    /// </summary>
    private void Begin(GlProgram program, Camera camera, in Matrix4x4 clip, Sun? sun)
    {
        program.Use();
        program.Set("uClip", clip);
        program.Set("uEye", camera.Transform.Position);
        // The remainder is taken before the cast, because a large float loses its fine steps: 3700
        // becomes 100.
        program.Set("uTime", (float)(tree.Loop.Time.Elapsed % 3600));
        program.Set("uTexture", 0);
        program.Set("uShadowMap", 1);
        program.Set("uToSun", sun == null ? Vector3.UnitY : -sun.Transform.Forward);
        program.Set("uSunLight", sun == null ? Vector3.Zero : Light(sun.Color) * sun.Strength);
        program.Set("uSky", Light(sun?.Sky ?? Color.White));
        program.Set("uGround", Light(sun?.Ground ?? Color.White));
        program.Set("uShadow", sun?.ShadowMatrix ?? Matrix4x4.Identity);
        program.Set("uShadowBlur", sun == null ? 0 : sun.Softness / (2 * sun.Reach));
        SetLamps(program);
        gl.ActiveTexture(TextureUnit.Texture1);
        gl.BindTexture(TextureTarget.Texture2D, shadows.Texture);
        gl.ActiveTexture(TextureUnit.Texture0);
    }

    /// <summary>
    /// Running lamps fill the array without gaps, up to SpotLight.Most; later ones are left out.
    /// </summary>
    private void SetLamps(GlProgram program)
    {
        var burning = 0;
        foreach (var lamp in tree.Register.SpotLights)
        {
            if (lamp.IsRunning && burning < SpotLight.Most)
                program.Set(SpotNames[burning++], Describe(lamp));
        }
        program.Set("uSpots", burning);
    }

    /// <summary>
    /// Packs a lamp into one matrix: place and reach, the direction back towards the lamp with the
    /// cosine at the cone's edge, then the light with the steepness of its fade. The last row is
    /// unused.
    /// </summary>
    private static Matrix4x4 Describe(SpotLight lamp)
    {
        var (place, back) = (lamp.Transform.Position, -lamp.Transform.Forward);
        var light = Light(lamp.Color) * lamp.Strength;
        // Angle is the whole cone in degrees, so 60 gives a half angle of 30 degrees, about 0.524
        // radians.
        var half = lamp.Angle * MathF.PI / 360;
        // Softness moves the fully lit part inwards. With 60 degrees and 0.5 the cosines are 0.866
        // and 0.966, a steepness of about 10. At softness 0 they are equal, and the lower limit of
        // 1e-4 prevents a division by zero.
        var (edge, full) = (MathF.Cos(half), MathF.Cos(half * (1 - Math.Clamp(lamp.Softness, 0, 1))));
        return new Matrix4x4(
            place.X, place.Y, place.Z, lamp.Reach,
            back.X, back.Y, back.Z, edge,
            light.X, light.Y, light.Z, 1 / MathF.Max(full - edge, 1e-4f),
            0, 0, 0, 0);
    }

    /// <summary>
    /// Squares each channel, so 0.5 becomes 0.25 while 0 and 1 stay; alpha is dropped.
    /// </summary>
    private static Vector3 Light(Color color) => new(color.R * color.R, color.G * color.G, color.B * color.B);

    private void Collect(Camera camera, in Matrix4x4 clip)
    {
        items.Clear();
        spreads.Clear();
        instances.Clear();
        var eye = camera.Transform.Position;
        var meshes = tree.Register.Meshes;
        for (var i = 0; i < meshes.Count; i++)
        {
            var renderer = meshes[i];
            if (renderer.Mesh == null || renderer.Material == null || (renderer.Object.Layer.Mask & camera.Layers) == 0)
                continue;
            var (center, extent) = renderer.Bounds;
            if (!IsSeen(clip, center, extent))
                continue;
            items.Add(new Item(renderer.Mesh, renderer.Material, renderer, Vector3.DistanceSquared(center, eye)));
            if (renderer.Material.Transparent)
                continue;
            // A new entry begins at 0. The reference holds only until the dictionary is changed
            // again, so it is used at once.
            ref var spread = ref CollectionsMarshal.GetValueRefOrAddDefault(spreads, renderer.Material, out _);
            spread = MathF.Max(spread, extent.LengthSquared());
        }
        // A material's spread is known only after the loop above has seen all its things, hence a
        // second pass. Transparent materials usually have no entry and get 0.
        foreach (ref var item in CollectionsMarshal.AsSpan(items))
            item = item with { Spread = spreads.GetValueOrDefault(item.Material) };
        items.Sort(static (a, b) => Item.Compare(a, b));
        // Filled only after sorting, since Draw uses positions in items to address instances.
        foreach (var item in items)
        {
            var renderer = item.Renderer;
            instances.Add(new Instance(renderer.Transform.Matrix, item.Material.Color * renderer.Color, renderer.Values.Span));
        }
        instances.Send();
    }

    /// <summary>False when the whole box lies outside one edge of the picture.</summary>
    private static bool IsSeen(in Matrix4x4 clip, Vector3 center, Vector3 extent)
    {
        // With row vectors, each sum of matrix columns is a plane of the view: left, right,
        // bottom, top and near. The far side isn't tested, so what lies beyond it counts as seen.
        return Inside(clip.M14 + clip.M11, clip.M24 + clip.M21, clip.M34 + clip.M31, clip.M44 + clip.M41)
            && Inside(clip.M14 - clip.M11, clip.M24 - clip.M21, clip.M34 - clip.M31, clip.M44 - clip.M41)
            && Inside(clip.M14 + clip.M12, clip.M24 + clip.M22, clip.M34 + clip.M32, clip.M44 + clip.M42)
            && Inside(clip.M14 - clip.M12, clip.M24 - clip.M22, clip.M34 - clip.M32, clip.M44 - clip.M42)
            && Inside(clip.M14 + clip.M13, clip.M24 + clip.M23, clip.M34 + clip.M33, clip.M44 + clip.M43);

        // Tests the box corner that lies furthest inwards. For the plane x + 1 >= 0, a centre at
        // -1.5 with extent 0.6 gives 0.1 and is kept; with 0.4 it gives -0.1 and is dropped. Only
        // the sign matters, so the plane needs no normalizing.
        bool Inside(float x, float y, float z, float w) =>
            x * center.X + y * center.Y + z * center.Z + w
            + MathF.Abs(x) * extent.X + MathF.Abs(y) * extent.Y + MathF.Abs(z) * extent.Z >= 0;
    }

    private readonly record struct Item(Mesh Mesh, Material Material, MeshRenderer Renderer, float Distance, float Spread = 0)
    {
        public static int Compare(in Item a, in Item b)
        {
            // False comes before true, so solid things are first.
            var byKind = a.Material.Transparent.CompareTo(b.Material.Transparent);
            if (byKind != 0)
                return byKind;
            var byOrder = a.Material.Order.CompareTo(b.Material.Order);
            if (byOrder != 0)
                return byOrder;
            if (a.Material.Transparent)
            {
                byOrder = a.Renderer.Order.CompareTo(b.Renderer.Order);
                // The operands are swapped to put the greatest distance first, as blending needs.
                return byOrder != 0 ? byOrder : b.Distance.CompareTo(a.Distance);
            }

            // What is large lies behind the rest, and what is hidden already is never worked out.
            var bySpread = a.Spread.CompareTo(b.Spread);
            // Spread belongs to the material, not the single thing, so sorting by it doesn't tear
            // a material apart.
            if (bySpread != 0)
                return bySpread;
            // Numbers separate materials of equal spread and then gather equal meshes, which gives
            // Draw its long runs.
            var byMaterial = a.Material.Number.CompareTo(b.Material.Number);
            return byMaterial != 0 ? byMaterial : a.Mesh.Number.CompareTo(b.Mesh.Number);
        }
    }
}
