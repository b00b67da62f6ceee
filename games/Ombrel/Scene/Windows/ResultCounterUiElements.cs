namespace GameScene.Ombrel;

/// <summary>What all players hold of each colour, the commonest at the left, above what that place brings.</summary>
public sealed class ResultCounterUiElements : ElementSet
{
    public UiLayout<ResultCounterElementUiElements> Elements { get; private set; } = null!;
    public UiLayout<ResultCounterScoreUiElements> Score { get; private set; } = null!;
    public VelkImage Gold { get; private set; } = null!;
    public VelkText GoldScore { get; private set; } = null!;

    /// <summary>Which colour comes first where there are equally many.</summary>
    public SceneObject Tie { get; private set; } = null!;

    public VelkText TieText { get; private set; } = null!;
    public VelkImage[] TieOrder { get; private set; } = [];

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Elements = mapper.Layout<ResultCounterElementUiElements>(
            "Jewel Grid/Item", new HorizontalLayouter(mapper.Get<LayoutGroup>("Jewel Grid")));
        Score = mapper.Layout<ResultCounterScoreUiElements>(
            "Score Grid/Item", new HorizontalLayouter(mapper.Get<LayoutGroup>("Score Grid")));
        (Gold, GoldScore) = (mapper.Get<VelkImage>("Gold Item/Graphic"), mapper.Get<VelkText>("Gold Item/Score"));
        (Tie, TieText) = (mapper.Get("Tie"), mapper.Get<VelkText>("Tie/Text"));
        TieOrder = [.. Constant.ColorsWithoutGold.Select(color => mapper.Get<VelkImage>($"Tie/{color}"))];
    }
}

public sealed class ResultCounterElementUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkImage Graphic { get; } = mapper.Get<VelkImage>("./Graphic");
    public VelkText Count { get; } = mapper.Get<VelkText>("Value");
}

public sealed class ResultCounterScoreUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Score { get; } = mapper.Get<VelkText>("Score");
}
