namespace GameScene.Pindle;

/// <summary>How a guess has ended, and below it where the points come from.</summary>
public sealed class AnswerUiElements : ElementSet
{
    public SceneObject Correct { get; private set; } = null!;
    public VelkText CorrectText { get; private set; } = null!;
    public SceneObject Incorrect { get; private set; } = null!;
    public VelkText IncorrectText { get; private set; } = null!;
    public SceneObject Score { get; private set; } = null!;
    public VelkText ScoreTitle { get; private set; } = null!;
    public UiLayout<AnswerResultScoreLineUiElements> Lines { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        (Correct, CorrectText) = (mapper.Get("Correct"), mapper.Get<VelkText>("Correct/Text"));
        (Incorrect, IncorrectText) = (mapper.Get("Incorrect"), mapper.Get<VelkText>("Incorrect/Text"));
        (Score, ScoreTitle) = (mapper.Get("Score"), mapper.Get<VelkText>("Score/Title"));
        Lines = mapper.Layout<AnswerResultScoreLineUiElements>("Score/Line", new VerticalLayouter(0));
    }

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

public sealed class AnswerResultScoreLineUiElements : ElementSet
{
    public VelkText Text { get; private set; } = null!;
    public VelkText Value { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        (Text, Value) = (mapper.Get<VelkText>("Text"), mapper.Get<VelkText>("Value"));
    }
}
