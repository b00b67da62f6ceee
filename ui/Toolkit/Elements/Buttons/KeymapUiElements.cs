using R3;

namespace Ui.UiElements;

/// <summary>A key beside something else.</summary>
public sealed class KeymapUiElements(UiMapper mapper) : ElementSet(mapper)
{
    private readonly ReactiveProperty<bool> active = new(true);

    public VelkImage Image { get; } = mapper.Get<VelkImage>("Image");

    /// <summary>Off hides the key whatever players use.</summary>
    public bool Active
    {
        set => active.Value = value;
    }

    public void SetActive(bool shown) => Root.Active = shown;

    public void Set(UiControlInput key, bool alwaysShow = false) => Set(KeymapInput.ToIndex(key), alwaysShow);

    /// <summary>A picture that stands for no single key.</summary>
    public void Set(int keyIndex, bool alwaysShow = false) => Show(keyIndex, null, alwaysShow);

    /// <summary>Always the key of this device.</summary>
    public void Set(UiControlInput key, InputModeKeymap mode, InputGamepadType? make = null) => Show(KeymapInput.ToIndex(key), mode, false, make);

    private void Show(int keyIndex, InputModeKeymap? mode, bool alwaysShow, InputGamepadType? make = null) =>
        Root.GetOrAdd<KeymapImage>().Initialize(keyIndex, LayoutRect, Image, active, mode, alwaysShow, make);
}
