/*
 * Loads the ring's model, adjusts its template once and offers it for instantiation, keeping the
 * model's handle until it is disposed.
 */
namespace GameScene.Halvex;

/// <summary>A ring of sawdust with a pedestal in its middle.</summary>
public sealed class TableAsset : IDisposable
{
    private static readonly Color Shining = new(3, 2.6f, 1.7f);

    private readonly AssetHandle<Model> ring;

    private TableAsset(AssetHandle<Model> ring)
    {
        this.ring = ring;
        GetTable = ring.Value.Template;
        // Set on the template, so a table that is instantiated afterwards comes with the stretched
        // canvas and the bright bulbs.
        GetTable.Find("Canvas").Transform.LocalScale = new Vector3(1, 1.6f, 1);
        foreach (var bulbs in new[] { "RingBulbs", "PedestalBulbs" })
            GetTable.Find(bulbs).Get<MeshRenderer>()!.Color = Shining;
    }

    public SceneObject GetTable { get; }

    public static async Task<TableAsset> Load(AssetStore assets) => new(await assets.Load<Model>("Game/Halvex/Ring"));

    public void Dispose() => ring.Dispose();
}
