namespace GameScene.Morvane;

/// <summary>What everything stands on: the wood, the sea, and a beach in front of it for the treasures.</summary>
public sealed class TableAsset : IDisposable
{
    private const float BeachDepth = 4.6f;

    private readonly AssetHandle<Texture> wood;
    private readonly AssetHandle<Texture> sea;
    private readonly List<Mesh> meshes = [];

    private TableAsset(AssetHandle<Texture> wood, AssetHandle<Texture> sea)
    {
        (this.wood, this.sea) = (wood, sea);
        wood.Value.Repeat = true;
        GetTable = new SceneObject("Table");
        var ground = Sheet("Wood", WoodMesh(), new Material("Wood") { Texture = wood.Value, Gloss = 0.35f, Order = 2 });
        ground.Transform.LocalPosition = new Vector3(0, -0.012f, -0.8f);
        Sheet("Sea", Mesh.Sheet("Sea", 3, 2, 0.09f), new Material("Sea") { Texture = sea.Value, Gloss = 0.12f, Order = 1 });
        var sand = new Material("Beach") { Color = Color.Hex("F2D9A4"), Gloss = 0.08f, Order = 1 };
        var beach = Sheet("Beach", Mesh.Sheet("Beach", 2.9f, BeachDepth, 0.2f), sand);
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
        const float Size = 14;
        var corners = Mesh.Plane.Vertices.Select(corner => corner with { Uv = corner.Uv * 5.6f, Position = corner.Position * Size });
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
