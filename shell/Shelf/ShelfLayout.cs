/*
 * Builds the menu scene from code: board, wall, toys, camera and sun, gathered in a MenuScene
 * component through which OutGameBackground reaches them. Make is the entry, and the other methods
 * each supply one part. Boxes hang under World, which is scaled by 8, while everything else is
 * placed in unscaled units; so a measure of the boxes has to be multiplied by Scale here. The
 * board and the wall are both outlines that Strip draws out along the shelf.
 */
using System.Numerics;

namespace Zabo.Scene;

/// <summary>Builds the shelf: a board with a round edge before a panelled wall, with a lamp over every box.</summary>
internal static class ShelfLayout
{
    /// <summary>From one box to the next, to the left, in the units of the boxes.</summary>
    public const float Spacing = 0.144f;

    /// <summary>How much larger than the boxes' own units the world is.</summary>
    private const float Scale = 8;

    private const float Distance = 7.46f;
    private const float Length = 34;
    /// <summary>
    /// -0.6 in the world: the height of the board's top, on which the toys are placed too.
    /// </summary>
    private const float Floor = -0.075f * Scale;

    /// <summary>
    /// The 1.152 is Spacing * Scale, 0.144 * 8, written out; change them together, or the lamps no
    /// longer hang over the boxes. Each point adds up its own lamp and both neighbours, so the
    /// cones overlap without a seam. They widen and fade downwards: at height 0.4, 2 below the
    /// lamp, the width is 0.84 and the strength 0.62 / 1.29, about 0.48. _Light scales the whole
    /// glow.
    /// </summary>
    private static readonly Shader Panelling = new("Panelling",
        surface: """
            float grey = dot(color.rgb, vec3(0.3, 0.59, 0.11));
            color.rgb = mix(color.rgb, vec3(1.12, 0.98, 0.86) * grey, 0.45);
            float below = 2.4 - world.y;
            float beside = (fract(world.x / 1.152 + 0.5) - 0.5) * 1.152;
            float width = 0.24 + 0.3 * below;
            float lamp = 0.0;
            for (int i = -1; i <= 1; i++)
            {
                float away = (beside + float(i) * 1.152) / width;
                lamp += exp(-away * away * 1.5);
            }
            lamp *= 0.62 / (0.45 + 0.42 * below) * smoothstep(-1.3, 0.3, world.y);
            glow = color.rgb * vec3(1.0, 0.86, 0.64) * lamp * 1.5 * _Light;
            """,
        vertex: "", "_Light");

    public static SceneObject Make(Texture wood, ShelfToys toys)
    {
        // The texture coordinates run far beyond 0 to 1: a length of 34 with a grain of 0.42 goes
        // from -7.14 to 7.14.
        wood.Repeat = true;
        var scene = new SceneObject("Menu");
        var world = new SceneObject("World", scene);
        world.Transform.LocalScale = new Vector3(Scale);
        // The first box is at 0 and the others follow to the left, so this is the centre of the
        // row: with five games, -1.152 * 4 / 2 = -2.304.
        var middle = -Spacing * Scale * (MainMaster.GameAll.Length - 1) / 2;
        var oak = new Material("Board") { Texture = wood, Color = Color.Hex("FFF0DC"), Gloss = 0.5f, Order = 1 };
        // The board reaches from -0.58 to 0.77 in depth and so passes behind the wall at 0.62,
        // which leaves no gap between them.
        Add(scene, "Board", Board(Length, 1.35f, 0.17f, 0.05f), oak, new(middle, Floor, -0.58f));
        var wall = new Material("Wall") { Shader = Panelling, Texture = wood, Color = Color.Hex("A98768"), Gloss = 0.15f, Order = 2 };
        var wallRenderer = Add(scene, "Wall", Wall(Length, 9), wall, new(middle, 0, 0.62f));
        // Set before the flicker is added, which takes this as its middle value.
        wallRenderer["_Light"] = 1;
        wallRenderer.Object.Add(new RandomIntensity { Strength = 0.08f, Speed = 1.3f });
        var beside = new SceneObject("Toys", scene);
        // One step beyond the last box, which stands at GameAll.Length - 1 steps.
        toys.Add(beside, Floor, left: -Spacing * Scale * MainMaster.GameAll.Length);
        var camera = AddCamera(scene);
        scene.Add(new MenuScene
        {
            World = world.Transform,
            WorldCamera = camera,
            DirectionalLightFront = AddSun(camera.Object),
            Toys = beside,
        });
        return scene;
    }

    private static CameraOperator AddCamera(SceneObject scene)
    {
        var camera = new SceneObject("Camera", scene);
        camera.Transform.LocalRotation = Rotation.Euler(7, 0, 0);
        // Steps back along its own view, so that it looks at the scene's origin. Forward follows
        // from the rotation, which has to be set first.
        camera.Transform.LocalPosition = -camera.Transform.Forward * Distance;
        camera.Add(new Camera { FieldOfView = 21.5f, NarrowestAspect = 16 / 9f, Near = 0.5f, Far = 20, Background = Color.Hex("3A2415") });
        return camera.Add<CameraOperator>();
    }

    /// <summary>Shadows fall only near it, so it goes with the camera.</summary>
    private static Sun AddSun(SceneObject camera)
    {
        var sun = new SceneObject("Front Light", camera);
        // As far ahead of the camera as the camera stands back, so the light is centred on the
        // point looked at.
        sun.Transform.LocalPosition = new Vector3(0, 0, Distance);

        // The rows of its shadow picture lie along the shelf, whose long edge would have teeth otherwise.
        var direction = new Vector3(0.4f, -0.7f, 0.95f);
        // Sets the world rotation, not the local one, so the tilt of the camera doesn't change
        // where the light falls from.
        sun.Transform.Rotation = Rotation.Look(direction, Vector3.Cross(direction, Vector3.UnitX));
        return sun.Add(new Sun
        {
            Reach = 7,
            Softness = 0.07f,
            Strength = 1.15f,
            Color = Color.Hex("FFF2DC"),
            Sky = Color.Hex("A9A3A8"),
            Ground = Color.Hex("8A6A50"),
        });
    }

    private static MeshRenderer Add(SceneObject scene, string name, Mesh mesh, Material material, Vector3 place)
    {
        var item = new SceneObject(name, scene);
        item.Transform.LocalPosition = place;
        return item.Add(new MeshRenderer { Mesh = mesh, Material = material });
    }

    private static Mesh Wall(float width, float height) => Strip("Wall", width, [
        (new(0, height / 2), -Vector2.UnitX), (new(0, -height / 2), -Vector2.UnitX),
    ]);

    /// <summary>Seen from the front and from above; its upper front edge is at the origin.</summary>
    private static Mesh Board(float width, float depth, float thickness, float radius)
    {
        const int Steps = 6;
        var outline = new List<(Vector2 Place, Vector2 Normal)> { (new(depth, 0), Vector2.UnitY) };
        // Two quarter circles, from the top to the front and from the front to the bottom. For the
        // first, step 0 gives (0.05, 0) and step 6 gives (0, -0.05). Between them stays a flat
        // front of thickness - 2 * radius, here 0.07; a thickness below twice the radius would
        // fold the outline.
        for (var corner = 0; corner < 2; corner++)
        {
            var middle = new Vector2(radius, corner == 0 ? -radius : radius - thickness);
            for (var step = 0; step <= Steps; step++)
            {
                var (sin, cos) = MathF.SinCos((corner + (float)step / Steps) * MathF.PI / 2);
                outline.Add((middle + new Vector2(-sin, cos) * radius, new Vector2(-sin, cos)));
            }
        }
        outline.Add((new(depth, -thickness), -Vector2.UnitY));
        return Strip("Board", width, outline);
    }

    /// <summary>Draws an outline of depths and heights, from above to below, along the shelf.</summary>
    private static Mesh Strip(string name, float width, IReadOnlyList<(Vector2 Place, Vector2 Normal)> outline)
    {
        const float Grain = 0.42f;
        var vertices = new List<MeshVertex>();
        var indices = new List<uint>();
        var along = 0f;
        for (var i = 0; i < outline.Count; i++)
        {
            var (place, normal) = outline[i];
            // Measures the way along the outline, so the grain runs round the edge without being
            // stretched.
            along += i == 0 ? 0 : Vector2.Distance(place, outline[i - 1].Place);
            foreach (var side in new[] { -0.5f, 0.5f })
            {
                vertices.Add(new MeshVertex(
                    new(side * width, place.Y, place.X), new(0, normal.Y, normal.X), new(side * width * Grain, along * Grain), uint.MaxValue));
            }
            if (i == 0)
                continue;
            // Relies on exactly two vertices for each point. Point 1 gives the triangles 0, 1, 3
            // and 0, 3, 2; an outline from below to above would turn the faces round.
            var at = (uint)i * 2;
            indices.AddRange([at - 2, at - 1, at + 1, at - 2, at + 1, at]);
        }
        return new Mesh(name, [.. vertices], [.. indices]);
    }
}
