namespace Ui.UiElements;

/// <summary>To the next or the previous game.</summary>
public sealed class GameSelectButtonUiElements : ElementSet
{
    public VelkButton Button { get; private set; } = null!;
    public SceneObject TouchRoot { get; private set; } = null!;
    public SceneObject ControllerRoot { get; private set; } = null!;
    public KeymapUiElements ControllerKeymap { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Button = mapper.Get<VelkButton>();
        TouchRoot = mapper.Get("Touch");
        ControllerRoot = mapper.Get("Controller");
        ControllerKeymap = mapper.Child<KeymapUiElements>("Controller/Keymap");
    }
}
