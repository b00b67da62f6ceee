namespace Ui.UiElements;

/// <summary>A button with a picture instead of a label.</summary>
public sealed class KeymapIconButtonUiElements : KeymapButtonBase
{
    public RectTransform IconObject { get; private set; } = null!;
    public VelkImage BaseObject { get; private set; } = null!;
    public RectTransform ButtonKeymapLayoutRect { get; private set; } = null!;
    public VelkImage ButtonKeymapImage { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        IconObject = mapper.Get<RectTransform>("./Icon");
        BaseObject = mapper.Get<VelkImage>("./Base");
        ButtonKeymapLayoutRect = mapper.Get<RectTransform>("Keymap");
        ButtonKeymapImage = mapper.Get<VelkImage>("Keymap/Image");
    }

    /// <summary>Lets the picture move into the middle while there is no key beside it.</summary>
    public void SetWithAutoAdjust(UiControlInput key) =>
        ShowKeyBeside(key, ButtonKeymapLayoutRect, ButtonKeymapImage, IconObject, BaseObject);
}
