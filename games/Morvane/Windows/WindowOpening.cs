namespace GameScene.Morvane.Window;

internal static class WindowOpening
{
    /// <summary>A player may just be opening the menu, and only one window opens at a time.</summary>
    public static async Task<Window<TView>> OpenWhenPossible<TView>(
        this IModel model, TView view, int layer, CancellationToken cancellationToken)
        where TView : IWindowView
    {
        await Frame.Until(() => !WindowManager.Instance.WindowOpening, cancellationToken);
        return await WindowManager.Instance.OpenAsync(model, view, layer, cancellationToken);
    }
}
