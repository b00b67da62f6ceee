/*
 * Gives ScoreCard typed access to the card of one player, with a grid whose lines are made from
 * one item.
 */
namespace GameScene.Ombrel;

/// <summary>What a round has brought to one player.</summary>
public sealed class ScoreDeltaUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText TotalScore { get; } = mapper.Get<VelkText>("./Score/Text");
    /// <summary>
    /// Apart from its text, so that the total can stay hidden and then grow in as a whole after the
    /// lines.
    /// </summary>
    public SceneObject TotalScoreRoot { get; } = mapper.Get("./Score");
    public UiLayout<ScoreDeltaElementUiElements> Grid { get; } = mapper.Layout<ScoreDeltaElementUiElements>(
        "Grid/Item", new VerticalLayouter(mapper.Get<LayoutGroup>("Grid")));
}

/// <summary>One colour, or the coins.</summary>
public sealed class ScoreDeltaElementUiElements(UiMapper mapper) : ElementSet(mapper)
{
    /// <summary>
    /// Each line has both pictures; ScoreCard switches on the one it needs.
    /// </summary>
    public VelkImage Stone { get; } = mapper.Get<VelkImage>("Jewel");
    public VelkImage Coin { get; } = mapper.Get<VelkImage>("Coin");
    public VelkText Count { get; } = mapper.Get<VelkText>("Count");

    /// <summary>Too many to score.</summary>
    public SceneObject Overeager { get; } = mapper.Get("Overeager");

    public VelkText Score { get; } = mapper.Get<VelkText>("Score");
}
