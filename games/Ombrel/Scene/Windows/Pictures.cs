namespace GameScene.Ombrel;

/// <summary>The pieces as the windows show them: each colour has its own outline.</summary>
public sealed class Pictures : IDisposable
{
    private readonly AssetHandle<SpriteAtlas> atlas;

    private Pictures(AssetHandle<SpriteAtlas> atlas) => this.atlas = atlas;

    /// <summary>The coin.</summary>
    public Sprite Medal => atlas.Value["Medal"];

    /// <summary>Stones of any colour.</summary>
    public Sprite Stones => atlas.Value["Stones"];

    public static async Task<Pictures> Load(AssetStore assets) => new(await assets.Load<SpriteAtlas>("Game/Ombrel/Pictures"));

    public Sprite Stone(StoneColor color) => atlas.Value[$"{color}"];

    /// <summary>Lies below the stone that a controller points at.</summary>
    public Sprite Focus(StoneColor color) => atlas.Value[$"{color}Focus"];

    public void Dispose() => atlas.Dispose();
}
