using System.Numerics;

namespace Ui.Window;

/// <summary>
/// Whatever is typed before a field is written in begins the text: the letters of keys that do something else wait until it is written. Enter,
/// Escape and the arrows go on as they are.
/// </summary>
/// <param name="begin">Called before the first letter, to show the field and what it holds.</param>
internal sealed class Typing(IModel model, IWindow window, InputField line, Action begin) : DisposableDisposer, ITextTarget
{
    public (Vector2 Corner, Vector2 Size, float Caret) ScreenArea => line.ScreenArea;

    public bool IsOn
    {
        set
        {
            if (value)
                Input.TextTarget ??= this;
            else if (Input.TextTarget == this)
                Input.TextTarget = null;
        }
    }

    /// <summary>Windows above this one have keys of their own.</summary>
    public bool IsUppermost => WindowManager.Instance.Windows.CurrentValue.FirstOrDefault(open => open.Receiver != null).Window == window;

    private static InputSystem Input => Core.Host.Input;

    private bool IsFree => model.IsOperable().CurrentValue && IsUppermost;

    public bool OnKey(Key key, bool shift, bool control) =>
        !control && key is (>= Key.A and <= Key.D9) or Key.Space or >= Key.Minus && IsFree;

    public void OnText(string text)
    {
        if (!IsFree || string.IsNullOrWhiteSpace(text))
            return;
        begin();
        line.OnText(text);
    }

    public void OnComposition(string text, int caret)
    {
        if (!IsFree || text.Length == 0)
            return;
        begin();
        line.OnComposition(text, caret);
    }

    public override void Dispose()
    {
        IsOn = false;
        base.Dispose();
    }
}
