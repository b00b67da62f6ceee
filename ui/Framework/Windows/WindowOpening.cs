using Ludaro.Engine;

namespace VelkUi;

public static class WindowOpening
{
    /// <summary>Opens a window that nobody asked for by a click: a player may just be opening another, and only one opens at a time.</summary>
    public static async Task<Window<TView>> OpenWhenPossible<TView>(
        this IModel model, TView view, int layer, CancellationToken cancellationToken)
        where TView : IWindowView
    {
        while (WindowManager.Instance.WindowOpening)
            await Frame.Next(cancellationToken);
        return await WindowManager.Instance.OpenAsync(model, view, layer, cancellationToken);
    }
}
