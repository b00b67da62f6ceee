namespace Ui.UiElements;

/// <summary>A button without a label, with the key that presses it.</summary>
public class KeymapButtonUiElements(UiMapper mapper, string button) : KeymapButtonBase(mapper, button)
{
    public KeymapButtonUiElements(UiMapper mapper)
        : this(mapper, ".")
    {
    }

    public RectTransform KeymapLayoutRect { get; } = mapper.Get<RectTransform>("Keymap");
    public VelkImage KeymapImage { get; } = mapper.Get<VelkImage>("Keymap/Image");

    public void Set(UiControlInput key) => ShowKey(key, KeymapLayoutRect, KeymapImage);
}
