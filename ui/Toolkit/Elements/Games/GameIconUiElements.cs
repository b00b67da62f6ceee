namespace Ui.UiElements;

/// <summary>A game in the row of icons.</summary>
public sealed class GameIconUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkButton Button { get; } = mapper.Get<VelkButton>();
    public VelkImage Image { get; } = mapper.Get<VelkImage>("Image");
    public SceneObject NewBadge { get; } = mapper.Get("New Badge");
}
