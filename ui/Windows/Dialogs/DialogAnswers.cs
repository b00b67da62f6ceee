/*
 * Translates a dialog type into labels, sounds and ways out, which MessageDialogWindow reads once
 * while loading: a null label hides its button, and a null Back leaves the area beside the dialog
 * without a click.
 */
namespace Ui.Window;

/// <summary>What each type of dialog offers.</summary>
/// <param name="Back">The answer of a touch beside the dialog.</param>
/// <param name="CancelKey">Whether a controller's Cancel presses the second button.</param>
internal sealed record DialogAnswers(
    MessageDialogText? Ok, MessageDialogText? Cancel, DialogResult? Back, Se CancelSe = Se.Cancel, bool CancelKey = true)
{
    /// <summary>
    /// The guarded QuitOnly case must precede the plain one, which leaves no button where quitting
    /// isn't allowed. In JoinPublic the second button is a real choice: DialogResult.Cancel there
    /// means "create", hence the submit sound and no Cancel key.
    /// </summary>
    public static DialogAnswers Of(DialogType type) => type switch
    {
        DialogType.CloseOnly => new(MessageDialogText.ButtonClose, null, DialogResult.Ok),
        DialogType.CloseOnlyWithoutBackButton => new(MessageDialogText.ButtonClose, null, null),
        DialogType.YesNo => new(MessageDialogText.ButtonYes, MessageDialogText.ButtonNo, DialogResult.Cancel),
        DialogType.YesNoWithoutBackButton => new(MessageDialogText.ButtonYes, MessageDialogText.ButtonNo, null),
        DialogType.OkCancel => new(MessageDialogText.ButtonOk, MessageDialogText.ButtonCancel, DialogResult.Cancel),
        DialogType.QuitOnly when PlatformUtil.AllowQuit(PlatformUtil.GetPlatform()) => new(MessageDialogText.ButtonGameQuit, null, null),
        DialogType.Never or DialogType.QuitOnly => new(null, null, null),
        DialogType.JoinPublic => new(
            MessageDialogText.ButtonPublicJoin, MessageDialogText.ButtonPublicCreate, null, Se.Submit, CancelKey: false),
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };
}
