namespace GameScene.Ferrow;

/// <summary>A bright sky with rays of light around the middle.</summary>
public sealed class TableAsset : IDisposable
{
    /// <summary>Below the trays.</summary>
    private const float Height = -0.18f;
    private const float Size = 80;

    private static readonly Shader Rays = new("Rays", surface: """
        vec2 way = uv - 0.5;
        float ray = smoothstep(-0.05, 0.05, sin(atan(way.y, way.x) * 16.0));
        float near = exp(-length(way) * 22.0);
        color.rgb = mix(color.rgb, vec3(1.0), max(ray * 0.72, near * 0.9));
        light = 0.45;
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

    public void Dispose() => GetTable.Destroy();
}
