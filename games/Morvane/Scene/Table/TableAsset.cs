/*
 * Builds the ground of the scene as three flat sheets under one table object. Load fetches the two
 * textures, and the constructor makes the sheets for wood, sea and beach through Sheet, which also
 * notes each mesh. The textures belong to their handles and the meshes to this object, so Dispose
 * releases both kinds, and the table must not be drawn after that.
 */
namespace GameScene.Morvane;

/// <summary>What everything stands on: the wood, the sea, and a beach in front of it for the treasures.</summary>
public sealed class TableAsset : IDisposable
{
    private const float BeachDepth = 4.6f;

    /// <summary>What divers stand on: the sea from the surface down, and the marks of empty spaces.</summary>
    public static IReadOnlyList<Color> GroundColors { get; } =
        [Color.Hex("4CD9FF"), Color.Hex("2F9FEE"), Color.Hex("2C70E0"), Color.Hex("354CB8"), Color.Hex("302F86"), Color.Hex("E8F4F7")];

    private readonly AssetHandle<Texture> wood;
    private readonly AssetHandle<Texture> sea;
    /// <summary>
    /// Made here and not loaded, so no handle releases them. Sheet adds each one for Dispose.
    /// </summary>
    private readonly List<Mesh> meshes = [];

    private TableAsset(AssetHandle<Texture> wood, AssetHandle<Texture> sea)
    {
        (this.wood, this.sea) = (wood, sea);
        // WoodMesh multiplies the texture coordinates by 40, so the picture has to tile.
        wood.Value.Repeat = true;
        GetTable = new SceneObject("Table");
        var ground = Sheet("Wood", WoodMesh(), new Material("Wood")
        {
            Texture = wood.Value,
            Color = Color.Hex("C9BFB4"),
            Gloss = 0.2f,
            Order = 2,
        });
        // The sheets overlap, so each has its own height: the sea at 0, the beach at -0.002 and
        // the wood at -0.012.
        ground.Transform.LocalPosition = new Vector3(0, -0.012f, -0.8f);
        Sheet("Sea", Mesh.Sheet("Sea", 3, 2, 0.09f), new Material("Sea") { Texture = sea.Value, Gloss = 0.12f, Order = 1 });
        var sand = new Material("Beach") { Color = Color.Hex("DDB67A"), Gloss = 0.08f, Order = 1 };
        // SceneElements finds this sheet by the name "Beach" to show and hide it.
        var beach = Sheet("Beach", Mesh.Sheet("Beach", 2.9f, BeachDepth, 0.2f), sand);
        // Taking off half the depth holds the far edge in place whatever BeachDepth is: the middle
        // lies at -2.05 + 0.35 - 2.3 = -4, the far edge at -1.7.
        beach.Transform.LocalPosition = TableScene.ResultCenter + new Vector3(0, -0.002f, 0.35f - BeachDepth / 2);
    }

    public SceneObject GetTable { get; }

    public static async Task<TableAsset> Load(AssetStore assets) => new(
        await assets.Load<Texture>("Texture/Wood"), await assets.Load<Texture>("Game/Morvane/Mat"));

    public void Dispose()
    {
        wood.Dispose();
        sea.Dispose();
        foreach (var mesh in meshes)
            mesh.Dispose();
    }

    private static Mesh WoodMesh()
    {
        // In a tall window the floor is seen far into the distance.
        const float Size = 100;
        // Positions grow by 100 but texture coordinates by 40, so the grain becomes 2.5 times as
        // large as on the plain plane. The corners are copies; Mesh.Plane itself is shared and
        // stays as it is.
        var corners = Mesh.Plane.Vertices.Select(
            corner => corner with { Uv = corner.Uv * (Size * 0.4f), Position = corner.Position * Size });
        return new Mesh("Wood", [.. corners], Mesh.Plane.Indices);
    }

    private SceneObject Sheet(string name, Mesh mesh, Material material)
    {
        meshes.Add(mesh);
        var sheet = new SceneObject(name, GetTable);
        sheet.Add(new MeshRenderer { Mesh = mesh, Material = material });
        return sheet;
    }
}
