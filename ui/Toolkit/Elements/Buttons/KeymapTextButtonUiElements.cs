namespace Ui.UiElements;

/// <summary>The usual button of a window: a label, and the key that presses it.</summary>
public sealed class KeymapTextButtonUiElements(UiMapper mapper) : KeymapButtonBase(mapper), ITextButtonUiElements
{
    public VelkText TextObject { get; } = mapper.Get<VelkText>("./Text");
    public VelkImage BaseObject { get; } = mapper.Get<VelkImage>("./Base");
    public RectTransform ButtonKeymapLayoutRect { get; } = mapper.Get<RectTransform>("Keymap");
    public VelkImage ButtonKeymapImage { get; } = mapper.Get<VelkImage>("Keymap/Image");

    public string Text
    {
        set => TextObject.Text = value;
    }

    public bool ActiveSelf => Root.Active;

    /// <param name="alwaysShow">While a pointer is used, keeps the key that was used last.</param>
    public KeymapImage Set(UiControlInput key, bool alwaysShow = false) =>
        ShowKey(key, ButtonKeymapLayoutRect, ButtonKeymapImage, alwaysShow);

    /// <summary>A picture that stands for several keys.</summary>
    public KeymapImage Set(int keyIndex) => ShowKey(keyIndex, ButtonKeymapLayoutRect, ButtonKeymapImage);

    /// <summary>Lets the label move into the middle while there is no key beside it.</summary>
    public void SetWithAutoAdjust(UiControlInput key) =>
        ShowKeyBeside(key, ButtonKeymapLayoutRect, ButtonKeymapImage, TextObject.LayoutRect, BaseObject);
}
