/*
 * Adds to the common result elements a reason for failure and a detail part with rows of text and
 * value. The row template lies inside Detail, so switching Detail off hides all rows at once.
 */
namespace GameScene.Tessaly;

public sealed class TessalyResultUiElements(UiMapper mapper) : ResultUiElements(mapper), IWindowUiElements
{
    public static string Address => "Tessaly Result";

    /// <summary>Why it went wrong.</summary>
    public VelkText Reason { get; } = mapper.Get<VelkText>("Reason");

    public SceneObject Detail { get; } = mapper.Get("Detail");

    public UiLayout<ResultScoreUiElements> Scores { get; } = mapper.Layout<ResultScoreUiElements>("Detail/Element", new VerticalLayouter(spacing: 0));
}

public sealed class ResultScoreUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
    public VelkText Value { get; } = mapper.Get<VelkText>("Value");
}
