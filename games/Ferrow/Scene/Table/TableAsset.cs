using System.Globalization;

namespace GameScene.Ferrow;

/// <summary>A bright sky with rays of light around the middle.</summary>
public sealed class TableAsset : IDisposable
{
    /// <summary>Below the trays.</summary>
    private const float Height = -0.18f;
    private const float Size = 80;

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

    private static readonly Shader Rays = new("Rays", surface: $$"""
        vec2 way = uv - 0.5;
        float ray = smoothstep(-0.05, 0.05, sin(atan(way.y, way.x) * 16.0));
        float near = exp(-length(way) * 22.0);
        color.rgb = mix(color.rgb, vec3(1.0), max(ray * 0.72, near * 0.9));
        const vec3 clouds[{{Clouds.Length}}] = vec3[]({{string.Join(", ", Clouds.Select(ToText))}});
        const vec3 heaps[5] = vec3[](vec3(0.0, 0.0, 0.42), vec3(-0.46, 0.1, 0.3), vec3(0.47, 0.09, 0.32), vec3(-0.2, -0.18, 0.3), vec3(0.26, -0.14, 0.28));
        vec2 place = way * {{ToText(-Size)}};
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
        light = 0.3;
        """);

    public TableAsset()
    {
        var floor = new SceneObject("Sky", GetTable);
        (floor.Transform.LocalPosition, floor.Transform.LocalScale) = (new Vector3(0, Height, 0), new Vector3(Size, 1, Size));
        var rays = new Material("Sky") { Shader = Rays, Color = Sky, Gloss = 0, Order = 1 };
        floor.Add(new MeshRenderer { Mesh = Mesh.Plane, Material = rays });
    }

    public static Color Sky { get; } = Color.Hex("6FDDF5");

    public SceneObject GetTable { get; } = new("Table");

    private static string ToText((float X, float Y, float Size) cloud) => $"vec3({ToText(cloud.X)}, {ToText(cloud.Y)}, {ToText(cloud.Size)})";

    private static string ToText(float number) => number.ToString("0.0##", CultureInfo.InvariantCulture);

    public void Dispose() => GetTable.Destroy();
}
