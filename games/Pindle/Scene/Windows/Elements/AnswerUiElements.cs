/*
 * Holds the two banners of an answer and the paper with the score, each found by its path below
 * the mapper's root. AnswerBanner picks a banner, sets the side of the paper, and fills it through
 * SetScore before it reads Lines to animate them.
 */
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

    /// <summary>Below a rule: what somebody else gets.</summary>
    public AnswerResultScoreLineUiElements Apart { get; } = mapper.Child<AnswerResultScoreLineUiElements>("Score/Apart");

    /// <summary>Or else at the right edge.</summary>
    public bool IsScoreAtLeft
    {
        // The anchor goes to the upper left or upper right corner, and X of ScorePlace changes its
        // sign with it: a place of (-20, -100) at the right becomes (20, -100) at the left. The
        // size stays as SetScore left it.
        set => Score.Rect.Put(value ? Vector2.UnitY : Vector2.One, AnswerLayout.ScorePlace * new Vector2(value ? -1 : 1, 1), Score.Rect.Size);
    }

    /// <summary>The paper is as high as its lines need.</summary>
    public void SetScore(string title, IReadOnlyList<(string Text, string Value)> lines, (string Text, string Value)? apart = null)
    {
        ScoreTitle.Text = title;
        Apart.Root.Active = apart != null;
        (Apart.Text.Text, Apart.Value.Text) = apart ?? ("", "");
        // Three lines without apart need TitleHeight + 3 × LineHeight; apart adds ApartHeight
        // once.
        var height = AnswerLayout.TitleHeight + AnswerLayout.LineHeight * lines.Count + (apart != null ? AnswerLayout.ApartHeight : 0);
        Score.Rect.Size = new(AnswerLayout.Width, height);
        // Closed when the method returns, so the caller finds the new lines in Elements.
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
