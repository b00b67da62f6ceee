using Ludaro.Engine;

namespace VelkUi;

public static class WindowOpening
{
    /// <summary>
    /// Opens a window after another one that is just being opened: by a friend, or by the program itself. Cancelled where the scene of all
    /// windows is gone.
    /// </summary>
    public static async Task<Window<TView>> OpenWhenPossible<TView>(
        this IModel model, TView view, int layer, CancellationToken cancellationToken = default)
        where TView : IWindowView
    {
        using var busy = model.DisableInputsCount.Value == 0 ? model.DisableInputs() : null;
        while ((WindowManager.Instance ?? throw new OperationCanceledException()).WindowOpening)
            await Frame.Next(cancellationToken);
        return await WindowManager.Instance.OpenAsync(model, view, layer, cancellationToken);
    }
}
