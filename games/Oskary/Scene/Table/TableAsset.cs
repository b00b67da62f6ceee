namespace GameScene.Oskary;

/// <summary>The floor of the room where it happened, with chalk for everybody who lies there.</summary>
public sealed class TableAsset : IDisposable
{
    private readonly AssetHandle<Model>[] models;

    private TableAsset(AssetHandle<Model>[] models)
    {
        this.models = models;
        GetTable = new SceneObject("Table");
        models[0].Value.Template.Instantiate(GetTable);
        var chalk = models[1].Value.Template.Instantiate(GetTable);
        chalk.Transform.LocalPosition = new Vector3(0, 0.0008f, 0);
        Ground(GetTable);
    }

    public SceneObject GetTable { get; }

    public static async Task<TableAsset> Load(AssetStore assets) => new(
        await Task.WhenAll(new[] { "Floor", "Table" }.Select(name => assets.Load<Model>($"Game/Oskary/{name}"))));

    public void Dispose()
    {
        foreach (var model in models)
            model.Dispose();
    }

    /// <summary>Chips fall onto it.</summary>
    private static void Ground(SceneObject table)
    {
        var ground = new SceneObject("Ground", table);
        ground.Transform.LocalPosition = new Vector3(0, -0.0493f, 0);
        ground.Add(new PhysicsPiece { Shape = PhysicsShape.Box(new Vector3(12, 1, 12)), Motion = PieceMotion.Fixed });
    }
}
