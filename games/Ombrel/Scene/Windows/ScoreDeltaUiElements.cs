namespace GameScene.Ombrel;

/// <summary>What a round has brought to one player.</summary>
public sealed class ScoreDeltaUiElements : ElementSet
{
    public VelkText TotalScore { get; private set; } = null!;
    public SceneObject TotalScoreRoot { get; private set; } = null!;
    public UiLayout<ScoreDeltaElementUiElements> Grid { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        (TotalScore, TotalScoreRoot) = (mapper.Get<VelkText>("./Score/Text"), mapper.Get("./Score"));
        Grid = mapper.Layout<ScoreDeltaElementUiElements>("Grid/Item", new VerticalLayouter(mapper.Get<LayoutGroup>("Grid")));
    }
}

/// <summary>One colour, or the coins.</summary>
public sealed class ScoreDeltaElementUiElements : ElementSet
{
    public VelkImage Stone { get; private set; } = null!;
    public VelkImage Coin { get; private set; } = null!;
    public VelkText Count { get; private set; } = null!;

    /// <summary>Too many to score.</summary>
    public SceneObject Overeager { get; private set; } = null!;

    public VelkText Score { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        (Stone, Coin) = (mapper.Get<VelkImage>("Jewel"), mapper.Get<VelkImage>("Coin"));
        (Count, Overeager, Score) = (mapper.Get<VelkText>("Count"), mapper.Get("Overeager"), mapper.Get<VelkText>("Score"));
    }
}
