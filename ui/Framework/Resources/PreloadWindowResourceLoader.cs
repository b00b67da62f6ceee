/*
 * Builds each listed window once and keeps that copy until disposal, because its PictureSource
 * components hold their pictures only while the objects exist. Load doesn't hand out the kept copy
 * but builds another window.
 */
using Ludaro.Engine;

namespace VelkUi;

/// <summary>Keeps the pictures of some windows in memory, so that these open at once.</summary>
public sealed class PreloadWindowResourceLoader : IWindowResourceLoader
{
    private readonly Dictionary<string, SceneObject> preloads = [];

    public Task Preload(params string[] addresses) => Task.WhenAll(addresses.Select(PreloadOne));

    public Task<SceneObject> Load(string address) =>
        Exists(address) ? WindowLayouts.Load(address) : throw new KeyNotFoundException($"{address} was not preloaded");

    public bool Exists(string address) => preloads.ContainsKey(address);

    public void Dispose()
    {
        foreach (var window in preloads.Values)
            window.Destroy();
        preloads.Clear();
    }

    private async Task PreloadOne(string address)
    {
        var window = await WindowLayouts.Load(address);
        // The address is claimed only after the await: of two overlapping preloads, the later to
        // finish destroys its copy.
        if (preloads.TryAdd(address, window))
            return;
        window.Destroy();
        throw new ArgumentException($"{address} is already preloaded");
    }
}
