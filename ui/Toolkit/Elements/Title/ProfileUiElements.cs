namespace Ui.UiElements;

/// <summary>The player's name and avatar, and the way to the options.</summary>
public sealed class ProfileUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Name { get; } = mapper.Get<VelkText>("Name");
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("Avatar Button");
    public VelkButton Edit { get; } = mapper.Get<VelkButton>("Avatar Button");
    public KeymapUiElements Keymap { get; } = mapper.Child<KeymapUiElements>("Keymap");
    public VelkButton TouchButton { get; } = mapper.Get<VelkButton>("Touch Button");
}
