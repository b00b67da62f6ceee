/*
 * Adds the object "Locked" to a text button, hidden at first.
 */
namespace Ui.UiElements;

public sealed class LockableTextButtonUiElements(UiMapper mapper) : TextButtonUiElements(mapper)
{
    public SceneObject Locked { get; } = mapper.Get("Locked").Hidden();
}
