/*
 * Builds the table as one template: the velvet, the cushion, two fixed bodies for the medals to
 * land on, and the sign that counts the pile. Load waits for the throne model, and the constructor
 * then puts everything below GetTable. The model handle and the velvet mesh are held until
 * Dispose, because the template draws with them.
 */
namespace GameScene.Krandel;

/// <summary>The velvet with the cushion of the Krandel card, and what the winner gets in the end.</summary>
public sealed class TableAsset : IDisposable
{
    private const float CushionScale = 1.15f;

    /// <summary>Medals lie on the cards, not in them.</summary>
    private const float CardHeight = 0.008f;

    private readonly AssetHandle<Model> throne;
    private readonly Mesh velvet = Velvet.CreateMesh();

    private TableAsset(AssetHandle<Model> throne)
    {
        this.throne = throne;
        GetTable = new SceneObject("Table");
        new SceneObject("Velvet", GetTable).Add(new MeshRenderer { Mesh = velvet, Material = Velvet.CreateMaterial() });
        var cushion = throne.Value.Template.Find("Cushion").Instantiate(GetTable).Transform;
        (cushion.LocalPosition, cushion.LocalScale) = (TableScene.Throne with { Y = 0 }, new Vector3(CushionScale));
        // The box is 1 high and its middle lies at 0.008 - 0.5 = -0.492, so its top comes out at
        // 0.008, the height of a card.
        AddSolid("Ground", new Vector3(0, CardHeight - 0.5f, 0), new Vector3(20, 1, 20));
        // Placed at half its height, the body reaches from 0 to 0.29, where the card on the
        // cushion lies.
        AddSolid("Solid Cushion", TableScene.Throne with { Y = ComponentAsset.ThroneHeight / 2 }, new Vector3(1.5f, ComponentAsset.ThroneHeight, 1.25f));
        var number = new SceneObject("PileNum", GetTable);
        number.Add(new TextSign { Height = 0.26f, Color = Color.Hex("FFE9B0") });
    }

    public SceneObject GetTable { get; }

    public static async Task<TableAsset> Load(AssetStore assets) => new(await assets.Load<Model>("Game/Krandel/Throne"));

    public void Dispose()
    {
        throne.Dispose();
        velvet.Dispose();
    }

    private void AddSolid(string name, Vector3 middle, Vector3 size)
    {
        var solid = new SceneObject(name, GetTable);
        solid.Transform.LocalPosition = middle;
        solid.Add(new PhysicsPiece { Shape = PhysicsShape.Box(size), Motion = PieceMotion.Fixed });
    }
}
