namespace Ui.Window;

/// <summary>Lets a keyboard write in the text field of a menu, where its letters would press something.</summary>
internal static class FieldTyping
{
    /// <summary>With a gamepad the field is pressed, which brings keys to the screen.</summary>
    public static bool HasKeyboard => InputManager.ModeKeymap.CurrentValue != InputModeKeymap.Gamepad;

    /// <summary>Whatever is typed goes into the field as long as the focus is there, or nowhere because a pointer is used.</summary>
    /// <param name="focus">The field, or the button that leads to it.</param>
    public static void Follow(IModel model, MenuEventReceiver receiver, VelkInputField field, VelkSelectable focus, IDisposer disposer)
    {
        var typing = new Typing(model, receiver.Window, field.Raw, field.Raw.Select).AddTo(disposer);
        var isFocused = receiver.Selecting.CombineLatest(InputManager.ModeKeymap, (focused, keys) =>
            keys == InputModeKeymap.Pointer || (keys == InputModeKeymap.Keyboard && focused == focus));
        isFocused.CombineLatest(InputManager.IsFocusingOnInputField, WindowManager.Instance.Windows, (isFocused, isWriting, _) => isFocused && !isWriting)
            .Subscribe(takes => typing.IsOn = takes && typing.IsUppermost)
            .AddTo(disposer);
    }

    /// <summary>The key that has ended a text belonged to that alone; here it presses a button, too.</summary>
    public static void Press(VelkButton button, UiControlInput key)
    {
        if (InputManager.Controllers.CurrentValue.FirstOrDefault(one => one.Device is Keyboard) is { } keyboard)
            Core.Host.Presses.Note(keyboard.ControllerId, (int)key, isAnswer: false);
        button.Select();
    }
}
