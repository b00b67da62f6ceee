namespace Ui.Window.TitleMenu;

/// <summary>Tells the player why the online service can't be used.</summary>
public static class OnlineFailure
{
    /// <summary>Ends when the message can be read. There is none for a player who has given up.</summary>
    /// <param name="common">What is said when there is nothing more precise.</param>
    public static async Task<Window<MessageDialogWindow>?> Open<T>(IModel model, Result<T> failed, MessageDialogText common) =>
        failed.Exception switch
        {
            OperationCanceledException => null,
            ZaboRequireUpdateException update => await MessageDialogWindow.Open(
                model, DialogType.CloseOnly, MessageDialogText.ErrorRequireUpdate, [update.CurrentVersion, update.RequireVersion]),
            CustomAuthenticationFailedException refused => await MessageDialogWindow.Open(model, DialogType.CloseOnly, refused.GetDialogText()),
            _ => await MessageDialogWindow.Open(model, DialogType.CloseOnly, common, failed),
        };
}

public static class CustomAuthenticationFailedExceptionExtensions
{
    /// <summary>The service says why it refuses a player in words of its own.</summary>
    public static MessageDialogText GetDialogText(this CustomAuthenticationFailedException exception) => exception.Message switch
    {
        "Authentication failed" => MessageDialogText.ErrorAuthenticationFailed,
        "Require update" => MessageDialogText.ErrorAuthenticationOutdated,
        _ => MessageDialogText.ErrorAuthenticationUnknown,
    };
}
