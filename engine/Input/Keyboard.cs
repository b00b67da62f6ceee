namespace Ludaro.Engine;

/// <summary>Letters as they stand on the keys, all others by their place on a US keyboard.</summary>
public enum Key
{
    None,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    D0, D1, D2, D3, D4, D5, D6, D7, D8, D9,
    Enter, Escape, Backspace, Tab, Space, Delete, Insert, Home, End, PageUp, PageDown,
    Up, Right, Down, Left,
    LeftShift, RightShift, LeftControl, RightControl, LeftAlt, RightAlt, LeftSystem, RightSystem,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Minus, Equals, LeftBracket, RightBracket, Backslash, Semicolon, Apostrophe, Grave, Comma, Period, Slash,
}

public sealed class Keyboard(int id, string name) : InputDevice(id, name)
{
    public ButtonStates<Key> Keys { get; } = new();

    public bool Shift => Keys.IsDown(Key.LeftShift) || Keys.IsDown(Key.RightShift);

    /// <summary>The key of shortcuts: Control, or Command on a Mac.</summary>
    public bool Control => OperatingSystem.IsMacOS()
        ? Keys.IsDown(Key.LeftSystem) || Keys.IsDown(Key.RightSystem)
        : Keys.IsDown(Key.LeftControl) || Keys.IsDown(Key.RightControl);

    /// <summary>Where the keys go while a text is written.</summary>
    internal Func<ITextTarget?>? TextTarget { get; set; }

    /// <summary>
    /// A key went down or up. While a text is written its keys belong to the text alone: the one that ends the writing
    /// presses nothing else.
    /// </summary>
    public void Set(Key key, bool isDown, bool isRepeat = false)
    {
        // One that is still held down from before presses and writes nothing more.
        if (isRepeat && Keys.IsDown(key))
            return;
        var isModifier = key is >= Key.LeftShift and <= Key.RightSystem;
        if (isDown && !isModifier && TextTarget?.Invoke()?.OnKey(key, Shift, Control) == true)
            return;
        if (!isRepeat)
            HadInput |= Keys.Set(key, isDown);
    }

    internal override void EndFrame()
    {
        base.EndFrame();
        Keys.EndFrame();
    }
}

/// <summary>Takes in what is written on a keyboard or with the system's input method.</summary>
public interface ITextTarget
{
    /// <summary>
    /// Where the text stands on the screen, in pixels, and how far right the caret is: the input method shows its list there.
    /// </summary>
    (System.Numerics.Vector2 Corner, System.Numerics.Vector2 Size, float Caret) ScreenArea { get; }

    void OnText(string text);

    /// <summary>Text that the input method is still working on, with its own caret.</summary>
    void OnComposition(string text, int caret);

    /// <summary>False for a key that does what it does while nothing is written.</summary>
    bool OnKey(Key key, bool shift, bool control);
}
