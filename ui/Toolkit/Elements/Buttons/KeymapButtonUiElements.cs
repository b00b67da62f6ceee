namespace Ui.UiElements;

/// <summary>A button without a label, with the key that presses it.</summary>
public class KeymapButtonUiElements : KeymapButtonBase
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
}
