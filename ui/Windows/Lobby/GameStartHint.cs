/*
 * Shows a pulsing balloon beside the start button while the host can start. Follow prepares the
 * balloon once, then recomputes the hint whenever the seats, the rule, the host or canStart
 * change. Choose picks the text or null, and a changed choice either starts Show with the new text
 * or shrinks the balloon.
 */
using Master;

namespace Ui.Window;

/// <summary>Invites the host of a public room to start: with the people who are there, or with computers.</summary>
internal static class GameStartHint
{
    private const float Margins = 22;

    public static void Follow(
        LobbyUiElements ui, ILobbyModel model, Observable<bool> canStart, ICategoryTranslator<UiText> texts, IDisposer disposer)
    {
        var balloon = ui.GameStartAttention;
        SetUp(balloon, ui.Start.Root.Transform.Position.Y);
        // The new list serves only as a signal, since Choose asks the model itself.
        // DistinctUntilChanged keeps the pulse from starting over when somebody joins but the hint
        // remains the same.
        model.LobbyPlayerList
            .CombineLatest(model.GameRule, model.IsHost, canStart, (_, rule, isHost, canStart) => isHost && canStart ? Choose(model, rule) : null)
            .DistinctUntilChanged()
            .SubscribeToTask(balloon.Root.Lifetime, (hint, token) => hint == null
                ? balloon.Root.Transform.ScaleTo(0, 0.4f, Ease.InBack, token)
                : Show(balloon, texts.Get(hint.Value), token))
            .AddTo(disposer);
    }

    /// <summary>
    /// With a minimum of 3, three people get the plain invitation, one person gets the one about
    /// computers if the game has them, and two get none. Computers never count as people here.
    /// </summary>
    private static UiText? Choose(ILobbyModel model, GameRule rule)
    {
        var game = MainMaster.Find(rule.Title);
        var people = model.GetPlayPlayers(game).Count(player => player is IUserOrGuestPlayer);
        if (people >= game.MinPlayer)
            return UiText.BalloonHelpPublic;
        return game.HasComputers && people == 1 ? UiText.BalloonHelpPublicNpc : null;
    }

    /// <summary>Stands beside the button, also in a window that takes another shape, and grows upwards with its text.</summary>
    private static void SetUp(GameStartAttentionUiElements balloon, float height)
    {
        var (text, place) = (balloon.Text, balloon.Root.Transform);
        (text.RichBestFit, text.Wrapping) = (false, true);
        (text.VerticalAlignment, text.HorizontalAlignment) = (VerticalAlignment.Bottom, HorizontalAlignment.Center);
        // The root hangs on the corner at (1, 1) and so follows it when the window changes shape.
        // The base has its pivot at the lower edge, which stays in place when Show sets the
        // height.
        balloon.Root.Rect.SetAnchorWithKeepingPosition(1, 1, 1, 1);
        balloon.Base.LayoutRect.SetAnchorWithKeepingPosition(0.5f, 0.5f, 0.5f, 0.5f);
        balloon.Base.LayoutRect.SetPivotWithKeepingPosition(0.5f, 0);
        place.Position = place.Position with { Y = height };
        place.LocalScale = default;
    }

    /// <summary>
    /// The height is measured after the text is set, as it depends on it. Each round shows the
    /// balloon for 7.35 s and hides it for 3 s, until the token is cancelled.
    /// </summary>
    private static async Task Show(GameStartAttentionUiElements balloon, string words, CancellationToken token)
    {
        var (place, rect) = (balloon.Root.Transform, balloon.Base.LayoutRect);
        balloon.Text.Text = words;
        rect.Size = rect.Size with { Y = balloon.Text.PreferredHeight + Margins };
        await Frame.Delay(1.5, token);
        while (true)
        {
            await place.ScaleTo(1, 0.55f, Ease.OutBack, token);
            for (var i = 0; i < 4; i++)
            {
                await place.ScaleTo(0.9f, 0.8f, Ease.OutSine, token);
                await place.ScaleTo(1, 0.8f, Ease.OutSine, token);
            }
            await place.ScaleTo(0, 0.4f, Ease.InBack, token);
            await Frame.Delay(3, token);
        }
    }
}
