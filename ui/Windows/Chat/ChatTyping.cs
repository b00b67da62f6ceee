using System.Numerics;
using Ludaro.Engine;

namespace Ui.Window;

/// <summary>
/// While the chat shows only emotes, whatever is typed begins a text: the letters of keys that do something else wait until it is written.
/// Enter, Escape and the arrows go on as they are.
/// </summary>
internal sealed class ChatTyping : DisposableDisposer, ITextTarget
{
    private readonly ILobbyModel model;
    private readonly IWindow chat;
    private readonly ReactiveProperty<ChatMode> mode;
    private readonly InputField line;

    /// <param name="showKeys">Hears whether the keys of the chat's buttons do what their pictures say.</param>
    public ChatTyping(ILobbyModel model, IWindow chat, ReactiveProperty<ChatMode> mode, VelkInputField line, Action<bool> showKeys)
    {
        (this.model, this.chat, this.mode, this.line) = (model, chat, mode, line.Raw);
        model.WindowOpen.CombineLatest(mode, InputManager.ModeKeymap, InputManager.IsFocusingOnInputField, (isOpen, shown, keys, isWriting) =>
                (Takes: isOpen && shown == ChatMode.Mini && keys != InputModeKeymap.Gamepad, Writes: isWriting && keys != InputModeKeymap.Gamepad))
            .DistinctUntilChanged()
            .Subscribe(now =>
            {
                Take(now.Takes);
                showKeys(!now.Takes && !now.Writes);
            })
            .AddTo(this);
        Disposable.Create(() => Take(false)).AddTo(this);
    }

    public (Vector2 Corner, Vector2 Size, float Caret) ScreenArea => line.ScreenArea;

    /// <summary>Windows above the chat have keys of their own.</summary>
    private bool IsFree => model.IsOperable().CurrentValue
        && WindowManager.Instance.Windows.CurrentValue.FirstOrDefault(open => open.Receiver != null).Window == chat;

    public bool OnKey(Key key, bool shift, bool control) =>
        !control && key is (>= Key.A and <= Key.D9) or Key.Space or >= Key.Minus && IsFree;

    public void OnText(string text)
    {
        if (IsFree && !string.IsNullOrWhiteSpace(text))
            BeginText().OnText(text);
    }

    public void OnComposition(string text, int caret)
    {
        if (IsFree && text.Length > 0)
            BeginText().OnComposition(text, caret);
    }

    private static InputSystem Input => Core.Host.Input;

    private void Take(bool takes)
    {
        if (takes)
            Input.TextTarget ??= this;
        else if (Input.TextTarget == this)
            Input.TextTarget = null;
    }

    /// <summary>Behind what was left there.</summary>
    private InputField BeginText()
    {
        mode.Value = ChatMode.Main;
        line.Select();
        line.OnKey(Key.End, shift: false, control: false);
        return line;
    }
}
