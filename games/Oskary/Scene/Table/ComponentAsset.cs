/*
 * Builds the templates from which the table's tiles and chips are copied, out of three loaded
 * models. Load awaits the models and passes them to the private constructor, which puts together
 * one person tile for each face and one chip of each kind for each colour. The getters then only
 * look these up. The object holds the model handles until Dispose releases them.
 */
using GameScene.StageComponent;

namespace GameScene.Oskary;

/// <summary>The templates of all pieces.</summary>
public sealed class ComponentAsset : IDisposable
{
    private readonly AssetHandle<Model>[] models;
    private readonly SceneObject parts;
    /// <summary>
    /// Made before the constructor body runs, which matters because CreatePersonTile hands it to
    /// each tile.
    /// </summary>
    private readonly SceneObject highlight = CreateHighlight();
    private readonly Dictionary<string, SceneObject> personTiles = [];
    private readonly SceneObject[] detectiveChips;
    private readonly SceneObject[] playerChips;

    private ComponentAsset(AssetHandle<Model>[] models)
    {
        this.models = models;
        parts = models[0].Value.Template;
        foreach (var face in new[] { "2", "3", "4", "5", "6", "7", "8", "X" })
            personTiles.Add(face, CreatePersonTile(face));
        detectiveChips = Colored(models[1].Value.Template);
        playerChips = Colored(models[2].Value.Template);
    }

    /// <summary>
    /// WhenAll keeps the order of the names, so the constructor finds Tiles at 0, DetectiveChip at
    /// 1 and PlayerChip at 2.
    /// </summary>
    public static async Task<ComponentAsset> Load(AssetStore assets) => new(await Task.WhenAll(
        new[] { "Tiles", "DetectiveChip", "PlayerChip" }.Select(name => assets.Load<Model>($"Game/Oskary/{name}"))));

    /// <summary>
    /// The tile's string form must be one of the eight faces listed in the constructor; another one
    /// makes the lookup throw.
    /// </summary>
    public SceneObject GetPersonTile(PersonTile personTile) => personTiles[$"{personTile}"];

    public SceneObject GetDetectiveChip(DetectiveChip detectiveChip) => detectiveChips[(int)detectiveChip];

    public SceneObject GetPlayerChip(DetectiveChip detectiveChip) => playerChips[(int)detectiveChip];

    public void Dispose()
    {
        foreach (var model in models)
            model.Dispose();
    }

    /// <summary>
    /// The values come in ascending order, Blue 0 to Purple 4, so the getters can use a colour as
    /// the index.
    /// </summary>
    private static SceneObject[] Colored(SceneObject model) => [.. Enum.GetValues<DetectiveChip>().Select(color =>
    {
        var chip = model.Instantiate((SceneObject?)null);
        chip.Find("Colour").Get<MeshRenderer>()!.Color = color.ToColor();
        return chip;
    })];

    private static SceneObject CreateHighlight()
    {
        var template = Highlight.CreateCardTemplate(new Vector3(0.0215f, 0.003f, 0.0275f), corner: 0.0009f);
        template.Get<InGameSelectableEffect>()!.MaxScale = 1.04f;

        // Pieces are enlarged here, and with them the way from the tile up to its frame.
        foreach (var frame in template.Children)
            frame.Transform.LocalPosition = Vector3.Zero;
        return template;
    }

    /// <summary>All are made of the same parts: nobody can tell one back from another.</summary>
    private SceneObject CreatePersonTile(string face)
    {
        var tile = new SceneObject($"Person {face}");
        // Only the watermark loses its face, so "Watermark5" becomes "Watermark": PersonTileObject
        // looks for that one name on whichever tile it gets.
        foreach (var part in new[] { "Card", $"Face{face}", $"Watermark{face}", "Eye" })
            parts.Find(part).Instantiate(tile).Name = part.Replace($"Watermark{face}", "Watermark");
        var guilty = parts.Find("Selectable").Instantiate(tile);
        (guilty.Name, guilty.Get<MeshRenderer>()!.Color) = ("Guilty", Color.Hex("FF3B30"));
        tile.Add(new InGameSelectable { EffectTemplate = highlight });
        return tile;
    }
}
