namespace Ludaro.Engine;

/// <summary>Something that a renderer keeps a copy of on the graphics card until it is disposed.</summary>
public abstract class GraphicsResource : IDisposable
{
    /// <summary>What the renderer made of it; it takes it back when the resource is disposed.</summary>
    internal IDisposable? OnCard { get; set; }

    /// <summary>Rises when the content changes, so that the renderer sends it again.</summary>
    internal int Revision { get; private set; }

    public bool IsDisposed { get; private set; }

    public void Dispose()
    {
        IsDisposed = true;
        OnCard?.Dispose();
        OnCard = null;
        GC.SuppressFinalize(this);
    }

    protected void MarkChanged() => Revision++;
}
