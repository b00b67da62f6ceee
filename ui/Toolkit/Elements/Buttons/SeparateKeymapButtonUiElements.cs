namespace Ui.UiElements;

/// <summary>A button without a label, and the key that presses it beside it.</summary>
public sealed class SeparateKeymapButtonUiElements : KeymapButtonBase
{
    public RectTransform KeymapLayoutRect { get; private set; } = null!;
    public VelkImage KeymapImage { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        KeymapLayoutRect = mapper.Get<RectTransform>("Keymap");
        KeymapImage = mapper.Get<VelkImage>("Keymap/Image");
    }

    public void Set(UiControlInput key) => ShowKey(key, KeymapLayoutRect, KeymapImage);

    protected override VelkButton FindButton(UiMapper mapper) => mapper.Get<VelkButton>("Button");
}
