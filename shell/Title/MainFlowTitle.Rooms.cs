using Multiplay;
using Ui.Text;
using VelkMultiplay;

namespace Zabo.Scene;

// What becomes of an answer: another screen, a table, or a dialog that says why not.
public sealed partial class MainFlowTitle
{
    /// <summary>The room's own refusals have texts of their own.</summary>
    public static MessageDialogText GetConnectErrorMessage(Result<Connection> result, MessageDialogText common, bool enterByCode) =>
        result.Exception switch
        {
            SyncCancelException { Reason: 0 } or JoinRoomException { Reason: JoinRoomExceptionReason.Full } =>
                MessageDialogText.ErrorJoinRoomFull,
            SyncCancelException { Reason: 1 } => MessageDialogText.ErrorJoinRoomDisallowGuest,
            SyncCancelException { Reason: 2 } => MessageDialogText.ErrorParentalControlCannotPlay,
            SyncCancelException { Reason: 3 } => MessageDialogText.ErrorJoinSameUser,
            SyncCancelException { Reason: 5 } => MessageDialogText.ErrorJoinRoomBlocking,
            JoinRoomException { Reason: JoinRoomExceptionReason.NotExists } =>
                enterByCode ? MessageDialogText.ErrorJoinRoomPrivate : MessageDialogText.ErrorJoinRoomPublic,
            JoinRoomException { Reason: JoinRoomExceptionReason.VersionMismatch } => MessageDialogText.ErrorJoinRoomVersionMismatch,
            _ => common,
        };

    /// <summary>Nobody nearby has this table; more than the code may be wrong.</summary>
    private static MessageDialogText GetNearbyErrorMessage(Result<Connection> result) =>
        result.Exception is JoinRoomException { Reason: JoinRoomExceptionReason.NotExists }
            ? MessageDialogText.ErrorJoinLocalRoom
            : GetConnectErrorMessage(result, MessageDialogText.ErrorJoinRoomPublic, enterByCode: true);

    /// <summary>Everything but a refusal by the room.</summary>
    public static bool IsNetworkError(Result<Connection> result) =>
        result.Exception is not (SyncCancelException { Reason: >= 0 and <= 6 }
            or JoinRoomException { Reason: not JoinRoomExceptionReason.Unknown });

    private async Task<FlowResult<Connection>> Execute(IOutGameMenuOperation operation, CancellationToken token)
    {
        switch (operation)
        {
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
                Remember(create.CallbackScreen);
                return await CreateOnlineRoom(create, null, null, token);
            case JoinOnlineRoomOperation join:
                Remember(join.CallbackScreen);
                return await JoinOnlineRoom(join, token);
            case JoinOrCreateOnlineRoomOperation again:
                Remember(again.CallbackScreen);
                return await JoinOrCreateOnlineRoom(again, token);
            case MatchingPublicRoomOperation matching:
                Remember(CallbackScreen.OnlineWithAnyone);
                return await FindPublicRoom(matching.GameTitles, token);
            case CreateBleLocalRoomOperation:
                var opened = await model.CreateBleLocalRoom(background.SelectingGameRaw.Value.Title);
                return await Enter(opened, TextOf(opened, MessageDialogText.ErrorCreateLocalRoom), token);
            case JoinBleLocalRoomOperation join:
                SoundHolder.Play(Se.Submit);
                var near = await model.JoinBleLocalRoom(join.RoomId);
                return await Enter(near, TextOf(near, GetNearbyErrorMessage(near)), token);
            default:
                throw new InvalidOperationException($"Unknown Operation {operation}");
        }

        static void Remember(CallbackScreen screen) => Static.Repository.Save(new CallbackScreenTemporary(screen));

        static MessageDialogText TextOf(Result<Connection> result, MessageDialogText common) =>
            result.Exception is ZaboMessageException known ? known.ToDialogText() : common;
    }

    /// <summary>Leaves the menu under cover, or says why there is no table.</summary>
    private async Task<FlowResult<Connection>> Enter(Result<Connection> room, MessageDialogText error, CancellationToken token)
    {
        if (room.IsSuccess)
            return await LeaveMenu(room.Value, token);
        await MessageDialogWindow.Open(model, DialogType.CloseOnly, error, room);
        return FlowResult<Connection>.Continue;
    }

    private async Task<FlowResult<Connection>> LeaveMenu(Connection room, CancellationToken token)
    {
        await TransitionClose(token);
        await View.Hide(skip: true, token);
        return FlowResult<Connection>.Result(room);
    }
}
