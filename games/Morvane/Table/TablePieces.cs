/*
 * Loads the models, dice throws and textures of the table and holds their handles until disposed.
 * Load gathers the models in one list, and the private constructor cuts that list by position into
 * chips and other pieces. The order of names in Load and the order of assignment in the
 * constructor therefore belong together.
 */
namespace GameScene.Morvane;

/// <summary>The models that a table of Morvane is set with. Copies are made from their templates.</summary>
public sealed class TablePieces : IDisposable
{
    private const string Folder = "Game/Morvane/";
    /// <summary>
    /// Chip0 to Chip15, so a chip's index is also its points.
    /// </summary>
    private const int ChipKinds = 16;

    /// <summary>
    /// Kept whole for Dispose, as the properties hold only the templates and not the handles.
    /// </summary>
    private readonly AssetHandle<Model>[] models;

    private TablePieces(AssetHandle<Model>[] models, DiceAnimationAsset diceThrows, AssetHandle<Texture> mat, AssetHandle<Texture> wood)
    {
        (this.models, DiceThrows, MatPicture, Wood) = (models, diceThrows, mat, wood);
        wood.Value.Repeat = true;
        // The first 16 models are the chips; the rest starts again at index 0, so model 16 is the
        // blank chip and model 21 the expansion die.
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

    public DiceAnimationAsset DiceThrows { get; }

    public AssetHandle<Texture> MatPicture { get; }

    public AssetHandle<Texture> Wood { get; }

    public static async Task<TablePieces> Load(AssetStore assets, CancellationToken token)
    {
        // A new piece goes at the end, with its own assignment in the constructor; one put in
        // between would shift all that follow.
        var names = Enumerable.Range(0, ChipKinds).Select(points => $"{Folder}Chip{points}")
            .Concat(new[] { "ChipBlank", "Explorer", "Submarine", "Die", "Air", "ExpansionDie" }.Select(name => Folder + name));
        // These loads are started here and awaited only at the end, so they run beside the models.
        var mat = assets.Load<Texture>(Folder + "Mat", token);
        var wood = assets.Load<Texture>("Texture/Wood", token);
        var diceThrows = DiceAnimationAsset.Load(assets);
        var models = await Task.WhenAll(names.Select(name => assets.Load<Model>(name, token)));
        return new TablePieces(models, await diceThrows, await mat, await wood);
    }

    public void Dispose()
    {
        foreach (var model in models)
            model.Dispose();
        DiceThrows.Dispose();
        MatPicture.Dispose();
        Wood.Dispose();
    }

    private static SceneObject Template(AssetHandle<Model> model) => model.Value.Template;
}
