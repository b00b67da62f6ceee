/*
 * Builds the answer window's objects by code: a row with one template button, the question above
 * it and a back button. AnswersUiElements later finds them by their names, and Answers calls
 * SetSign for each button it creates.
 */
namespace GameScene;

/// <summary>Answers stand side by side at the lower edge, below their question.</summary>
public static class AnswersLayout
{
    public const int MostButtons = 3;

    private const float Gap = 12;
    private const float Bottom = 18;

    private const float SignSize = 20;

    private static readonly Vector2 ButtonSize = new(174, 50);

    public static void AddAnswers(this SceneObject window)
    {
        var answers = window.Cover("Answers");
        // Wide enough for a full row: 3 * 174 + 2 * 12 = 546, by 50 high.
        var room = new Vector2(MostButtons * ButtonSize.X + (MostButtons - 1) * Gap, ButtonSize.Y);
        var group = answers.Box("Buttons", new(0.5f, 0), new(0, Bottom), room)
            .With(new LayoutGroup { Axis = LayoutAxis.Horizontal, Spacing = Gap });
        var button = group.TextButton("Button", ButtonLook.Blue, new(0, 0.5f), default, ButtonSize);
        button.Text("Hint", 11.5f, Palette.Paper, Build.Middle, default, default);
        button.Picture("Sign", null, new(0, 0.5f), new(15, 0), new(SignSize));
        // The hint was made without place or size; this call gives it both, and hides the empty
        // sign.
        SetSign(button, null);
        answers.Text("Question", 16, Palette.Paper, new(0.5f, 0), new(0, Bottom + ButtonSize.Y + 7), new(500, 24)).Outlined();
        answers.TextButton("Back Button", ButtonLook.White, new(0.5f, 0), new(-196, Bottom + 6), new(104, 38), 15).WithKey();
    }

    /// <summary>The words make room for it.</summary>
    /// <param name="hasHint">Otherwise the words stand in the middle.</param>
    public static void SetSign(SceneObject button, Sprite? sign, bool hasHint = true)
    {
        var picture = button.Find("Sign");
        (picture.Active, picture.Get<Image>()!.Sprite) = (sign != null, sign);
        // With a sign the words lose 26 of their width, 124 instead of 150, and move right by half
        // of that, 13, so their right edge stays where it was.
        var room = sign != null ? SignSize + 6 : 0;
        Put("./Text", hasHint ? 8 : 0, 24);
        Put("Hint", -13, 16);

        void Put(string text, float height, float size)
        {
            var rect = button.Find(text).Rect;
            (rect.AnchoredPosition, rect.Size) = (new(room / 2, height), new(ButtonSize.X - 24 - room, size));
        }
    }
}
