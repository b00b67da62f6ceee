using R3;

namespace Ui.UiElements;

/// <summary>A button with a picture that two keys press together.</summary>
public sealed class KeymapIconDoubleButtonUiElements : KeymapButtonBase
{
    public RectTransform IconObject { get; private set; } = null!;
    public VelkImage BaseObject { get; private set; } = null!;
    public RectTransform ButtonKeymapLayoutRect1 { get; private set; } = null!;
    public VelkImage ButtonKeymapImage1 { get; private set; } = null!;
    public RectTransform ButtonKeymapLayoutRect2 { get; private set; } = null!;
    public VelkImage ButtonKeymapImage2 { get; private set; } = null!;
    public RectTransform Plus { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        IconObject = mapper.Get<RectTransform>("./Icon");
        BaseObject = mapper.Get<VelkImage>("./Base");
        ButtonKeymapLayoutRect1 = mapper.Get<RectTransform>("Keymap");
        ButtonKeymapImage1 = mapper.Get<VelkImage>("Keymap/Image");
        ButtonKeymapLayoutRect2 = mapper.Get<RectTransform>("Keymap Secondary");
        ButtonKeymapImage2 = mapper.Get<VelkImage>("Keymap Secondary/Image");
        Plus = mapper.Get<RectTransform>("Keymap Plus");
    }

    /// <summary>Lets the picture move into the middle while there are no keys beside it.</summary>
    public void SetWithAutoAdjust(UiControlInput key1, UiControlInput key2)
    {
        var first = ShowKeyBeside(key1, ButtonKeymapLayoutRect1, ButtonKeymapImage1, IconObject, BaseObject);
        ShowKey(key2, ButtonKeymapLayoutRect2, ButtonKeymapImage2);
        Plus.Object.Destroyed += first.Shown.Subscribe(shown => Plus.Object.Active = shown).Dispose;
    }
}
