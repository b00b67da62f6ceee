namespace Ui.UiElements;

/// <summary>The player's name and avatar, and the way to the options.</summary>
public sealed class ProfileUiElements : ElementSet
{
    public VelkText Name { get; private set; } = null!;
    public UserIconUiElements Icon { get; private set; } = null!;
    public VelkButton Edit { get; private set; } = null!;
    public KeymapUiElements Keymap { get; private set; } = null!;
    public VelkButton TouchButton { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Name = mapper.Get<VelkText>("Name");
        Icon = mapper.Child<UserIconUiElements>("Avatar Button");
        Edit = mapper.Get<VelkButton>("Avatar Button");
        Keymap = mapper.Child<KeymapUiElements>("Keymap");
        TouchButton = mapper.Get<VelkButton>("Touch Button");
    }
}
