/*
 * Lays out player buttons one below the other, by the LayoutGroup of its own object.
 */
namespace Ui.UiElements;

/// <summary>A column of players.</summary>
public sealed class PlayerEditItemGridUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public UiLayout<PlayerEditItemUiElements> List { get; } = mapper.Layout<PlayerEditItemUiElements>(
        "Player Button", new VerticalLayouter(mapper.Get<LayoutGroup>()));
}
