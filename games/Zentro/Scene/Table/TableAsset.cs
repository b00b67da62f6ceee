namespace GameScene.Zentro;

/// <summary>A table of dark leather, with a rim in which the light of the turn runs.</summary>
public sealed class TableAsset : IDisposable
{
    private const float Rim = 0.12f;
    private const float Corner = 0.9f;
    private const float FloorSize = 60;

    /// <summary>Coins lie on the cards, not in them.</summary>
    private const float CardHeight = 0.004f;

    private readonly AssetHandle<Texture> grain;
    private readonly List<Mesh> meshes = [];

    private TableAsset(AssetHandle<Texture> grain)
    {
        this.grain = grain;
        GetTable = new SceneObject("Table");
        Add("Floor", Mesh.Sheet("Floor", FloorSize, FloorSize, 1), new Material("Floor") { Color = Color.Hex("F7A823"), Gloss = 0.1f, Order = 2 }, -0.3f);
        Add("Leather", Leather.CreateMesh(Corner), Leather.CreateMaterial(grain.Value), 0);
        Add("Rim", TableRim.Make("Rim", TableScene.Half, Corner, Rim), new Material("Rim") { Color = Color.Hex("B4661A"), Gloss = 0.6f }, 0.002f);
        Add("TurnMarker", TableRim.Make("Turn Marker", TableScene.Half, Corner, Rim), TurnMarker.CreateMaterial(), 0.006f).Add(new TurnMarker());
        var number = new SceneObject("PileNum", GetTable);
        number.Transform.LocalPosition = TableScene.PileNumber;
        number.Add(new TextSign { Height = 0.3f, Color = Color.Hex("FFE9B0") });
        AddGround();
    }

    public SceneObject GetTable { get; }

    public static async Task<TableAsset> Load(AssetStore assets) => new(await assets.Load<Texture>("Game/Zentro/Leather"));

    public void Dispose()
    {
        grain.Dispose();
        foreach (var mesh in meshes)
            mesh.Dispose();
    }

    private SceneObject Add(string name, Mesh mesh, Material material, float height)
    {
        meshes.Add(mesh);
        var part = new SceneObject(name, GetTable);
        part.Transform.LocalPosition = new Vector3(0, height, 0);
        part.Add(new MeshRenderer { Mesh = mesh, Material = material });
        return part;
    }

    private void AddGround()
    {
        var ground = new SceneObject("Ground", GetTable);
        ground.Transform.LocalPosition = new Vector3(0, CardHeight - 0.5f, 0);
        ground.Add(new PhysicsPiece { Shape = PhysicsShape.Box(new Vector3(20, 1, 20)), Motion = PieceMotion.Fixed });
    }
}
