namespace GameScene.Morvane;

/// <summary>The models that a table of Morvane is set with. Copies are made from their templates.</summary>
public sealed class TablePieces : IDisposable
{
    private const string Folder = "Game/Morvane/";
    private const int ChipKinds = 16;

    private readonly AssetHandle<Model>[] models;

    private TablePieces(AssetHandle<Model>[] models)
    {
        this.models = models;
        Chips = [.. models[..ChipKinds].Select(Template)];
        var others = models[ChipKinds..].Select(Template).ToArray();
        (BlankChip, Explorer, Submarine, Die, Air, ExpansionDie) = (others[0], others[1], others[2], others[3], others[4], others[5]);
    }

    /// <summary>By the points below.</summary>
    public SceneObject[] Chips { get; }

    public SceneObject BlankChip { get; }

    /// <summary>The figure "Explorer" takes on a player's colour, its "Visor" keeps its own.</summary>
    public SceneObject Explorer { get; }

    public SceneObject Submarine { get; }

    public SceneObject Die { get; }

    public SceneObject Air { get; }

    public SceneObject ExpansionDie { get; }

    public static async Task<TablePieces> Load(AssetStore assets, CancellationToken token)
    {
        var names = Enumerable.Range(0, ChipKinds).Select(points => $"{Folder}Chip{points}")
            .Concat(new[] { "ChipBlank", "Explorer", "Submarine", "Die", "Air", "ExpansionDie" }.Select(name => Folder + name));
        return new TablePieces(await Task.WhenAll(names.Select(name => assets.Load<Model>(name, token))));
    }

    public void Dispose()
    {
        foreach (var model in models)
            model.Dispose();
    }

    private static SceneObject Template(AssetHandle<Model> model) => model.Value.Template;
}
