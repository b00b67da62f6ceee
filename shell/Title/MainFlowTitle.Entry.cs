/*
 * Decides on which menu screen the player arrives and what is offered there: an invitation, a
 * reconnection, a review request or a message. Two things are shared between the steps. An
 * operation to carry out is put into waitingOperation by TakeInvitation or Reveal, and
 * TakeWaitingOperation hands it out once. A message is kept in the repository as AutoOpenDialog;
 * while one is there, the position isn't restored and no review is asked for. Most of the saved
 * notes read here are removed again, so that they take effect only once.
 */
using PlatformEvent;
using Ui.Text;

namespace Zabo.Scene;

// Where the menu opens, and what waits there for the player.
public sealed partial class MainFlowTitle
{
    private static readonly TimeSpan ReconnectTime = TimeSpan.FromHours(1);

    /// <summary>
    /// Static, so it outlasts this object and holds for the whole run.
    /// </summary>
    private static bool reviewed;

    private IOutGameMenuOperation? waitingOperation;

    private IOutGameMenuOperation? TakeWaitingOperation()
    {
        var operation = waitingOperation;
        waitingOperation = null;
        return operation;
    }

    /// <summary>Where the last table was found; with a dialog to show, at the beginning.</summary>
    private void RestorePosition()
    {
        var last = Static.Repository.LoadOrDefault(Tag<LastJoinedLobbyTemporary>.Type);
        // Removed before the checks, so a position that a dialog suppresses now doesn't come back
        // at a later start of the menu.
        Static.Repository.Remove(Tag<LastJoinedLobbyTemporary>.Type);
        if (last == null || Static.Repository.Exists(Tag<AutoOpenDialog>.Type))
            return;
        // Listed from the outer screen to the inner one. An empty way leaves only the mode
        // selection.
        IOutGameMenuState[] way = (last.PlayMode, last.PlayerNum) switch
        {
            (PlayMode.Offline, 1) => [new ModeSelectOfflineState(false)],
            (PlayMode.Offline, var players) => [new ModeSelectOfflineState(true), new PlayerSelectState(PlayMode.Offline, players)],
            (PlayMode.Online, _) => Static.Repository.LoadOrDefault(Tag<CallbackScreenTemporary>.Type)?.CallbackScreen switch
            {
                null or CallbackScreen.Title => [],
                CallbackScreen.OnlineWithAnyone => [new ModeSelectOnlineState(true), new PublicMatchingState()],
                CallbackScreen.OnlineWithFriend => [new ModeSelectOnlineState(false), new EnterCodeState(PlayMode.Online)],
                var other => throw new InvalidOperationException($"Unknown CallbackScreen {other}"),
            },
            _ => [],
        };
        // The history begins with the innermost screen. Offline with three players it becomes
        // PlayerSelectState, ModeSelectOfflineState, ModeSelectState.
        history.Clear();
        history.AddRange(way.Reverse().Append(new ModeSelectState(last.PlayMode)).Select(state => new OutGameMenuHistory(state)));
    }

    private void TakeInvitation(CancellationTokenSource gameFlowCancellationTokenSource)
    {
        if (InviteSubscriber.AcceptedTryPop(out var invitation))
        {
            var version = ZaboCore.Version.MatchingVersion();
            // Only equal matching versions can join. Otherwise the reason is saved as a dialog,
            // which is opened later, and no operation waits.
            if (invitation!.MatchingVersion == version)
            {
                waitingOperation = new JoinOnlineRoomOperation(invitation.RoomId, true, invitation.Region, CallbackScreen.Title);
            }
            else
            {
                var reason = new InvalidOperationException($"Invite Version Mismatch {invitation.MatchingVersion} != {version}");
                Static.Repository.Save(new AutoOpenDialog(MessageDialogText.ErrorJoinRoomVersionMismatch, reason.ToResult()));
            }
        }
        InviteUtil.SubscribeInviteWithoutDialog(gameFlowCancellationTokenSource).AddTo(this);
    }

    /// <summary>The longer somebody has played, the likelier; once in a run of the program.</summary>
    private void AskForReview()
    {
        // Leaves before the count is touched, so what has been played still counts the next time.
        if (reviewed || waitingOperation != null || Static.Repository.Exists(Tag<AutoOpenDialog>.Type))
            return;
        var played = Static.Repository.LoadOrDefault(Tag<PlayCountForReview>.Type, () => PlayCountForReview.Default).Count;
        // Removed whatever the draw brings, so after a failed one the counting starts anew.
        Static.Repository.Remove(Tag<PlayCountForReview>.Type);
        // Next gives 0 to 99, so a count of 30 asks in 30 of 100 cases, 0 never and 100 or more
        // always.
        if (Core.Host.Random.Next(100) >= played)
            return;
        reviewed = true;
        Review.Execute();
    }

    /// <summary>Uncovers the screen, with the dialog that waits for the player already open.</summary>
    private async Task Reveal(CancellationToken token)
    {
        await model.DisconnectAll();
        var damage = Static.Repository.LoadOrDefault(Tag<SaveDataValidationError>.Type)?.Type;
        // Damaged save data goes first: the waiting dialog isn't even taken then, and no
        // reconnection is offered.
        var (dialog, canReconnect) = damage is { } error ? (await OpenDamage(error), false) : await OpenWaitingDialog();
        // Lets a running transition finish before its IsOpen is read and it is opened.
        await Frame.Until(() => !mainFlowOperator.Transition.IsAnimating, token);
        mainFlowOperator.IsLoading = false;
        if (!mainFlowOperator.Transition.IsOpen)
            await mainFlowOperator.Transition.Open(model);
        if (dialog != null)
        {
            await dialog.OnCloseAsync(token);
            // With damaged data the flow ends here, once the player has closed the dialog.
            if (damage != null)
                throw new ZaboForceFinishException($"SaveDataValidationError {damage}");
            if (canReconnect && await dialog.View.Result == DialogResult.Ok)
                waitingOperation = Reconnect(Static.Repository.Load(Tag<LastJoinedLobbyV3>.Type));
        }
        // Comes after Reconnect has read it. The offer is thus made once, whether it was accepted
        // or not.
        Static.Repository.Remove(Tag<LastJoinedLobbyV3>.Type);
    }

    private Task<Window<MessageDialogWindow>> OpenDamage(SaveDataValidationError.ErrorType damage) =>
        damage == SaveDataValidationError.ErrorType.NewVersionOfSavedData
            ? MessageDialogWindow.Open(
                model, DialogType.QuitOnly, MessageDialogText.ErrorSaveDataValidationUnknownVersion,
                [Static.Repository.Load(Tag<VersionMemo>.Type).Last, ZaboCore.Version.ApplicationVersion()])
            : MessageDialogWindow.Open(model, DialogType.QuitOnly, MessageDialogText.ErrorSaveDataValidationLoadError);

    private async Task<(Window<MessageDialogWindow>? Dialog, bool CanReconnect)> OpenWaitingDialog()
    {
        if (model.PopAutoOpenDialog() is not { } waiting)
            return (null, false);
        // Needs a lost connection and a lobby less than an hour old, in UTC: after 40 minutes the
        // player is asked, after 70 only the message appears.
        var canReconnect = waiting.Text == MessageDialogText.ErrorDisconnected
            && Static.Repository.LoadOrDefault(Tag<LastJoinedLobbyV3>.Type) is { } last && last.DateTime > DateTime.UtcNow - ReconnectTime;
        var (type, text) = canReconnect
            ? (DialogType.YesNoWithoutBackButton, MessageDialogText.ErrorDisconnectedReconnect)
            : (DialogType.CloseOnly, waiting.Text);
        return (await MessageDialogWindow.Open(model, type, text, waiting.DevelopmentResult ?? VelkCore.Result.Success()), canReconnect);
    }

    /// <summary>To the same table, or to a new one with its code.</summary>
    private static JoinOrCreateOnlineRoomOperation Reconnect(LastJoinedLobbyV3 last)
    {
        // Joining, creating and the operation around them get the same screen to return to;
        // without a saved one it is the title.
        var screen = Static.Repository.LoadOrDefault(Tag<CallbackScreenTemporary>.Type)?.CallbackScreen ?? CallbackScreen.Title;
        return new JoinOrCreateOnlineRoomOperation(
            new JoinOnlineRoomOperation(last.RoomId, true, last.Region, screen),
            new CreateOnlineRoomOperation(last.Title, new TableConfig(last.RoomType, last.EnableTextChat, last.MaxPlayers), screen),
            screen);
    }
}
