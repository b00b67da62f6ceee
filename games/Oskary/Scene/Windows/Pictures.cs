namespace GameScene.Oskary;

/// <summary>The pieces as the windows show them.</summary>
public sealed class Pictures : IDisposable
{
    private readonly AssetHandle<SpriteAtlas> atlas;

    private Pictures(AssetHandle<SpriteAtlas> atlas) => this.atlas = atlas;

    public Sprite TileBack => atlas.Value["TileBack"];

    public Sprite Seen => atlas.Value["Seen"];

    public Sprite Unseen => atlas.Value["Unseen"];

    public Sprite Accused => atlas.Value["Accused"];

    public static async Task<Pictures> Load(AssetStore assets) => new(await assets.Load<SpriteAtlas>("Game/Oskary/Pictures"));

    public Sprite Tile(PersonTile tile) => atlas.Value[$"Tile{tile}"];

    public Sprite Chip(DetectiveChip color) => atlas.Value[$"Chip{(int)color + 1}"];

    /// <summary>The other side of the same chip.</summary>
    public Sprite Fail(DetectiveChip color) => atlas.Value[$"Fail{(int)color + 1}"];

    /// <summary>The mark of whoever has looked at a person.</summary>
    public Sprite Look(DetectiveChip color) => atlas.Value[$"Look{(int)color + 1}"];

    public void Dispose() => atlas.Dispose();
}
