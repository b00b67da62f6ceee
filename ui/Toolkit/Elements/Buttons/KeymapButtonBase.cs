using R3;

namespace Ui.UiElements;

/// <summary>A button that shows the key that presses it, while players use keys.</summary>
public abstract class KeymapButtonBase : ButtonUiElements
{
    /// <summary>Off hides the key, not the button.</summary>
    public bool Active
    {
        set => GlyphActive.Value = value;
    }

    protected ReactiveProperty<bool> GlyphActive { get; } = new(true);
}
