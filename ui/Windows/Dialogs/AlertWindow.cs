/*
 * Shows a short message without making the caller wait. Both Open methods end in Show, which runs
 * detached through the whole life of the alert: wait, replace, fade in, pause, fade out, close.
 * The static field previous links one run to the next, so that at most the latest alert stays.
 */
namespace Ui.Window;

/// <summary>A line that comes, can be read, and goes by itself. A newer one takes the place of the one before.</summary>
public sealed class AlertWindow(string text) : DisposableDisposer, IWindowView<AlertUiElements, AlertText>, INoBarrier
{
    private const float FadeSeconds = 0.25f;
    private const float ShownSeconds = 2;

    private static Window<AlertWindow>? previous;

    public static void Open(IModel model, AlertText text, float seconds = ShownSeconds) => Open(model, Texts.Of<AlertText>().Get(text), seconds);

    public static void Open(IModel model, string text, float seconds = ShownSeconds) => Show(model, text, seconds).Detach();

    public Task<IEventReceiver?> LoadAsync(IWindow window, AlertUiElements ui, ICategoryTranslator<AlertText> translator)
    {
        (ui.Text.Text, ui.Text.VerticalAlignment) = (text, VerticalAlignment.Middle);
        return Task.FromResult<IEventReceiver?>(null);
    }

    private static async Task Show(IModel model, string text, float seconds)
    {
        // Something else may just be opening, even another alert.
        var manager = WindowManager.Instance;
        while (manager.WindowOpening)
            await Frame.Next(manager.Object.Lifetime);
        // The pattern also passes over null and an alert that has already gone by itself.
        if (previous is { Root.IsDestroyed: false })
            previous.CloseImmediate();
        var window = previous = await model.OpenWhenPossible(new AlertWindow(text), WindowLayer.Dialog);
        // Every wait below hangs on this window's lifetime, so a newer alert that closes it also
        // stops this run.
        var (group, token) = (window.Root.Get<UiGroup>()!, window.Root.Lifetime);
        group.Alpha = 0;
        await group.FadeTo(1, FadeSeconds, Ease.OutQuart, token);
        await Frame.Delay(seconds, token);
        await group.FadeTo(0, FadeSeconds, Ease.OutQuart, token);
        await window.Close(model);
    }
}
