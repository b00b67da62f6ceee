using Ludaro.Engine;
using R3;

namespace VelkUi;

/// <summary>Asks several loaders, the first of them first.</summary>
public sealed class CombineWindowResourceLoader(params IWindowResourceLoader[] loaders) : IWindowResourceLoader
{
    private readonly List<IWindowResourceLoader> loaders = [.. loaders];

    /// <summary>Adds a loader that is disposed and asked no more when the handle is disposed.</summary>
    public IDisposable Add(IWindowResourceLoader loader)
    {
        loaders.Add(loader);
        return Disposable.Create(() =>
        {
            loader.Dispose();
            loaders.Remove(loader);
        });
    }

    public Task<SceneObject> Load(string address) => loaders.Find(loader => loader.Exists(address)) is { } found
        ? found.Load(address)
        : throw new InvalidOperationException($"{address} is not found");

    public bool Exists(string address) => loaders.Exists(loader => loader.Exists(address));

    public void Dispose()
    {
        foreach (var loader in loaders)
            loader.Dispose();
        loaders.Clear();
    }
}
