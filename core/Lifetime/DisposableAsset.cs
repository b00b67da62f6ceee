namespace VelkCore;

/// <summary>A loaded asset and the right to keep it loaded.</summary>
public interface IDisposableAsset<out T> : IDisposable
{
    T Value { get; }
}

#pragma warning disable CS9113 // The debug name serves a reader of the code that makes the asset.
public sealed class DisposableAsset<T>(T value, string debugName, Action dispose) : IDisposableAsset<T>
#pragma warning restore CS9113
{
    private Action? release = dispose;

    /// <summary>Can still be read after the asset was let go.</summary>
    public T Value { get; } = value;

    public void Dispose()
    {
        var once = release;
        release = null;
        once?.Invoke();
    }
}
