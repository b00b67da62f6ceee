/*
 * Shows a pulsing balloon to the host of a public room who plays alone with computers, as long as
 * more than one member is online. Follow decides once, when it is called, whether the balloon can
 * appear at all; after that only the number of online members switches between Pulse and
 * shrinking.
 */
namespace Ui.Window;

/// <summary>
/// Tells the host of a public room who plays alone with computers that somebody has come: the game can be ended for a new one.
/// </summary>
internal static class InterruptionBalloon
{
    private const float Margins = 30;

    public static void Follow(AttentionUiElements ui, ILobbyModel model, ICategoryTranslator<UiText> texts, IDisposer disposer)
    {
        Write(ui, texts.Get(UiText.BalloonHelpPublicInterruption));
        ui.Root.Active = model.IsHost.CurrentValue && model.RoomType.CurrentValue == RoomType.WithAnyone && IsAlone(model);
        if (!ui.Root.Active)
            return;
        // Scale zero keeps the balloon unseen until the first pulse, though its root is active.
        ui.Root.Transform.LocalScale = default;
        model.OnlineMembers
            .Select(members => members.Length > 1)
            .DistinctUntilChanged()
            .SubscribeToTask(ui.Root.Lifetime, (hasCompany, token) => hasCompany
                ? Pulse(ui.Root.Transform, token)
                : ui.Root.Transform.ScaleTo(0, 0.4f, Ease.InBack, token))
            .AddTo(disposer);
    }

    /// <summary>One person plays, all others are computers.</summary>
    public static bool IsAlone(ILobbyModel model) => model.InGamePlayers?.Count(player => player is IUserOrGuestPlayer) == 1;

    /// <summary>The balloon becomes as high as its text, downwards.</summary>
    private static void Write(AttentionUiElements ui, string words)
    {
        var (text, rect) = (ui.Text, ui.Base.LayoutRect);
        (text.RichBestFit, text.Wrapping) = (false, true);
        (text.VerticalAlignment, text.HorizontalAlignment) = (VerticalAlignment.Top, HorizontalAlignment.Center);
        // The anchors come together in one point first, so that Size is the true height; the pivot
        // at the upper edge then keeps that edge in place while the height changes.
        rect.SetAnchorWithKeepingPosition(0.5f, 0.5f, 0.5f, 0.5f);
        rect.SetPivotWithKeepingPosition(0.5f, 1);
        text.Text = words;
        rect.Size = rect.Size with { Y = text.PreferredHeight + Margins };
    }

    /// <summary>
    /// Runs until the token is cancelled. One round takes 0.55 s to grow, four dips of 1.6 s and
    /// 0.4 s to shrink, so the balloon is seen for 7.35 s and then away for 5 s.
    /// </summary>
    private static async Task Pulse(Transform balloon, CancellationToken token)
    {
        await Frame.Delay(1.5, token);
        while (true)
        {
            await balloon.ScaleTo(1, 0.55f, Ease.OutBack, token);
            for (var i = 0; i < 4; i++)
            {
                await balloon.ScaleTo(0.9f, 0.8f, Ease.OutSine, token);
                await balloon.ScaleTo(1, 0.8f, Ease.OutSine, token);
            }
            await balloon.ScaleTo(0, 0.4f, Ease.InBack, token);
            await Frame.Delay(5, token);
        }
    }
}
