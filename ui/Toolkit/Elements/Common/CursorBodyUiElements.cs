namespace Ui.UiElements;

/// <summary>Points at what has the focus.</summary>
public sealed class CursorBodyUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public SceneObject Base { get; } = mapper.Get("Base");
    public Image Image { get; } = mapper.Get<Image>("Base");
}
