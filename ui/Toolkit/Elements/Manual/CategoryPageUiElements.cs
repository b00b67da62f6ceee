namespace Ui.UiElements;

/// <summary>Lit while its page is shown.</summary>
public sealed class CategoryPageUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public SceneObject Active { get; } = mapper.Get("Active");
}
