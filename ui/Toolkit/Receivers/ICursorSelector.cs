using R3;

namespace Ui;

/// <summary>What the gliding cursor asks of a window.</summary>
public interface ICursorSelector
{
    IWindow Window { get; }

    ReactiveProperty<bool> ShowCursor { get; }

    /// <summary>Whether the cursor glides to the next control instead of jumping.</summary>
    ReactiveProperty<bool> ShowCursorWithAnimation { get; }

    ReadOnlyReactiveProperty<VelkSelectable?> Selecting { get; }

    /// <summary>The sound of the moving cursor, in place of the usual one.</summary>
    Se? CustomSe { get; }
}
