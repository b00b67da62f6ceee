namespace Ui.UiElements;

/// <summary>Opens the list of all games.</summary>
public sealed class GameListIconUiElements : ElementSet
{
    public VelkButton Button { get; private set; } = null!;
    public KeymapUiElements Keymap { get; private set; } = null!;
    public SceneObject ButtonControllerRoot { get; private set; } = null!;
    public SceneObject ButtonTouchRoot { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Button = mapper.Get<VelkButton>("Game List Button");
        Keymap = mapper.Child<KeymapUiElements>("Keymap");
        ButtonControllerRoot = mapper.Get("Game List Button/Controller");
        ButtonTouchRoot = mapper.Get("Game List Button/Touch");
    }
}
