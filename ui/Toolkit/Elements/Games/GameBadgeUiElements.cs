/*
 * Looks up the text for two kinds of badge, whose subclasses add only a type of their own to tell
 * them apart.
 */
namespace Ui.UiElements;

/// <summary>A word on a game's box.</summary>
public abstract class GameBadgeUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
}

public sealed class TableBadgeUiElements(UiMapper mapper) : GameBadgeUiElements(mapper);

public sealed class NewGameBadgeUiElements(UiMapper mapper) : GameBadgeUiElements(mapper);
