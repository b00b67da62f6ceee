namespace Ui.UiElements;

/// <summary>Somebody who can be muted.</summary>
public sealed class ChatMutePlayerUiElements : RowElementSet, ISelectableListElement
{
    public VelkButton Button { get; private set; } = null!;
    public VelkText Name { get; private set; } = null!;
    public UserIconUiElements Icon { get; private set; } = null!;
    public SceneObject Live { get; private set; } = null!;
    public SceneObject Mute { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Button = mapper.Get<VelkButton>("Button");
        Name = mapper.Get<VelkText>("Button/Text");
        Icon = mapper.Child<UserIconUiElements>("Avatar");
        Live = mapper.Get("Live");
        Mute = mapper.Get("Mute");
    }

    public VelkSelectable[] GetSelectables() => [Button];
}
