/*
 * Builds the surroundings in code: a flat sea, whose look and clock are left to TableRenderer, and
 * a round wall painted with sky and clouds. GetTable is the template that MainFlow instantiates
 * into the scene. The wall's mesh is made here and lasts until Dispose, so copies of the table
 * must be gone by then.
 */
namespace GameScene.Tumbrix;

/// <summary>A morning at sea: the water, the sky all around, and a fin.</summary>
public sealed class TableAsset : IDisposable
{
    /// <summary>
    /// Half of it, 60, is more than SkyDistance, so the water reaches the wall all around.
    /// </summary>
    private const float SeaSize = 120;
    private const float SkyDistance = 55;
    private const float SkyHeight = 34;

    /// <summary>
    /// Once around the wall, "around" grows by ten full turns. The factors 0.9, 2.1, 3.1 and 5.3
    /// thus give 9, 21, 31 and 53 whole waves, and the clouds meet without a seam. Another factor
    /// needs at most one decimal place.
    /// </summary>
    private static readonly Shader Sky = new("Tumbrix sky", surface: """
        light = 0.0;
        float up = uv.y * 2.4;
        color.rgb = mix(vec3(1.0, 0.93, 0.76), vec3(0.62, 0.87, 0.98), smoothstep(0.0, 0.3, up));
        color.rgb = mix(color.rgb, vec3(0.25, 0.66, 0.95), smoothstep(0.2, 0.95, up));
        float around = uv.x * 62.8318;
        float puff = sin(around * 0.9 + 0.6) + 0.7 * sin(around * 2.1 + 1.9);
        float round = abs(sin(around * 3.1)) * 0.035 + abs(sin(around * 5.3 + 1.0)) * 0.022;
        float crest = 0.125 + round * smoothstep(0.2, 1.3, puff);
        float cloud = smoothstep(0.1, 0.75, puff) * smoothstep(0.006, -0.006, up - crest) * smoothstep(0.1, 0.128, up);
        color.rgb = mix(color.rgb, vec3(1.0, 0.99, 0.97), cloud * 0.85);
        """);

    private readonly List<Mesh> meshes = [];

    public TableAsset()
    {
        GetTable = new SceneObject("Table");
        var sea = new SceneObject("Table", GetTable);
        sea.Transform.LocalScale = new Vector3(SeaSize, 1, SeaSize);
        sea.Add(new TableRenderer());
        var sky = new SceneObject("Sky", GetTable);
        meshes.Add(Drum());
        sky.Add(new MeshRenderer { Mesh = meshes[0], Material = new Material("Sky") { Shader = Sky, Gloss = 0, Order = 3, CastsShadow = false } });
    }

    /// <summary>Where water and sky meet.</summary>
    public static Color Horizon { get; } = Color.Hex("FFEDC2");

    public SceneObject GetTable { get; }

    public void Dispose()
    {
        // The sea's plane is shared and not in this list.
        foreach (var mesh in meshes)
            mesh.Dispose();
    }

    /// <summary>A wall around everything, seen from within.</summary>
    private static Mesh Drum()
    {
        const int Sides = 48;
        var (vertices, indices) = (new List<MeshVertex>(), new List<uint>());
        // One step more than there are sides: the last pair lies on the first but has 1 instead of
        // 0 across the picture, or the last side would squeeze the whole sky in backwards.
        for (var side = 0; side <= Sides; side++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * side / Sides);
            for (var end = 0; end < 2; end++)
            {
                vertices.Add(new MeshVertex(
                    new Vector3(sin * SkyDistance, end * SkyHeight - 0.5f, cos * SkyDistance), new Vector3(-sin, 0, -cos),
                    new Vector2((float)side / Sides, end), uint.MaxValue));
            }
        }
        for (var side = 0u; side < Sides; side++)
        {
            // Each step adds a lower and an upper corner, so low + 2 and low + 3 belong to the
            // next step. The last side, 47, uses 94 to 97 of the 98 corners.
            var low = side * 2;
            indices.AddRange([low, low + 1, low + 2, low + 2, low + 1, low + 3]);
        }
        return new Mesh("Sky", [.. vertices], [.. indices]);
    }
}
