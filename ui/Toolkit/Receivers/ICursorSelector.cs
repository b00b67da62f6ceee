using R3;

namespace Ui;

/// <summary>What the gliding cursor asks of a window. It lets go when the selector ends.</summary>
public interface ICursorSelector : IDisposer
{
    IWindow Window { get; }

    ReactiveProperty<bool> ShowCursor { get; }

    /// <summary>As <see cref="ShowCursor"/>, but the cursor fades.</summary>
    ReactiveProperty<bool> ShowCursorWithAnimation { get; }

    ReadOnlyReactiveProperty<VelkSelectable?> Selecting { get; }

    /// <summary>The sound of the moving cursor, in place of the usual one.</summary>
    Se? CustomSe { get; }
}
