/*
 * Plays the notices for a game's unlocks strictly in order, each awaited before the next begins.
 * Show starts the run without waiting for it, under a token tied to the lifetimes of both windows,
 * while UnlockIconAnimation can be awaited with a token of the caller's own.
 */
namespace Ui.Window;

/// <summary>Tells of everything that a game has won, one after the other.</summary>
public static class UnlockAnimation
{
    /// <summary>Ends early when one of the windows goes.</summary>
    public static void Show(Window<UnlockIconWindow> icons, Window<UnlockMedalWindow> medals, UnlockNotify notify) =>
        ShowUntilClosed(icons, medals, notify.Items).Detach();

    public static async Task UnlockIconAnimation(
        UnlockIconWindow icons, UnlockMedalWindow medals, IUnlockNotifyItem[] items, CancellationToken cancellationToken)
    {
        using var ended = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken);
        await Frame.Delay(1, ended.Token);
        icons.Setup(ended.Token);
        medals.Setup(ended.Token);
        foreach (var item in items)
        {
            // The item's type picks the window; an item of neither type is passed over without a
            // pause.
            if (item is UnlockIconNotifyItem icon)
                await icons.Show(icon, ended.Token);
            else if (item is UnlockGameAchievementNotifyItem medal)
                await medals.Show(medal, ended.Token);
        }
        // Stops the lights that Setup started in both windows, which would otherwise keep turning
        // after the last notice.
        ended.Cancel();
    }

    private static async Task ShowUntilClosed(
        Window<UnlockIconWindow> icons, Window<UnlockMedalWindow> medals, IUnlockNotifyItem[] items)
    {
        using var closed = CancellationTokenSource.CreateLinkedTokenSource(icons.Root.Lifetime, medals.Root.Lifetime);
        await UnlockIconAnimation(icons.View, medals.View, items, closed.Token);
    }
}
