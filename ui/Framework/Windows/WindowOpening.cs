using Ludaro.Engine;

namespace VelkUi;

public static class WindowOpening
{
    /// <summary>
    /// Opens a window after another one that is just being opened: by a friend, or by the program itself. It is cancelled where the scene of all
    /// windows is gone, and doesn't open in the next one.
    /// </summary>
    public static async Task<Window<TView>> OpenWhenPossible<TView>(
        this IModel model, TView view, int layer, CancellationToken cancellationToken = default)
        where TView : IWindowView
    {
        using var busy = model.DisableInputsCount.Value == 0 ? model.DisableInputs() : null;
        var manager = WindowManager.Instance ?? throw new OperationCanceledException();
        using var ended = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken, manager.Object.Lifetime);
        while (manager.WindowOpening)
            await Frame.Next(ended.Token);
        return await manager.OpenAsync(model, view, layer, cancellationToken);
    }
}
