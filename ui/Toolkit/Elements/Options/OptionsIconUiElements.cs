namespace Ui.UiElements;

/// <summary>An avatar to choose.</summary>
public sealed class OptionsIconUiElements : ButtonRowElementSet
{
    public UserIconUiElements Icon { get; private set; } = null!;
    public SceneObject Active { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Icon = mapper.Child<UserIconUiElements>("Avatar");
        Active = mapper.Get("Active");
    }
}
