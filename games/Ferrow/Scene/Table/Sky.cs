/*
 * Paints clouds and rays into a picture and shows it on a plane that is kept under the camera.
 * LateUpdate compares the camera's place, the height it sees and the screen size with what was
 * seen last, and stops there if all are equal. Otherwise it moves and stretches the plane to fill
 * the view and lets Paint draw the picture anew. Painted makes that picture, while Far only lights
 * the plane that carries it.
 */
using System.Globalization;

namespace GameScene.Ferrow;

/// <summary>
/// A bright sky below the trays, with clouds and with rays of light around the middle. Nothing in it moves: it is painted again only when
/// the camera sees another part of it, or in another size.
/// </summary>
public sealed class Sky : Component, ILateUpdate
{
    /// <summary>
    /// Must stay above Painted, as Clouds must: static fields get their values in written order,
    /// and the shader's text reads both.
    /// </summary>
    public static readonly Color Blue = Color.Hex("6FDDF5");

    private const float Height = -0.18f;

    /// <summary>
    /// Clouds of a few round heaps each, from the middle of the table: to the right, downwards, and how large. They lie where a window shows
    /// nothing else.
    /// </summary>
    private static readonly (float X, float Y, float Size)[] Clouds =
    [
        (-3.3f, 1.75f, 1), (2.2f, 1.9f, 1.15f), (-0.6f, 2.5f, 0.9f), (-1.35f, -1.75f, 0.7f), (1.9f, -1.75f, 0.6f), (-3.9f, -1.5f, 0.8f),
        (-2.7f, 4.2f, 1.2f), (2.4f, 4.4f, 1.1f), (0.9f, -3.4f, 1.1f), (-2.4f, -3.6f, 1), (5.2f, 0.4f, 1.3f), (-6, 0.6f, 1.3f),
        (6.2f, 3, 1.2f), (5.8f, -2.7f, 1.2f), (-6.6f, 3.2f, 1.2f), (-6.2f, -2.8f, 1.2f),
    ];

    /// <summary>
    /// Each cloud is five round heaps scaled by its size. The inner loop skips clouds whose middle
    /// is farther away than their size; the outermost heap reaches 0.48 + 0.32 = 0.8 of it, so none
    /// is cut off. The sine of sixteen times the angle gives sixteen rays.
    /// </summary>
    private static readonly Shader Painted = new("Painted sky", surface: $$"""
        const vec3 clouds[{{Clouds.Length}}] = vec3[]({{string.Join(", ", Clouds.Select(cloud => ToText(cloud.X, cloud.Y, cloud.Size)))}});
        const vec3 heaps[5] = vec3[](vec3(0.0, 0.0, 0.42), vec3(-0.46, 0.1, 0.3), vec3(0.47, 0.09, 0.32), vec3(-0.2, -0.18, 0.3), vec3(0.26, -0.14, 0.28));
        vec2 place = vec2(_Right, _Down) + (0.5 - uv) * vec2(_Width, _Height);
        float ray = smoothstep(-0.05, 0.05, sin(atan(place.y, place.x) * 16.0));
        float near = exp(-length(place) * 0.275);
        color.rgb = mix({{ToText(Blue.R, Blue.G, Blue.B)}}, vec3(1.0), max(ray * 0.72, near * 0.9));
        float inside = 1.0;
        float shade = 1.0;
        float height = 0.0;
        for (int i = 0; i < {{Clouds.Length}}; i++)
            for (int j = 0; j < 5 && distance(place, clouds[i].xy) < clouds[i].z; j++)
            {
                vec2 middle = clouds[i].xy + heaps[j].xy * clouds[i].z;
                float size = heaps[j].z * clouds[i].z;
                float far = length(place - middle) - size;
                if (far < inside)
                    height = (middle.y - place.y) / size;
                inside = min(inside, far);
                shade = min(shade, length(place - middle - vec2(0.05, 0.12)) - size);
            }
        color.rgb *= 1.0 - 0.16 * smoothstep(0.09, -0.06, shade);
        vec3 cloud = mix(vec3(0.80, 0.93, 0.99), vec3(1.0), smoothstep(-0.9, 0.1, height));
        color.rgb = mix(color.rgb, cloud, smoothstep(0.012, -0.012, inside));
        """, values: ["_Right", "_Down", "_Width", "_Height"]);

    /// <summary>The shadows of the trays hardly reach it.</summary>
    private static readonly Shader Far = new("Far sky", surface: "light = 0.3;");

    private readonly Material material = new("Sky") { Shader = Far, Gloss = 0, Order = 1, CastsShadow = false };
    private (Vector3 Eye, float Height, Vector2 Pixels) seen;

    public void LateUpdate()
    {
        if (Tree.MainCamera is not { } camera)
            return;
        var (eye, pixels) = (camera.Transform.Position, Tree.Screen.Size);
        var now = (eye, camera.HeightAt(eye.Y - Height), pixels);
        if (now == seen)
            return;
        seen = now;
        Transform.Position = eye with { Y = Height };
        // As wide as the screen is in proportion: at 1920 by 1080 pixels the width is 1.78 times
        // the height.
        Transform.LocalScale = new Vector3(seen.Height * pixels.X / pixels.Y, 1, seen.Height);
        if (Core.Host.Renderer is { } renderer)
            Paint(renderer);
    }

    protected override void OnCreated() => Object.Add(new MeshRenderer { Mesh = Mesh.Plane, Material = material });

    protected override void OnDestroyed() => material.Picture?.Dispose();

    private void Paint(IRenderer renderer)
    {
        var (width, height) = ((int)seen.Pixels.X, (int)seen.Pixels.Y);
        if (material.Picture is not { } picture || (picture.Width, picture.Height) != (width, height))
        {
            // Freed before the next line overwrites the reference to it; a picture of the right
            // size is painted over instead.
            material.Picture?.Dispose();
            material.Picture = picture = new RenderTarget("Sky", width, height);
        }
        var (middle, size) = (Transform.Position, Transform.LocalScale);
        // The shader counts to the right and downwards, but +x lies at the left of the picture, so
        // only X changes its sign.
        renderer.Copy(Texture.White, picture, Painted, [-middle.X, middle.Z, size.X, size.Z]);
    }

    /// <summary>
    /// Writes numbers as shader text, 1 as 1.0 and 1.15 as 1.15. In a culture with decimal commas
    /// one number would otherwise become two arguments.
    /// </summary>
    private static string ToText(params float[] numbers) =>
        $"vec3({string.Join(", ", numbers.Select(number => number.ToString("0.0##", CultureInfo.InvariantCulture)))})";
}
