namespace GameScene.Pindle;

/// <summary>How a guess has ended, and below it where the points come from.</summary>
public sealed class AnswerUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public SceneObject Correct { get; } = mapper.Get("Correct");
    public VelkText CorrectText { get; } = mapper.Get<VelkText>("Correct/Text");
    public SceneObject Incorrect { get; } = mapper.Get("Incorrect");
    public VelkText IncorrectText { get; } = mapper.Get<VelkText>("Incorrect/Text");
    public SceneObject Score { get; } = mapper.Get("Score");
    public VelkText ScoreTitle { get; } = mapper.Get<VelkText>("Score/Title");
    public UiLayout<AnswerResultScoreLineUiElements> Lines { get; } = mapper.Layout<AnswerResultScoreLineUiElements>(
        "Score/Line", new VerticalLayouter(0));

    /// <summary>The paper is as high as its lines need.</summary>
    public void SetScore(string title, IReadOnlyList<(string Text, string Value)> lines)
    {
        ScoreTitle.Text = title;
        Score.Rect.Size = new(AnswerLayout.Width, AnswerLayout.TitleHeight + AnswerLayout.LineHeight * lines.Count);
        using var edit = Lines.Edit();
        foreach (var (text, value) in lines)
        {
            var line = edit.Create();
            (line.Text.Text, line.Value.Text) = (text, value);
        }
    }
}

public sealed class AnswerResultScoreLineUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
    public VelkText Value { get; } = mapper.Get<VelkText>("Value");
}
