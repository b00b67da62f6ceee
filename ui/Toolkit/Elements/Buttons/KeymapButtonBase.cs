using R3;

namespace Ui.UiElements;

/// <summary>A button that shows the key that presses it, while players use keys.</summary>
public abstract class KeymapButtonBase(UiMapper mapper, string button = ".") : ButtonUiElements(mapper, button)
{
    private readonly ReactiveProperty<bool> active = new(true);

    /// <summary>Off hides the key, not the button.</summary>
    public bool Active
    {
        set => active.Value = value;
    }

    protected KeymapImage ShowKey(UiControlInput key, RectTransform glyph, VelkImage image, bool alwaysShow = false) =>
        ShowKey(KeymapInput.ToIndex(key), glyph, image, alwaysShow);

    protected KeymapImage ShowKey(int keyIndex, RectTransform glyph, VelkImage image, bool alwaysShow = false)
    {
        var keymap = glyph.Object.GetOrAdd<KeymapImage>();
        keymap.Initialize(keyIndex, glyph, image, active, null, alwaysShow);
        return keymap;
    }

    /// <summary>Shows the key, and what stands beside it in the middle of the plate while there is no key.</summary>
    protected KeymapImage ShowKeyBeside(UiControlInput key, RectTransform glyph, VelkImage image, RectTransform moving, VelkImage plate)
    {
        var (beside, middle) = (moving.LocalPosition, plate.LayoutRect.LocalPosition);
        var keymap = ShowKey(key, glyph, image);
        glyph.Object.Destroyed += keymap.Shown.Subscribe(shown => moving.LocalPosition = shown ? beside : middle).Dispose;
        return keymap;
    }
}
