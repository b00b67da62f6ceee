namespace GameScene.Ferrow;

/// <summary>The templates of all pieces, and their faces as the windows show them.</summary>
public sealed class ComponentAsset : IDisposable
{
    /// <summary>Half a tile's thickness, from its middle.</summary>
    private const float AboveTile = 0.066f;

    private readonly AssetHandle<Model> model;
    private readonly AssetHandle<SpriteAtlas> pictures;
    private readonly SceneObject[] tiles;

    private ComponentAsset(AssetHandle<Model> model, AssetHandle<SpriteAtlas> pictures)
    {
        (this.model, this.pictures) = (model, pictures);
        tiles = [.. Constant.TileReferences.Select(tile => CreateTile(tile.Id))];
        GetTray = new SceneObject("Tray");
        foreach (var part in new[] { "Rim", "Tray" })
            Parts.Find(part).Instantiate(GetTray).Transform.LocalPosition = new Vector3(0, -0.068f, 0);
    }

    /// <summary>What a player's tiles lie on; its rim takes on a colour.</summary>
    public SceneObject GetTray { get; }

    public Sprite Open => pictures.Value["Open"];

    public Sprite Grab => pictures.Value["Grab"];

    public Sprite Star => pictures.Value["Star"];

    private SceneObject Parts => model.Value.Template;

    public static async Task<ComponentAsset> Load(AssetStore assets) =>
        new(await assets.Load<Model>("Game/Ferrow/Pieces"), await assets.Load<SpriteAtlas>("Game/Ferrow/Pictures"));

    public SceneObject GetTile(TileId id) => tiles[id.Value];

    public Sprite GetTile2d(Pattern pattern) => pictures.Value[$"{pattern}"];

    /// <summary>What is to be laid, place by place.</summary>
    public Sprite[] ToSprite(Theme theme) => [.. theme.Patterns.Select(GetTile2d)];

    public void Dispose()
    {
        model.Dispose();
        pictures.Dispose();
    }

    private SceneObject CreateTile(TileId id)
    {
        var tile = new SceneObject($"Tile {id}");
        Parts.Find($"Tile{id}").Instantiate(tile).Name = "Mesh";
        foreach (var mark in new[] { "Selecting", "Wrong" })
            Parts.Find(mark).Instantiate(tile).Transform.LocalPosition = new Vector3(0, AboveTile, 0);
        return tile;
    }
}
