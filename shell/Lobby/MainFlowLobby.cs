/*
 * Runs the lobby as one sequence in Flow: open the window, show news, tie the shelf to the rule,
 * uncover the screen, wait for a game, then cover the screen and clear the windows. The
 * transition's state lives in the operator's IsLoading, which is true while the screen is covered
 * and outlasts this object. Windows and subscriptions are added to this object, so disposing it
 * closes and ends them. A game that is already there on entry takes a shorter path, without
 * uncovering the screen.
 */
using Ui.Text;
using UiModel;

namespace Zabo.Scene;

/// <summary>One visit to the lobby: from entering the room, or coming back from a game, to the start of the next game.</summary>
public sealed class MainFlowLobby(MainFlowOperator mainFlowOperator, LobbyModel model, OutGameBackground background) : DisposableDisposer
{
    /// <summary>Those that stay from the lobby into the game and back.</summary>
    private static readonly int[] LastingLayers =
        [.. OutGameBackground.UseWindowLayers, WindowLayer.Chat, WindowLayer.Cursor, WindowLayer.Controllers];

    private GameSelectWindow Shelf => background.GameSelect.View;

    /// <summary>Closes what belongs to the lobby or to a game.</summary>
    public static async Task CloseUnrelatedWindowImmediate(CancellationToken cancellationToken)
    {
        // Waits for a window that is still opening, since it might not be in the list yet and
        // would then stay open.
        await Frame.Until(() => !WindowManager.Instance.WindowOpening, cancellationToken);
        foreach (var (layer, window, _) in WindowManager.Instance.Windows.CurrentValue)
        {
            if (!LastingLayers.Contains(layer))
                window.CloseImmediate();
        }
    }

    public async Task Flow(
        SoundSource menuMusic, CancellationTokenSource gameFlowCancellationTokenSource, CancellationToken cancellationToken)
    {
        cancellationToken.ThrowIfCancellationRequested();
        await Open(
            new LobbyWindow(
                model, background.SelectingGame, background.SelectingInfo, background.ExpansionOperator, mainFlowOperator.Transition,
                cancellationToken),
            WindowLayer.Options, cancellationToken);
        await ShowNews(cancellationToken);
        model.WindowOpen.Subscribe(isChatting => Shelf.EnableByChat.Value = !isChatting).AddTo(this);
        InviteUtil.SubscribeInvite(model, gameFlowCancellationTokenSource).AddTo(this);
        // Taken once, before the waiting below, since it tells a game found on entry from one that
        // starts during this visit. With a game found and IsLoading true, the screen stays
        // covered, the wait for a game ends at once, and HandOver and the closing of the
        // transition are both skipped.
        var hasStarted = model.Game.CurrentValue != null;
        CoupleShelf();
        // The two values only serve as triggers; Find reads what it needs from the model, so a
        // change of players or controllers works the shelf's fading out anew.
        model.LobbyPlayerList.CombineLatest(InputManager.Controllers, (_, _) => GamesForUs.Find(model)).Subscribe(background.Fade).AddTo(this);
        Disposable.Create(() => background.Fade(new GamesForUs([]))).AddTo(this);

        if (mainFlowOperator.IsLoading && !hasStarted)
        {
            mainFlowOperator.IsLoading = false;
            await mainFlowOperator.Transition.Open(model);
            // Only guests get this alert; the host gets none.
            if (model.GameCancellationToken.IsCancellationRequested && !model.IsHost.CurrentValue)
                AlertWindow.Open(model, AlertText.GameEnded);
            await SayWhatWasLost();
        }
        // Must come after SayWhatWasLost, which reads this note. It is also removed when that step
        // was skipped, so an old note can't turn up on a later visit.
        Static.Repository.Remove(Tag<LostGame>.Type);
        await model.Game.FirstAsync(game => game != null, cancellationToken);
        if (hasStarted)
            menuMusic.FadeOutForMenu(0.5f, cancellationToken).Detach();
        else
            await HandOver(menuMusic, cancellationToken);
        // The flag is set only after the screen is covered, and the next visit relies on it to
        // uncover the screen. The windows are closed after that, so the player doesn't see them
        // vanish.
        if (!mainFlowOperator.IsLoading)
        {
            await mainFlowOperator.Transition.Close(model);
            mainFlowOperator.IsLoading = true;
        }
        await CloseUnrelatedWindowImmediate(cancellationToken);
    }

    private async Task<Window<TView>> Open<TView>(TView view, int layer, CancellationToken token)
        where TView : IWindowView
    {
        var window = await model.OpenWhenPossible(view, layer, token);
        // Ties the window to this visit: disposing the flow closes it without animation.
        Disposable.Create(window.CloseImmediate).AddTo(this);
        return window;
    }

    /// <summary>Who comes back to a game, and finds the table without it, learns that it is gone.</summary>
    private async Task SayWhatWasLost()
    {
        // The note counts only for the room it was written in; in another room nothing is said.
        if (Static.Repository.LoadOrDefault(Tag<LostGame>.Type)?.RoomId == model.RoomId)
            await MessageDialogWindow.Open(model, DialogType.CloseOnly, MessageDialogText.MessageGameGone);
    }

    /// <summary>What the last game has won, once.</summary>
    private async Task ShowNews(CancellationToken token)
    {
        var icons = await Open(new UnlockIconWindow(), WindowLayer.Notice, token);
        var medals = await Open(new UnlockMedalWindow(), WindowLayer.Notice, token);
        if (!Static.Repository.TryLoad(Tag<UnlockNotify>.Type, out var news))
            return;
        // Removed before the animation starts, so breaking it off doesn't bring the same news
        // again.
        Static.Repository.Remove(Tag<UnlockNotify>.Type);
        UnlockAnimation.Show(icons, medals, news);
    }

    /// <summary>The host's choice of a box makes the rule, and the rule moves everybody's shelf.</summary>
    private void CoupleShelf()
    {
        // Only the title is taken from the shelf's choice, so turning the box to another side
        // leaves the rule alone.
        model.IsHost.CombineLatest(background.SelectingGameRaw, model.RoomType, (isHost, game, room) => (isHost, game.Title, room))
            .Subscribe(now =>
            {
                var canChange = RoomRule.Get(now.room).HostGameChangeable;
                Shelf.EnableSelect.Value = !canChange ? ScrollbarState.Hide
                    : now.isHost ? ScrollbarState.Selectable
                    : ScrollbarState.Unselectable;
                var rule = model.GameRule.CurrentValue;
                // The comparison stops a circle: a new title changes the rule, the rule sets the
                // shelf below, and the shelf then reports a title that already matches. Guests
                // never write the rule; they only follow it.
                if (now.isHost && rule.Title != now.Title)
                    model.UpdateGameRule(rule with { Title = now.Title });
            })
            .AddTo(this);
        model.GameRule.Subscribe(rule => background.SelectingGameRaw.Value = (rule.Title, GameTitleInfo.Front)).AddTo(this);
    }

    private async Task HandOver(SoundSource menuMusic, CancellationToken token)
    {
        // Inputs stay disabled until this method ends, also when the token cancels it. The fade is
        // not awaited, so the start sound can play over the fading music.
        using var busy = model.DisableInputs();
        menuMusic.FadeOutForMenu(1, token).Detach();
        await Frame.Delay(0.5, token);
        SoundHolder.Play(Se.CommonGameStart);
        await Frame.Delay(1, token);
    }
}
