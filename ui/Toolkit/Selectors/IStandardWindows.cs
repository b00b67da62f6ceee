using Ui.Text;

namespace Ui;

/// <summary>The answers that a dialog offers. Without a back button a touch beside the dialog does nothing.</summary>
public enum DialogType
{
    CloseOnly,
    CloseOnlyWithoutBackButton,
    YesNo,
    YesNoWithoutBackButton,
    OkCancel,

    /// <summary>Stays until the program takes it away.</summary>
    Never,

    QuitOnly,
    JoinPublic,
}

/// <summary>The upper button is always <see cref="Ok"/>, whatever stands on it.</summary>
public enum DialogResult
{
    Ok,
    Cancel,
}

/// <summary>A message that is open.</summary>
public interface IMessageDialog
{
    /// <summary>What the player answers.</summary>
    Task<DialogResult> Result { get; }

    Task WaitClose();
}

/// <summary>The windows that controls ask for. They lie above the controls, so the program puts them here when it starts.</summary>
public interface IStandardWindows : IStorable<IStandardWindows, VolatileStorage>
{
    static IStandardWindows Current => Static.Repository.Load(Tag<IStandardWindows>.Type);

    /// <summary>Ends when the message can be read.</summary>
    Task<IMessageDialog> OpenMessage(IModel model, DialogType type, MessageDialogText text, params object[] args);

    /// <summary>Offers the choices of a setting; the callback gets the chosen one, or nothing.</summary>
    Task<IWindow> OpenChoices(
        IModel model, int layer, UiText title, OptionButtonItem[] options, int current, bool enableSe, bool background,
        Func<int?, Task> callback);
}
