/*
 * Carries out what a screen answered. Execute either changes the history, opens or joins a table
 * by itself, or hands over to the online methods; Break tells Flow to look at the top of the
 * history again, Continue to go on waiting at the same screen. Tables offline and nearby pass
 * through Enter, which shows the error or calls LeaveMenu, the common way out for a success. The
 * sorting of failures serves the texts here and also decides in the model whether a search tries
 * the next table.
 */
using Multiplay;
using Ui.Text;
using VelkMultiplay;

namespace Zabo.Scene;

// What becomes of an answer: another screen, a table, or a dialog that says why not.
public sealed partial class MainFlowTitle
{
    /// <summary>A table nearby is mostly found sooner.</summary>
    private const double SecondsToFindNearby = 4;

    /// <summary>The room's own refusals have texts of their own.</summary>
    public static MessageDialogText GetConnectErrorMessage(Result<Connection> result, MessageDialogText common, bool enterByCode) =>
        result.Exception switch
        {
            SyncCancelException { Reason: 0 } or JoinRoomException { Reason: JoinRoomExceptionReason.Full } =>
                MessageDialogText.ErrorJoinRoomFull,
            SyncCancelException { Reason: 1 } => MessageDialogText.ErrorJoinRoomDisallowGuest,
            SyncCancelException { Reason: 2 } => MessageDialogText.ErrorParentalControlCannotPlay,
            SyncCancelException { Reason: 3 } or JoinRoomException { Reason: JoinRoomExceptionReason.SameUser } =>
                MessageDialogText.ErrorJoinSameUser,
            SyncCancelException { Reason: 5 } => MessageDialogText.ErrorJoinRoomBlocking,
            JoinRoomException { Reason: JoinRoomExceptionReason.NotExists } =>
                enterByCode ? MessageDialogText.ErrorJoinRoomPrivate : MessageDialogText.ErrorJoinRoomPublic,
            JoinRoomException { Reason: JoinRoomExceptionReason.VersionMismatch } => MessageDialogText.ErrorJoinRoomVersionMismatch,
            _ => common,
        };

    /// <summary>Where nobody nearby has a table with a proper code, more than the code may be wrong.</summary>
    private static MessageDialogText GetNearbyErrorMessage(Result<Connection> result, RoomId code) =>
        result.Exception is JoinRoomException { Reason: JoinRoomExceptionReason.NotExists } && code.ValidateBasedOnRandomCreatedRoomIdFormat()
            ? MessageDialogText.ErrorJoinLocalRoom
            : GetConnectErrorMessage(result, MessageDialogText.ErrorJoinRoomPublic, enterByCode: true);

    /// <summary>Everything but a refusal by the room.</summary>
    public static bool IsNetworkError(Result<Connection> result) =>
        result.Exception is not (SyncCancelException { Reason: >= 0 and <= 6 }
            or JoinRoomException { Reason: not JoinRoomExceptionReason.Unknown });

    /// <summary>
    /// Runs with inputs disabled by Answer, so a dialog opened on the way has to lift that itself
    /// while it waits. A new kind of operation needs a case here, or the default throws.
    /// </summary>
    private async Task<FlowResult<Connection>> Execute(IOutGameMenuOperation operation, CancellationToken token)
    {
        switch (operation)
        {
            // Break, since the top of the history is another screen now, which Flow has to open or
            // show.
            case PopOperation:
                await Back(token);
                return FlowResult<Connection>.Break;
            case ChangeOperation change:
                await Next(change.State, token);
                return FlowResult<Connection>.Break;
            case CreateOfflineRoomOperation create:
                var table = await model.CreateOfflineRoom(background.SelectingGameRaw.Value.Title, create.Guests);
                return await Enter(table, MessageDialogText.ErrorCreateOfflineRoom, token);
            case CreateOnlineRoomOperation create:
                // Saved before the attempt, so it is remembered even if no table comes of it.
                Remember(create.CallbackScreen);
                return await CreateOnlineRoom(create, null, null, token);
            case JoinOnlineRoomOperation join:
                Remember(join.CallbackScreen);
                return await JoinOnlineRoom(join, token);
            case JoinOrCreateOnlineRoomOperation again:
                Remember(again.CallbackScreen);
                return await JoinOrCreateOnlineRoom(again, token);
            case MatchingPublicRoomOperation matching:
                // The search calls the creating and joining methods directly, not through Execute,
                // so the screen is remembered here for whichever of them it ends in.
                Remember(CallbackScreen.OnlineWithAnyone);
                return await FindPublicRoom(matching.GameTitles, token);
            case CreateBleLocalRoomOperation:
                var opened = await model.CreateBleLocalRoom(background.SelectingGameRaw.Value.Title);
                return await Enter(opened, TextOf(opened, MessageDialogText.ErrorCreateLocalRoom), token);
            case JoinBleLocalRoomOperation join:
                SoundHolder.Play(Se.Submit);
                return await JoinNearby(join.RoomId, token);
            default:
                throw new InvalidOperationException($"Unknown Operation {operation}");
        }

        static void Remember(CallbackScreen screen) => Static.Repository.Save(new CallbackScreenTemporary(screen));
    }

    /// <summary>
    /// A failure that brings its own text takes precedence over the common one.
    /// </summary>
    private static MessageDialogText TextOf(Result<Connection> result, MessageDialogText common) =>
        result.Exception is ZaboMessageException known ? known.ToDialogText() : common;

    private async Task<FlowResult<Connection>> JoinNearby(RoomId code, CancellationToken token)
    {
        // Cancelled by the caller's token or by the player in OfferToGiveUp; both reach the model
        // through the one search token.
        using var search = CancellationTokenSource.CreateLinkedTokenSource(token);
        var joining = model.JoinBleLocalRoom(code, search.Token);
        // WhenAny doesn't throw when one of the tasks fails; the failure comes out at the await of
        // joining below.
        await Task.WhenAny(joining, Frame.Delay(SecondsToFindNearby, token));
        if (!joining.IsCompleted)
            await OfferToGiveUp(joining, search);
        // Awaited even after giving up, since the table may have let the player in at that very
        // moment.
        var room = await joining;
        // A success counts more than giving up: cancelled but joined still enters the table.
        // Cancelled and failed goes back without a message, as the player knows why. A failure
        // without cancelling gets its dialog.
        return search.IsCancellationRequested && !room.IsSuccess
            ? FlowResult<Connection>.Continue
            : await Enter(room, TextOf(room, GetNearbyErrorMessage(room, code)), token);
    }

    /// <summary>Until the search has ended by itself, or the player has ended it.</summary>
    private async Task OfferToGiveUp(Task joining, CancellationTokenSource search)
    {
        // The model counts as processing for the whole attempt to join, and Answer has disabled
        // the inputs. Both are lifted while the dialog is open, or it couldn't be answered.
        using var operable = model.ReduceProcessing();
        var dialog = await MessageDialogWindow.Open(model, DialogType.CloseOnly, MessageDialogText.MessageStillSearching);
        using (model.ReduceDisableInputs())
            await Task.WhenAny(joining, dialog.View.Result);
        // If both have ended, the finished search wins and nothing is cancelled. The dialog has
        // only a button to close, so an answer to it, whatever it is, means giving up.
        if (joining.IsCompleted)
            dialog.CloseImmediate();
        else
            search.Cancel();
    }

    /// <summary>Leaves the menu under cover, or says why there is no table.</summary>
    private async Task<FlowResult<Connection>> Enter(Result<Connection> room, MessageDialogText error, CancellationToken token)
    {
        if (room.IsSuccess)
            return await LeaveMenu(room.Value, token);
        // The screen hasn't been hidden at this point, so Continue is enough to let the player
        // choose again.
        await MessageDialogWindow.Open(model, DialogType.CloseOnly, error, room);
        return FlowResult<Connection>.Continue;
    }

    private async Task<FlowResult<Connection>> LeaveMenu(Connection room, CancellationToken token)
    {
        // The cover closes first; then the buttons can go without animation. The window stays in
        // the history and is closed when this object is disposed of.
        await TransitionClose(token);
        await View.Hide(skip: true, token);
        return FlowResult<Connection>.Result(room);
    }
}
