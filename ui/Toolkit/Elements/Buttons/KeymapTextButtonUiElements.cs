namespace Ui.UiElements;

/// <summary>The usual button of a window: a label, and the key that presses it.</summary>
public sealed class KeymapTextButtonUiElements : KeymapButtonBase, ITextButtonUiElements
{
    public VelkText TextObject { get; private set; } = null!;
    public VelkImage BaseObject { get; private set; } = null!;
    public RectTransform ButtonKeymapLayoutRect { get; private set; } = null!;
    public VelkImage ButtonKeymapImage { get; private set; } = null!;

    public string Text
    {
        set => TextObject.Text = value;
    }

    public bool ActiveSelf => Root.Active;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        TextObject = mapper.Get<VelkText>("./Text");
        BaseObject = mapper.Get<VelkImage>("./Base");
        ButtonKeymapLayoutRect = mapper.Get<RectTransform>("Keymap");
        ButtonKeymapImage = mapper.Get<VelkImage>("Keymap/Image");
    }

    /// <param name="alwaysShow">While a pointer is used, keeps the key that was used last.</param>
    public KeymapImage Set(UiControlInput key, bool alwaysShow = false) =>
        ShowKey(key, ButtonKeymapLayoutRect, ButtonKeymapImage, alwaysShow);

    /// <summary>Lets the label move into the middle while there is no key beside it.</summary>
    public void SetWithAutoAdjust(UiControlInput key) =>
        ShowKeyBeside(key, ButtonKeymapLayoutRect, ButtonKeymapImage, TextObject.LayoutRect, BaseObject);
}
