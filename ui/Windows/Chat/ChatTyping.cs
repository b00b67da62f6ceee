namespace Ui.Window;

/// <summary>While the chat shows only emotes, or a click has left the text, whatever is typed begins a text.</summary>
internal static class ChatTyping
{
    /// <param name="showKeys">Hears whether the keys of the chat's buttons do what their pictures say.</param>
    public static void Follow(
        ILobbyModel model, IWindow chat, ReactiveProperty<ChatMode> mode, VelkInputField line, Action<bool> showKeys, IDisposer disposer)
    {
        var typing = new Typing(model, chat, line.Raw, BeginText).AddTo(disposer);
        model.WindowOpen.CombineLatest(mode, InputManager.ModeKeymap, InputManager.IsFocusingOnInputField, (isOpen, shown, keys, isWriting) => (
                Takes: isOpen && (shown == ChatMode.Mini ? keys != InputModeKeymap.Gamepad : keys == InputModeKeymap.Pointer && !isWriting),
                Writes: isWriting && keys != InputModeKeymap.Gamepad))
            .DistinctUntilChanged()
            .Subscribe(now =>
            {
                typing.IsOn = now.Takes;
                showKeys(!now.Takes && !now.Writes);
            })
            .AddTo(disposer);

        // Behind what was left there.
        void BeginText()
        {
            mode.Value = ChatMode.Main;
            line.Raw.Select();
            line.Raw.OnKey(Key.End, shift: false, control: false);
        }
    }
}
