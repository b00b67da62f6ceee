namespace GameScene.Pindle;

/// <summary>The felt on which everything lies, and the backdrop for photos.</summary>
public sealed class TableAsset : IDisposable
{
    private readonly AssetHandle<Model> felt;

    private TableAsset(AssetHandle<Model> felt)
    {
        this.felt = felt;
        GetTable = new SceneObject("Table");
        felt.Value.Template.Instantiate(GetTable);
        var backdrop = new SceneObject("BG", GetTable);
        (backdrop.Transform.LocalPosition, backdrop.Transform.LocalScale) = (new Vector3(0, 0.035f, 0), new Vector3(1.2f, 1, 0.8f));
        backdrop.Add(new Backdrop());
    }

    public SceneObject GetTable { get; }

    public static async Task<TableAsset> Load(AssetStore assets) => new(await assets.Load<Model>("Game/Pindle/Felt"));

    public void Dispose() => felt.Dispose();
}
