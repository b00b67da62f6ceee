namespace Ui.UiElements;

/// <summary>Somebody who can be blocked.</summary>
public sealed class PlayerListUiElements : ButtonRowElementSet
{
    public VelkText Name { get; private set; } = null!;
    public UserIconUiElements Icon { get; private set; } = null!;
    public SceneObject Blocked { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Name = mapper.Get<VelkText>("Text");
        Icon = mapper.Child<UserIconUiElements>("Avatar");
        Blocked = mapper.Get("Blocked");
    }
}
