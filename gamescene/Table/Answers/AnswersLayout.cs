namespace GameScene;

/// <summary>Answers stand side by side at the lower edge, below their question.</summary>
public static class AnswersLayout
{
    public const int MostButtons = 3;

    private const float Gap = 12;
    private const float Bottom = 18;

    private static readonly Vector2 ButtonSize = new(162, 50);

    public static void AddAnswers(this SceneObject window)
    {
        var answers = window.Cover("Answers");
        var room = new Vector2(MostButtons * ButtonSize.X + (MostButtons - 1) * Gap, ButtonSize.Y);
        var group = answers.Box("Buttons", new(0.5f, 0), new(0, Bottom), room)
            .With(new LayoutGroup { Axis = LayoutAxis.Horizontal, Spacing = Gap });
        var button = group.TextButton("Button", ButtonLook.Blue, new(0, 0.5f), default, ButtonSize);
        var label = button.Find("./Text").Rect;
        (label.AnchoredPosition, label.Size) = (new(0, 7), new(ButtonSize.X - 22, 24));
        button.Text(
            "Hint", 10, Palette.Paper, new(0.5f, 0), new(0, 7), new(ButtonSize.X - 20, 14), weight: FontWeight.Medium);
        answers.Text("Question", 16, Palette.Paper, new(0.5f, 0), new(0, Bottom + ButtonSize.Y + 7), new(500, 24)).Outlined();
        answers.TextButton("Back Button", ButtonLook.White, new(0.5f, 0), new(-168, Bottom + 6), new(104, 38), 15).WithKey();
    }
}
