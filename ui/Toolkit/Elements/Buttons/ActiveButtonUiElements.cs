/*
 * Shows or hides the object "Active" as the mark of a button without a label; the mark starts
 * hidden, and its place is read once, at construction.
 */
using System.Numerics;

namespace Ui.UiElements;

public sealed class ActiveButtonUiElements(UiMapper mapper) : ButtonUiElements(mapper), IActiveButtonUiElements
{
    public SceneObject ActiveObject { get; } = mapper.Get("Active").Hidden();
    public Vector3 ActiveObjectLocalPosition { get; } = mapper.Get("Active").Transform.LocalPosition;

    public bool Active
    {
        get => ActiveObject.Active;
        set => ActiveObject.Active = value;
    }
}
