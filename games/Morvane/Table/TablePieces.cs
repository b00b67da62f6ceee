using Ludaro.Engine;

namespace Ludaro.Games.Morvane.Table;

/// <summary>The models that a table of Morvane is set with. Copies are made from their templates.</summary>
public sealed class TablePieces : IDisposable
{
    private const string Folder = "Game/Morvane/";
    private const int ChipKinds = 16;
    private const int Throws = 4;

    private readonly AssetHandle<Model>[] models;

    private TablePieces(AssetHandle<Model>[] models, AssetHandle<Texture> mat, AssetHandle<Texture> wood)
    {
        (this.models, MatPicture, Wood) = (models, mat, wood);
        wood.Value.Repeat = true;
        Chips = [.. models[..ChipKinds].Select(Template)];
        DiceThrows = [.. models[ChipKinds..(ChipKinds + Throws)].Select(model => model.Value)];
        var others = models[(ChipKinds + Throws)..].Select(Template).ToArray();
        (BlankChip, Explorer, Submarine, Die, Air) = (others[0], others[1], others[2], others[3], others[4]);
    }

    /// <summary>By the points below.</summary>
    public SceneObject[] Chips { get; }

    public SceneObject BlankChip { get; }

    /// <summary>The figure "Explorer" takes on a player's colour, its "Visor" keeps its own.</summary>
    public SceneObject Explorer { get; }

    public SceneObject Submarine { get; }

    public SceneObject Die { get; }

    public SceneObject Air { get; }

    /// <summary>Ways for the dice to fall, as movements of "Anchor0" and "Anchor1".</summary>
    public Model[] DiceThrows { get; }

    public AssetHandle<Texture> MatPicture { get; }

    public AssetHandle<Texture> Wood { get; }

    public static async Task<TablePieces> Load(AssetStore assets, CancellationToken token)
    {
        var names = Enumerable.Range(0, ChipKinds).Select(points => $"{Folder}Chip{points}")
            .Concat(Enumerable.Range(0, Throws).Select(number => $"Game/Common/DiceRoll{number}"))
            .Concat(new[] { "ChipBlank", "Explorer", "Submarine", "Die", "Air" }.Select(name => Folder + name));
        var mat = assets.Load<Texture>(Folder + "Mat", token);
        var wood = assets.Load<Texture>("Texture/Wood", token);
        var models = await Task.WhenAll(names.Select(name => assets.Load<Model>(name, token)));
        return new TablePieces(models, await mat, await wood);
    }

    public void Dispose()
    {
        foreach (var model in models)
            model.Dispose();
        MatPicture.Dispose();
        Wood.Dispose();
    }

    private static SceneObject Template(AssetHandle<Model> model) => model.Value.Template;
}
