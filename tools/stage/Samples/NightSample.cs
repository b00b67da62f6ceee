/*
 * Builds a small lit scene in code and then keeps it moving until the scene's lifetime ends. Run
 * sets up lights, camera and table, waits for AddPieces to load the models, and draws a panel with
 * one box for each person. After that an endless loop switches the lamp, throws stars and slides a
 * light along the boxes. Place and DrawStar serve the set-up only.
 */
using System.Numerics;
using GameScene;
using Ludaro.Engine;
using Ludaro.Ui.Pieces;
using SkiaSharp;

namespace Ludaro.Stage.Samples;

/// <summary>A table at night under a lamp that goes on and off, stars that fly up, and a light that looks for somebody.</summary>
internal static class NightSample
{
    private const int People = 5;

    /// <summary>
    /// Needs at least as many entries as People, since both the figures and the boxes in the panel
    /// are coloured by index.
    /// </summary>
    private static readonly Color[] Colors =
        [Color.Hex("E0483E"), Color.Hex("FFC93A"), Color.Hex("17B3AE"), Color.Hex("EDE6F7"), Color.Hex("9B4DFF")];

    public static void Show(GameHost host) => Run(host).Detach();

    private static async Task Run(GameHost host)
    {
        var scene = new SceneObject("Night", host.Scene.Root);
        Place(scene, "Moon", new(-0.5f, 3, -0.9f), Vector3.Zero).Add(new Sun
        {
            Reach = 2,
            Strength = 0.1f,
            Color = Color.Hex("B79CFF"),
            Sky = Color.Hex("6A3FA8"),
            Ground = Color.Hex("35125A"),
        });
        var lamp = Place(scene, "Spot Light", new(-0.5f, 2.6f, -0.9f), Vector3.Zero);
        lamp.Add(new SpotLight { Angle = 30, Strength = 1.5f });
        Place(scene, "Camera", new(0, 1.5f, -2.8f), new(0, 0.12f, 0)).Add(new Camera { FieldOfView = 27 });
        var table = new SceneObject("Table", scene);
        table.Transform.LocalScale = new Vector3(12, 1, 12);
        table.Add(new MeshRenderer { Mesh = Mesh.Plane, Material = new Material("Floor") { Color = Color.Hex("8A4FB0"), Gloss = 0.1f } });
        await AddPieces(host, scene);

        using var star = DrawStar();
        var stars = Place(scene, "Stars", new(0, 0.2f, 0), new(0, 0.2f, 1)).Add(new ParticleBurst
        {
            Picture = star,
            Colors = [Palette.Mine, Color.Hex("FF7A9A"), Color.White],
            Size = 0.045f,
            Life = 1.4f,
            Lift = 2,
            Spin = 200,
        });
        var canvas = new SceneObject("Canvas", host.Scene.Root, ui: true).With(new Canvas());
        var panel = canvas.Box("Panel", new(1, 1), new(-16, -16), new(240, 70)).With(Build.Paper(0));
        for (var i = 0; i < People; i++)
            panel.Box($"Person {i}", new(0, 0.5f), new(14 + i * 44, 0), new(36, 36)).With(new Panel { Color = Colors[i] });
        var light = new SpotLightAsset().GetSpotLight.Instantiate(panel).Get<SpotLightImage>()!;
        // The loop has no exit of its own: it relies on the tweens, which get the scene's
        // lifetime, to end it. A pass takes about a second, 0.4 for the slide and 0.6 for the
        // wait.
        for (var second = 0; ; second++)
        {
            // Lit for three passes, dark for the fourth.
            lamp.Active = second % 4 != 3;
            stars.Emit(12, host.Random);
            // The target is a fraction of the panel's width of 240: 32 is the first box's offset
            // of 14 plus half its width of 36, and 44 is the step between boxes. The remainder is
            // taken before the 44, so the light visits boxes 0, 2, 4, 1, 3; in pass 3, 6 % 5 = 1
            // gives 76 / 240.
            var (from, to) = (light.Position.X, (32 + second * 2 % People * 44) / 240f);
            await Tween.Run(from, to, 0.4f, Ease.InOutSine, x => light.Position = new Vector2(x, 0.5f), scene.Lifetime);
            await Tween.Wait(0.6f, scene.Lifetime);
        }
    }

    private static async Task AddPieces(GameHost host, SceneObject scene)
    {
        var explorer = await host.Assets.Load<Model>("Game/Morvane/Explorer", scene.Lifetime);
        var chip = await host.Assets.Load<Model>("Game/Morvane/Chip9", scene.Lifetime);
        for (var i = 0; i < People; i++)
        {
            var person = explorer.Value.Template.Instantiate(scene);
            person.Find("Explorer").Get<MeshRenderer>()!.Color = Colors[i];
            // An arc around the middle figure: x runs from -0.72 to 0.72, while z falls from 0.5
            // in the middle to 0.18 at the ends, nearer to the camera.
            person.Transform.LocalPosition = new Vector3((i - 2) * 0.36f, 0, 0.5f - MathF.Abs(i - 2) * 0.16f);
        }
        for (var i = -1; i <= 1; i++)
            chip.Value.Template.Instantiate(scene).Transform.LocalPosition = new Vector3(i * 0.25f, 0.004f, -0.12f);
    }

    private static SceneObject Place(SceneObject scene, string name, Vector3 place, Vector3 at)
    {
        var item = new SceneObject(name, scene);
        item.Transform.LocalPosition = place;
        // Comes after the position, because the direction is taken from where the item stands.
        item.Transform.LookAt(at);
        return item;
    }

    private static Texture DrawStar()
    {
        const int Size = 64;
        using var bitmap = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using var canvas = new SKCanvas(bitmap);
        using var path = new SKPath();
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        // Ten points, 36 degrees apart, lie by turns 30 and 13 pixels from the centre. Point 0 is
        // the upper tip at (32, 2), point 5 the notch at (32, 45).
        path.AddPoly([.. Enumerable.Range(0, 10).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 5);
            return new SKPoint(Size / 2 + sin * (i % 2 == 0 ? 30 : 13), Size / 2 - cos * (i % 2 == 0 ? 30 : 13));
        })]);
        canvas.DrawPath(path, paint);
        return new Texture("Star", Size, Size, bitmap.Bytes) { Mipmaps = true };
    }
}
