namespace GameScene.Glimmet;

/// <summary>The pictures that are shown now. Each is read when it is first asked for.</summary>
public sealed class PictureStore : IDisposable
{
    private readonly Dictionary<IllustId, IDisposableAsset<Texture>> loaded = [];

    public async Task<Texture> Get(IllustId illust)
    {
        if (loaded.TryGetValue(illust, out var known))
            return known.Value;
        var picture = await Core.LoadAddressable<Texture>($"Game/Glimmet/Pictures/{Illustration.Get(illust).Name}");
        if (loaded.TryAdd(illust, picture))
            return picture.Value;
        picture.Dispose();
        return loaded[illust].Value;
    }

    /// <summary>Frees all others.</summary>
    public void Keep(params IReadOnlyCollection<IllustId> needed)
    {
        foreach (var illust in loaded.Keys.Except(needed).ToArray())
        {
            loaded[illust].Dispose();
            loaded.Remove(illust);
        }
    }

    public void Dispose() => Keep();
}
