namespace Ludaro.Engine;

/// <summary>A device that players hold or touch. What happened to it stays readable until the end of the frame.</summary>
public abstract class InputDevice(int id, string name)
{
    public int Id { get; } = id;

    public string Name { get; } = name;

    public bool IsConnected { get; internal set; } = true;

    /// <summary>Something was moved, pressed or released since the last frame.</summary>
    public bool HadInput { get; protected set; }

    public override string ToString() => $"{Name} ({Id})";

    internal virtual void EndFrame() => HadInput = false;
}

/// <summary>Which of a device's buttons are down, and which went down or up in this frame.</summary>
public sealed class ButtonStates<T>
    where T : struct, Enum
{
    private ulong[] down = new ulong[4];
    private ulong[] pressed = new ulong[4];
    private ulong[] released = new ulong[4];

    public bool IsDown(T button) => Has(down, button);

    /// <summary>Also true for a press that was over before the frame began.</summary>
    public bool WasPressed(T button) => Has(pressed, button);

    /// <summary>Down at any moment of the frame: on a slow machine a tap can be over before the next one.</summary>
    public bool WasDown(T button) => IsDown(button) || WasPressed(button);

    public bool WasReleased(T button) => Has(released, button);

    /// <summary>Gives false when nothing changed.</summary>
    internal bool Set(T button, bool isDown)
    {
        if (IsDown(button) == isDown)
            return false;
        var (word, bit) = Place(button);
        down[word] ^= bit;
        (isDown ? pressed : released)[word] |= bit;
        return true;
    }

    internal void EndFrame()
    {
        Array.Clear(pressed);
        Array.Clear(released);
    }

    private static bool Has(ulong[] bits, T button)
    {
        var (word, bit) = Place(button);
        return (bits[word] & bit) != 0;
    }

    private static (int Word, ulong Bit) Place(T button)
    {
        var number = System.Runtime.CompilerServices.Unsafe.As<T, int>(ref button);
        return (number >> 6, 1ul << (number & 63));
    }
}
