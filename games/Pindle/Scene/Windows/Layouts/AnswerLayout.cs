namespace GameScene.Pindle;

/// <summary>Above the face: right or wrong. Beside it the points, line by line.</summary>
internal static class AnswerLayout
{
    public const float LineHeight = 23;
    public const float TitleHeight = 36;

    public const float Width = 236;

    public static void Make(SceneObject window)
    {
        var answer = window.Cover("Answer Result");
        AddBanner("Correct", Palette.Orange, Signs.Check);
        AddBanner("Incorrect", Palette.Title, Signs.Close);
        var score = answer.Box("Score", Vector2.One, new(-8, -234), new(Width, TitleHeight));
        score.With(Build.Paper(18)).Text("Title", 14, Palette.Quiet, new(0.5f, 1), new(0, -9), new(Width - 24, 20));
        var line = score.Box("Line", new(0.5f, 1), new(0, -TitleHeight + 8), new(Width - 32, LineHeight));
        line.Text("Text", 15, Palette.Ink, new(0, 0.5f), default, new(Width - 78, LineHeight), HorizontalAlignment.Left);
        line.Text("Value", 18, Palette.Ink, new(1, 0.5f), default, new(42, LineHeight), HorizontalAlignment.Right);
        score.Hidden();

        void AddBanner(string name, Shade plate, Sprite sign)
        {
            var banner = answer.Box(name, new(0.5f, 1), new(0, -5), new(400, 58)).Centered().With(Build.Plate(plate));
            banner.Picture("Sign", sign, new(0, 0.5f), new(20, 0), new(32));
            banner.Text("Text", 21, Palette.Paper, Build.Middle, new(22, 0), new(310, 50)).Wrapped(VerticalAlignment.Middle);
            banner.Hidden();
        }
    }
}
