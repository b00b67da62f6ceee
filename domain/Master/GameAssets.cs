namespace ZaboCore;

/// <summary>The two pictures that cover a game's box.</summary>
public sealed class GameBoxMaterial(AssetHandle<Texture> inner, AssetHandle<Texture> outer) : IDisposable
{
    public Texture Inner => inner.Value;

    public Texture Outer => outer.Value;

    public void Dispose()
    {
        inner.Dispose();
        outer.Dispose();
    }
}

/// <summary>The front of a game's box, for lists.</summary>
public sealed class GameFlatviewAsset(AssetHandle<Texture> picture) : IDisposable
{
    public Sprite FlatView { get; } = new(picture.Value);

    public void Dispose() => picture.Dispose();
}

/// <summary>Puts the pictures of a game together when their address is asked for.</summary>
public static class GameAssets
{
    public static void Provide(AssetStore assets)
    {
        foreach (var box in Master.MainMaster.GameAll.SelectMany(game => new[] { game.GameBox + "Ja", game.GameBox + "En" }))
        {
            assets.Provide($"GameBox/{box}", async () => new GameBoxMaterial(
                await assets.Load<Texture>($"GameBox/{box}Inner"), await assets.Load<Texture>($"GameBox/{box}Outer")));
            assets.Provide($"GameFlatview/{box}", async () =>
                new GameFlatviewAsset(await assets.Load<Texture>($"GameFlatview/{box}")));
        }
    }
}
