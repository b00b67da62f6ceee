namespace Ui.UiElements;

/// <summary>A button with a picture instead of a label.</summary>
public sealed class KeymapIconButtonUiElements(UiMapper mapper) : KeymapButtonBase(mapper)
{
    public RectTransform IconObject { get; } = mapper.Get<RectTransform>("./Icon");
    public VelkImage BaseObject { get; } = mapper.Get<VelkImage>("./Base");
    public RectTransform ButtonKeymapLayoutRect { get; } = mapper.Get<RectTransform>("Keymap");
    public VelkImage ButtonKeymapImage { get; } = mapper.Get<VelkImage>("Keymap/Image");

    /// <summary>Lets the picture move into the middle while there is no key beside it.</summary>
    public void SetWithAutoAdjust(UiControlInput key) =>
        ShowKeyBeside(key, ButtonKeymapLayoutRect, ButtonKeymapImage, IconObject, BaseObject);
}
