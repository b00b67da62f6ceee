/*
 * Holds an open window's objects and ends its life in a fixed order. Close disposes
 * DisposableAggregator first, which takes the window off the manager's list and disposes its
 * receiver. It then plays the view's own animation, if any, and calls CloseImmediate, which
 * destroys the objects and releases those waiting in OnCloseAsync.
 */
using Ludaro.Engine;
using R3;
using VelkCore;

namespace VelkUi;

public sealed class Window<TView> : IWindow
    where TView : IWindowView
{
    private readonly TaskCompletionSource closed = new();

    internal Window(TView view, SceneObject root, SceneObject? barrier, int layer)
    {
        (View, Root, Barrier, Layer) = (view, root, barrier, layer);
        root.Destroyed += DisposableAggregator.Dispose;
    }

    public TView View { get; }

    public SceneObject Root { get; }

    public SceneObject? Barrier { get; }

    public int Layer { get; }

    /// <summary>Ends when the window begins to close.</summary>
    public CompositeDisposable DisposableAggregator { get; } = new();

    public async Task Close(IModel model)
    {
        DisposableAggregator.Dispose();
        // Adds a hold only when there is none, so a count of 1 stays 1 instead of becoming 2.
        using var busy = model.DisableInputsCount.Value == 0 ? model.DisableInputs() : null;
        try
        {
            if (View is IWindowCustomAnimation animation)
                await animation.CloseAnimation(Root);
        }
        finally
        {
            CloseImmediate();
        }
    }

    public void CloseImmediate()
    {
        Core.Destroy(Root);
        Barrier?.Destroy();
        closed.TrySetResult();
    }

    public Task OnCloseAsync(CancellationToken cancellationToken = default) => closed.Task.WaitAsync(cancellationToken);
}
