namespace Ui.UiElements;

public sealed class LockableTextButtonUiElements : TextButtonUiElements
{
    public SceneObject Locked { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Locked = mapper.Get("Locked");
        Locked.Active = false;
    }
}
