/*
 * Gives ResultCounter typed access to the objects of its panel, each looked up by its path while
 * the set is constructed. Colours and scores are two separate rows, because the colour cells
 * change places while the scores stay where they are.
 */
namespace GameScene.Ombrel;

/// <summary>What all players hold of each colour, the commonest at the left, above what that place brings.</summary>
public sealed class ResultCounterUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public UiLayout<ResultCounterElementUiElements> Elements { get; } = mapper.Layout<ResultCounterElementUiElements>(
        "Jewel Grid/Item", new HorizontalLayouter(mapper.Get<LayoutGroup>("Jewel Grid")));
    public UiLayout<ResultCounterScoreUiElements> Score { get; } = mapper.Layout<ResultCounterScoreUiElements>(
        "Score Grid/Item", new HorizontalLayouter(mapper.Get<LayoutGroup>("Score Grid")));
    /// <summary>
    /// Stands outside the row of cells, since gold keeps its place and its score whatever is
    /// counted.
    /// </summary>
    public VelkImage Gold { get; } = mapper.Get<VelkImage>("Gold Item/Graphic");
    public VelkText GoldScore { get; } = mapper.Get<VelkText>("Gold Item/Score");

    /// <summary>Which colour comes first where there are equally many.</summary>
    public SceneObject Tie { get; } = mapper.Get("Tie");

    public VelkText TieText { get; } = mapper.Get<VelkText>("Tie/Text");
    /// <summary>
    /// In the order of ColorsWithoutGold, by which ResultCounter pairs them with pictures. The
    /// colour's name is part of the path, so the two must change together.
    /// </summary>
    public VelkImage[] TieOrder { get; } = [.. Constant.ColorsWithoutGold.Select(color => mapper.Get<VelkImage>($"Tie/{color}"))];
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
