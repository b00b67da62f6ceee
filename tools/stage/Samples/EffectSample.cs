/*
 * Builds one scene of engine effects and keeps it in motion. Show creates the objects in a single
 * pass and starts Move, which runs beside it and writes new shader values and positions frame by
 * frame under the scene's lifetime token. The strip and the card both come from Grid, while a
 * second camera draws the same scene into a render target that an image on the canvas displays.
 * Values reach the shaders by name through the renderers, so the names in the shader and in Move
 * have to agree.
 */
using System.Numerics;
using GameScene.StageComponent;
using Ludaro.Engine;
using Ludaro.Ui.Pieces;

namespace Ludaro.Stage.Samples;

/// <summary>Particles, a trail, a shader of its own, a card that bends beside its frame, and a picture that a second camera draws.</summary>
internal static class EffectSample
{
    /// <summary>
    /// The glow starts where the sine exceeds 0.75, which leaves narrow bright bands, and a growing
    /// _Shift moves bands and waves along x. _Height is the largest distance a vertex moves up or
    /// down.
    /// </summary>
    private static readonly Shader Wave = new("Wave",
        surface: "glow = vec3(0.9, 0.5, 0.1) * smoothstep(0.75, 1.0, sin(world.x * 20.0 + _Shift)); gloss = 0.9;",
        vertex: "position.y += sin(position.x * 9.0 + _Shift) * _Height;",
        "_Shift", "_Height");

    public static void Show(GameHost host)
    {
        var scene = new SceneObject("Effects", host.Scene.Root);
        var sun = new SceneObject("Sun", scene);
        sun.Transform.LocalRotation = Rotation.Look(new Vector3(0.5f, -1, 0.4f));
        sun.Add(new Sun { Reach = 2 });
        AddCamera(scene, new Vector3(0, 1.6f, -2.6f), null);
        var picture = new RenderTarget("Second view", 320, 320) { Samples = 4, Mipmaps = true };
        // The small z offset keeps the view from running exactly along the vertical, where looking
        // at the origin would leave the camera's turn undetermined.
        AddCamera(scene, new Vector3(0, 3, -0.01f), picture);
        Sheet(scene, "Ground", new Material("Ground") { Color = Color.Hex("5C9E5A"), Gloss = 0.1f }, 4, -0.2f);

        var strip = Grid(scene);
        var card = Grid(scene);
        (card.Transform.LocalPosition, card.Transform.LocalScale) = (new Vector3(0.45f, -0.1f, -0.85f), new Vector3(0.6f));
        var frame = Highlight.CreateCardTemplate(new Vector3(1, 0.1f, 0.4f), 0).Instantiate(card.Object).Get<InGameSelectableEffect>()!;
        (frame.SelectableLook.Active, frame.Enabled) = (false, false);
        // Angle, radius and pivot stay as set here; Move changes just the strength.
        _ = new CardBend.Start(card);
        (card[CardBend.BendAngle], card[CardBend.BendRadius], card[CardBend.BendPivot]) = (90, 0.5f, -0.3f);
        var flying = new SceneObject("Flying", scene);
        flying.Add(new Trail { Emitting = true, Width = 0.12f, Seconds = 0.8f, Color = Palette.Mine });
        var burst = new SceneObject("Burst", scene).Add(new ParticleBurst
        {
            Colors = [Palette.Mine, Color.Hex("FF7A9A"), Color.Hex("7ADFFF")],
            Size = 0.05f,
            Life = 1.2f,
            Lift = 2.2f,
        });
        burst.Transform.LocalPosition = new Vector3(-0.9f, 0, 0);
        Move(host, strip, card, flying, burst, scene.Lifetime).Detach();

        var canvas = new SceneObject("Canvas", host.Scene.Root, ui: true).With(new Canvas());
        canvas.Box("Picture", new(1, 1), new(-16, -16), new(130, 130)).With(Build.Paper(16))
            .Box("Image", Build.Middle, default, new(120, 120)).With(new Image { Target = picture, Radius = 12 });
    }

    private static async Task Move(
        GameHost host, MeshRenderer strip, MeshRenderer card, SceneObject flying, ParticleBurst burst, CancellationToken token)
    {
        for (var frame = 0; ; frame++)
        {
            var time = (float)host.Loop.Time.Elapsed;
            (strip["_Shift"], strip["_Height"]) = (time * 4, 0.07f);
            // Swings between 0 and 1, starting flat: at time 0 it is 0.5 - 0.5 = 0, and after
            // about 1.05 seconds, when the cosine is -1, it is 1.
            card[CardBend.BendStrength] = 0.5f - MathF.Cos(time * 3) / 2;
            // A circle of radius 0.6 around (0.5, 0.5, 0), once in about 1.57 seconds, so a trail
            // of 0.8 seconds covers roughly half of it.
            flying.Transform.LocalPosition = new Vector3(MathF.Cos(time * 4) * 0.6f + 0.5f, 0.5f, MathF.Sin(time * 4) * 0.6f);
            // Counts frames, not seconds, so bursts come faster at a higher frame rate, unlike the
            // movements above; frame 0 already emits.
            if (frame % 30 == 0)
                burst.Emit(30, host.Random);
            // The loop has no exit of its own and is left only by an exception, such as one from
            // this wait.
            await Frame.Next(token);
        }
    }

    private static void AddCamera(SceneObject scene, Vector3 place, RenderTarget? target)
    {
        var camera = new SceneObject("Camera", scene);
        camera.Transform.LocalPosition = place;
        camera.Transform.LookAt(Vector3.Zero);
        camera.Add(new Camera { Target = target, Background = Color.Hex("BFE3F5") });
    }

    private static void Sheet(SceneObject parent, string name, Material material, float size, float height)
    {
        var sheet = new SceneObject(name, parent);
        (sheet.Transform.LocalPosition, sheet.Transform.LocalScale) = (new Vector3(0, height, 0), new Vector3(size, 1, size));
        sheet.Add(new MeshRenderer { Mesh = Mesh.Plane, Material = material });
    }

    /// <summary>A strip with enough corners to bend.</summary>
    private static MeshRenderer Grid(SceneObject parent)
    {
        const int Steps = 40;
        var vertices = new List<MeshVertex>();
        var indices = new List<uint>();
        // Both ends are included: 41 pairs of vertices for 40 quads, with x from -0.5 to 0.5.
        for (var i = 0; i <= Steps; i++)
        {
            var x = (float)i / Steps - 0.5f;
            vertices.Add(new MeshVertex(new Vector3(x, 0, -0.2f), Vector3.UnitY, default, uint.MaxValue));
            vertices.Add(new MeshVertex(new Vector3(x, 0, 0.2f), Vector3.UnitY, default, uint.MaxValue));
            if (i > 0)
            {
                // Even indices lie on the edge at z = -0.2, odd ones at 0.2. For i = 1, at is 2
                // and the triangles are 0, 1, 3 and 0, 3, 2, both wound the same way.
                var at = (uint)i * 2;
                indices.AddRange([at - 2, at - 1, at + 1, at - 2, at + 1, at]);
            }
        }
        var strip = new SceneObject("Strip", parent);
        return strip.Add(new MeshRenderer
        {
            Mesh = new Mesh("Strip", [.. vertices], [.. indices]),
            Material = new Material("Wave") { Shader = Wave, Color = Color.Hex("4A7FE0") },
        });
    }
}
