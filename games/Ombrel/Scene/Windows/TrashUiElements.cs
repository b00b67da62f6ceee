/*
 * Gives Trash typed access to its panel: a grid of colour lines, each with its own grid of places.
 * The properties are filled by Initialize and are null until it has run.
 */
namespace GameScene.Ombrel;

/// <summary>The discarded stones by colour, against the number that ends the round.</summary>
public sealed class TrashUiElements : ElementSet
{
    private const float Way = 400;

    public VelkText EndText { get; private set; } = null!;
    public VelkImage EndLine { get; private set; } = null!;

    /// <summary>A line for each colour.</summary>
    public UiLayout<TrashLineUiElements> Grid { get; private set; } = null!;

    public float DefaultX { get; private set; }

    /// <summary>
    /// Left of the resting place by the whole way: a DefaultX of 50 gives -350.
    /// </summary>
    public float HideX => DefaultX - Way;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        (EndText, EndLine) = (mapper.Get<VelkText>("End Text"), mapper.Get<VelkImage>("End Line"));
        Grid = mapper.Layout<TrashLineUiElements>("./Grid/Item", new VerticalLayouter(mapper.Get<LayoutGroup>("./Grid")));
        // Read once, before Trash slides the panel; a later reading could catch it on its way.
        DefaultX = LayoutRect.AnchoredPosition.X;
    }
}

/// <summary>
/// Trash fills this inner grid with stoneMax places, and the index of a place is the number of
/// stones before it.
/// </summary>
public sealed class TrashLineUiElements : ElementSet
{
    /// <summary>A place for each discarded stone.</summary>
    public UiLayout<TrashLineElementUiElements> Grid { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Grid = mapper.Layout<TrashLineElementUiElements>("Count Grid/Item", new HorizontalLayouter(mapper.Get<LayoutGroup>("Count Grid")));
    }
}

public sealed class TrashLineElementUiElements : ElementSet
{
    public VelkImage Stone { get; private set; } = null!;

    /// <summary>What is seen while the place is empty.</summary>
    public VelkImage Room { get; private set; } = null!;

    /// <summary>
    /// Runs for each place on its own, with paths that start at that place.
    /// </summary>
    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        (Stone, Room) = (mapper.Get<VelkImage>("Jewel"), mapper.Get<VelkImage>("Room"));
    }
}
