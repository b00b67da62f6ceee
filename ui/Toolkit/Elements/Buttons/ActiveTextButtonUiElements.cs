/*
 * Joins a label with the mark "Active", which is shown or hidden through the Active property and
 * isn't hidden at construction.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>Begins with the mark as its layout has it.</summary>
public sealed class ActiveTextButtonUiElements(UiMapper mapper) : ButtonUiElements(mapper), IActiveButtonUiElements, ITextButtonUiElements
{
    public VelkText TextObject { get; } = mapper.Get<VelkText>("Text");
    public SceneObject ActiveObject { get; } = mapper.Get("Active");
    /// <summary>
    /// Read once while the mark is still in its layout place, so moving it later doesn't change
    /// this value.
    /// </summary>
    public Vector3 ActiveObjectLocalPosition { get; } = mapper.Get("Active").Transform.LocalPosition;

    public string Text
    {
        set => TextObject.Text = value;
    }

    public bool Active
    {
        get => ActiveObject.Active;
        set => ActiveObject.Active = value;
    }
}
