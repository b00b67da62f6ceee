namespace GameScene.Pindle;

/// <summary>In the middle: right or wrong, and the points line by line.</summary>
internal static class AnswerLayout
{
    public const float LineHeight = 25;
    public const float TitleHeight = 40;

    public const float Width = 300;

    public static void Make(SceneObject window)
    {
        var answer = window.Cover("Answer Result");
        AddBanner("Correct", Palette.Orange, Signs.Check);
        AddBanner("Incorrect", Palette.Title, Signs.Close);
        var score = answer.Box("Score", new(0.5f, 0.5f), new(0, 24), new(Width, TitleHeight));
        score.Rect.SetPivotWithKeepingPosition(0.5f, 1);
        score.With(Build.Paper(18)).Text("Title", 14, Palette.Quiet, new(0.5f, 1), new(0, -9), new(Width - 30, 20));
        var line = score.Box("Line", new(0.5f, 1), new(0, -TitleHeight + 8), new(Width - 36, LineHeight));
        line.Text("Text", 15, Palette.Ink, new(0, 0.5f), default, new(Width - 90, LineHeight), HorizontalAlignment.Left);
        line.Text("Value", 18, Palette.Ink, new(1, 0.5f), default, new(48, LineHeight), HorizontalAlignment.Right);
        score.Hidden();

        void AddBanner(string name, Shade plate, Sprite sign)
        {
            var banner = answer.Box(name, Build.Middle, new(0, 70), new(430, 70)).Centered().With(Build.Plate(plate));
            banner.Picture("Sign", sign, new(0, 0.5f), new(20, 0), new(36));
            banner.Text("Text", 24, Palette.Paper, Build.Middle, new(22, 0), new(330, 58)).Wrapped(VerticalAlignment.Middle);
            banner.Hidden();
        }
    }
}
