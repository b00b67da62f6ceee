using PlatformEvent;
using Ui.Text;

namespace Zabo.Scene;

/// <summary>Takes players to the table of whoever has invited them.</summary>
public static class InviteUtil
{
    /// <summary>Asks first: the player sits at a table already.</summary>
    public static IDisposable SubscribeInvite(ILobbyModel model, CancellationTokenSource gameFlowCancellationTokenSource) =>
        InviteSubscriber.Receive.WhereNotNull()
            .SubscribeToTask((invitation, token) => Ask(invitation, model, gameFlowCancellationTokenSource, token));

    /// <summary>Follows every invitation at once.</summary>
    public static IDisposable SubscribeInviteWithoutDialog(CancellationTokenSource gameFlowCancellationTokenSource) =>
        InviteSubscriber.Receive.WhereNotNull().Subscribe(_ => Execute(DialogResult.Ok, gameFlowCancellationTokenSource));

    /// <summary>An accepted invitation leads back to the title, which follows it.</summary>
    public static void Execute(DialogResult result, CancellationTokenSource gameFlowCancellationTokenSource)
    {
        var isAccepted = result == DialogResult.Ok;
        if (isAccepted)
            Static.Repository.Remove(Tag<LastJoinedLobbyTemporary>.Type);
        InviteSubscriber.ProcessReceive(isAccepted);
        if (isAccepted)
            gameFlowCancellationTokenSource.Cancel();
    }

    /// <param name="token">Until the question can be asked. What comes next asks it otherwise.</param>
    private static async Task Ask(
        Invitation invitation, ILobbyModel model, CancellationTokenSource gameFlowCancellationTokenSource, CancellationToken token)
    {
        if (model.PlayMode == PlayMode.Online && model.OnlineRegion == invitation.Region && model.RoomId == invitation.RoomId)
        {
            InviteSubscriber.ProcessReceive(accept: false);
            return;
        }
        while (WindowManager.Instance.WindowOpening)
            await Frame.Next(token);
        var dialog = await MessageDialogWindow.Open(
            model, DialogType.YesNo, MessageDialogText.ConfirmReceiveInvite, [invitation.UserName]);
        DialogResult answer;
        using (model.ReduceDisableInputs())
            answer = await dialog.View.Result;
        await dialog.View.WaitClose();
        Execute(answer, gameFlowCancellationTokenSource);
    }
}
