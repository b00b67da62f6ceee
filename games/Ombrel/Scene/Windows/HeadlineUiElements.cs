/*
 * Finds the headline's parts by the names that AddHeadline in InGameLayout gives them; the two
 * must match.
 */
namespace GameScene.Ombrel;

/// <summary>What happens now, above the table.</summary>
public sealed class HeadlineUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public Panel Base { get; } = mapper.Get<Panel>("Base");
    public VelkText Title { get; } = mapper.Get<VelkText>("Title");
    public VelkText Detail { get; } = mapper.Get<VelkText>("Detail");
}
