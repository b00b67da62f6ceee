using R3;

namespace Ui.UiElements;

/// <summary>A button with a picture that two keys press together.</summary>
public sealed class KeymapIconDoubleButtonUiElements(UiMapper mapper) : KeymapButtonBase(mapper)
{
    public RectTransform IconObject { get; } = mapper.Get<RectTransform>("./Icon");
    public VelkImage BaseObject { get; } = mapper.Get<VelkImage>("./Base");
    public RectTransform ButtonKeymapLayoutRect1 { get; } = mapper.Get<RectTransform>("Keymap");
    public VelkImage ButtonKeymapImage1 { get; } = mapper.Get<VelkImage>("Keymap/Image");
    public RectTransform ButtonKeymapLayoutRect2 { get; } = mapper.Get<RectTransform>("Keymap Secondary");
    public VelkImage ButtonKeymapImage2 { get; } = mapper.Get<VelkImage>("Keymap Secondary/Image");
    public RectTransform Plus { get; } = mapper.Get<RectTransform>("Keymap Plus");

    /// <summary>Lets the picture move into the middle while there are no keys beside it.</summary>
    public void SetWithAutoAdjust(UiControlInput key1, UiControlInput key2)
    {
        var first = ShowKeyBeside(key1, ButtonKeymapLayoutRect1, ButtonKeymapImage1, IconObject, BaseObject);
        ShowKey(key2, ButtonKeymapLayoutRect2, ButtonKeymapImage2);
        Plus.Object.Destroyed += first.Shown.Subscribe(shown => Plus.Object.Active = shown).Dispose;
    }
}
