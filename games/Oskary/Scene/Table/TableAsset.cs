namespace GameScene.Oskary;

/// <summary>The floor of the room where it happened, with chalk for everybody who lies there.</summary>
public sealed class TableAsset : IDisposable
{
    /// <summary>Nearly grey in the violet of the night, so that the lamp's amber is seen on it.</summary>
    private static readonly Color LitRug = new(1.3f, 2.35f, 0.6f);

    private readonly AssetHandle<Model>[] models;

    private TableAsset(AssetHandle<Model>[] models)
    {
        this.models = models;
        GetTable = new SceneObject("Table");

        // The rug hides most of them.
        models[0].Value.Template.Find("Floor").Get<MeshRenderer>()!.Material!.Order = 1;
        var floor = models[0].Value.Template.Instantiate(GetTable);
        floor.Find("Rug").Get<MeshRenderer>()!.Color = LitRug;
        var chalk = models[1].Value.Template.Instantiate(GetTable);
        chalk.Transform.LocalPosition = new Vector3(0, 0.0008f, 0);
        Ground(GetTable);
        LayEvidence(models[2].Value.Template);
    }

    public SceneObject GetTable { get; }

    public static async Task<TableAsset> Load(AssetStore assets) => new(
        await Task.WhenAll(new[] { "Floor", "Table", "Props" }.Select(name => assets.Load<Model>($"Game/Oskary/{name}"))));

    public void Dispose()
    {
        foreach (var model in models)
            model.Dispose();
    }

    /// <summary>Beside everything that tiles and chips need room for.</summary>
    private void LayEvidence(SceneObject props)
    {
        Lay("Glass", new(0.152f, 0, 0.076f), 130);
        Lay("Lens", new(0.152f, 0, 0.076f), 130).Material =
            new Material("Lens") { Transparent = true, CastsShadow = false, Gloss = 1, Color = Color.Hex("DDF4FF").WithAlpha(0.22f) };
        Lay("Candlestick", new(-0.095f, 0, 0.088f), 70);
        Lay("Sign1", new(-0.062f, 0, 0.098f), 15);
        Lay("Steps", new(-0.13f, 0.0004f, 0.045f), -25);

        MeshRenderer Lay(string name, Vector3 place, float turned)
        {
            var prop = props.Find(name).Instantiate(GetTable);
            prop.Transform.LocalPosition = place;
            prop.Transform.LocalRotation = Rotation.About(Vector3.UnitY, turned) * prop.Transform.LocalRotation;
            return prop.Get<MeshRenderer>()!;
        }
    }

    /// <summary>Chips fall onto it.</summary>
    private static void Ground(SceneObject table)
    {
        var ground = new SceneObject("Ground", table);
        ground.Transform.LocalPosition = new Vector3(0, -0.0493f, 0);
        ground.Add(new PhysicsPiece { Shape = PhysicsShape.Box(new Vector3(12, 1, 12)), Motion = PieceMotion.Fixed });
    }
}
