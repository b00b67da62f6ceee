/*
 * Maps the button, its key hint and its two faces by name. Nothing here switches between the touch
 * and the controller face; that is left to its user.
 */
namespace Ui.UiElements;

/// <summary>Opens the list of all games.</summary>
public sealed class GameListIconUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkButton Button { get; } = mapper.Get<VelkButton>("Game List Button");
    public KeymapUiElements Keymap { get; } = mapper.Child<KeymapUiElements>("Keymap");
    public SceneObject ButtonControllerRoot { get; } = mapper.Get("Game List Button/Controller");
    public SceneObject ButtonTouchRoot { get; } = mapper.Get("Game List Button/Touch");
}
