using R3;

namespace VelkCore;

/// <summary>Something with a collection of what ends together with it.</summary>
public interface IDisposer
{
    CompositeDisposable Disposer { get; }
}

/// <summary>The usual base of objects that subscribe to streams or start tasks.</summary>
public class DisposableDisposer : IDisposer, IDisposable
{
    public CompositeDisposable Disposer { get; } = new();

    public bool IsDisposed => Disposer.IsDisposed;

    public virtual void Dispose()
    {
        Disposer.Dispose();
        GC.SuppressFinalize(this);
    }
}
