/*
 * Finds the parts of a round's result by the names RoundResultLayout.Make gives them, for
 * RoundResultWindow to fill and move. A part renamed there must be renamed here too.
 */
namespace GameScene;

/// <summary>Each game's round result has an address of its own.</summary>
public abstract class RoundGainsUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Title { get; } = mapper.Get<VelkText>("Title");

    public UiLayout<RoundGainsPlayerUiElements> Players { get; } = mapper.Layout<RoundGainsPlayerUiElements>(
        "Result/Player", new VerticalCenteringLayouter(mapper.Get<LayoutGroup>("Result"), ResultLayout.MostRows));
}

public sealed class RoundGainsPlayerUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Rank { get; } = mapper.Get<VelkText>("Rank");
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("Avatar");
    public VelkText Name { get; } = mapper.Get<VelkText>("Name");
    public VelkText Score { get; } = mapper.Get<VelkText>("Score");
    public SceneObject Self { get; } = mapper.Get("Self");
    public SceneObject Crown { get; } = mapper.Get("Rank 1st");

    /// <summary>What the round has brought.</summary>
    public SceneObject Delta { get; } = mapper.Get("Score Delta");

    /// <summary>
    /// The panel on the same object as Delta: RoundResultWindow.Fill repaints it where the gain is
    /// zero or negative, while Delta itself stays hidden until the gains pop in.
    /// </summary>
    public Panel DeltaBase { get; } = mapper.Get<Panel>("Score Delta");
    public VelkText DeltaText { get; } = mapper.Get<VelkText>("Score Delta/Text");
}
