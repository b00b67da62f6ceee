using Ludaro.Engine;
using VelkCore.Repository;

namespace VelkUi;

/// <summary>Where the window manager gets the objects of a window from.</summary>
public interface IWindowResourceLoader : IStorable<IWindowResourceLoader, VolatileStorage>, IDisposable
{
    Task<SceneObject> Load(string address);

    bool Exists(string address);
}

/// <summary>Builds windows by their layouts.</summary>
public sealed class DefaultWindowResourceLoader : IWindowResourceLoader
{
    public Task<SceneObject> Load(string address) => WindowLayouts.Load(address);

    public bool Exists(string address) => WindowLayouts.Exists(address);

    public void Dispose()
    {
    }
}
