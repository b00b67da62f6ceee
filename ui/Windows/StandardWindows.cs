/*
 * Opens message dialogs and lists of choices for callers that hold an IStandardWindows.
 * OpenMessage returns the view of the dialog, while OpenChoices waits for OpenWhenPossible on the
 * given layer and returns the window.
 */
namespace Ui.Window;

/// <summary>The windows that controls ask for.</summary>
public sealed class StandardWindows : IStandardWindows
{
    public async Task<IMessageDialog> OpenMessage(IModel model, DialogType type, MessageDialogText text, params object[] args) =>
        (await MessageDialogWindow.Open(model, type, text, args)).View;

    public async Task<IWindow> OpenChoices(
        IModel model, int layer, UiText title, OptionButtonItem[] options, int current, bool enableSe, bool background,
        Func<int?, Task> callback) => await model.OpenWhenPossible(
            new OptionsConfigWindow(model, title, options, current, enableSe, background, callback), layer);
}
