/*
 * Maps an arrow button with one face for touch and one for the controller.
 */
namespace Ui.UiElements;

/// <summary>To the next or the previous game.</summary>
public sealed class GameSelectButtonUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkButton Button { get; } = mapper.Get<VelkButton>();
    public SceneObject TouchRoot { get; } = mapper.Get("Touch");
    public SceneObject ControllerRoot { get; } = mapper.Get("Controller");
    /// <summary>
    /// Lies within the controller face, so it disappears together with that.
    /// </summary>
    public KeymapUiElements ControllerKeymap { get; } = mapper.Child<KeymapUiElements>("Controller/Keymap");
}
