using R3;

namespace VelkUi;

/// <summary>The open windows, the uppermost first.</summary>
public sealed class WindowList
{
    private readonly ReactiveProperty<(int Layer, IWindow Window, IEventReceiver? Receiver)[]> sorted = new([]);

    /// <summary>A new array after every change.</summary>
    public ReadOnlyReactiveProperty<(int Layer, IWindow Window, IEventReceiver? Receiver)[]> Sorted => sorted;

    /// <summary>Puts a window above all others of its layer.</summary>
    public void Add(int layer, (IWindow Window, IEventReceiver? Receiver) entry)
    {
        var above = sorted.Value.TakeWhile(other => other.Layer > layer).Count();
        sorted.Value = [.. sorted.Value[..above], (layer, entry.Window, entry.Receiver), .. sorted.Value[above..]];
    }

    public void Remove(int layer, (IWindow Window, IEventReceiver? Receiver) entry) =>
        sorted.Value = [.. sorted.Value.Where(other => other != (layer, entry.Window, entry.Receiver))];
}
