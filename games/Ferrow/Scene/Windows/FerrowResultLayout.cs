namespace GameScene.Ferrow;

/// <summary>The usual list of places, wide enough for what decides between equals. The winner's square lies at its left.</summary>
internal static class FerrowResultLayout
{
    /// <summary>From the middle of the window to that of the winner.</summary>
    public const float WinnerX = -252;
    public const float WinnerY = -12;

    /// <summary>The winner's row is larger than the others.</summary>
    private const float WinnerGrows = 12;

    /// <summary>How much wider a row is than usual.</summary>
    private const float More = 192;
    private const float NameGrows = 14;

    /// <summary>Between two rows. As many as there can be have room below the time.</summary>
    private const float Gap = 2;
    private const float RowHeight = 42;
    private const float HeadingWidth = 54;
    private const float HeadingHeight = 30;
    private const float Lower = 32;

    public static void Make(SceneObject window)
    {
        var row = MakeWide(window);
        AddStats(row, 194);
        AddHeadings(
            window, (FerrowText.ResultAverageTimeWithNewLine, 238), (FerrowText.ResultWrong, 308), (FerrowText.ResultWon, 361),
            (FerrowText.ResultPoints, 413));
        var won = row.Box("Won", new(1, 0.5f), new(-104, 0), new(36, 26));
        won.Picture("Sign", Signs.Crown, new(0, 0.5f), default, new(17), SeatLayout.Gold.Lower);
        won.Text("Value", 16, Palette.Ink, new(1, 0.5f), default, new(17, 24), HorizontalAlignment.Left);
    }

    public static void MakeTimeAttack(SceneObject window)
    {
        var row = MakeWide(window);
        row.Text("Date", 12, Palette.Quiet, new(0, 0.5f), new(216, 0), new(100, 18), HorizontalAlignment.Left);
        AddStats(row, 312);
        AddHeadings(window, (FerrowText.ResultAverageTimeWithNewLine, 356), (FerrowText.ResultWrong, 426));
        row.Find("Coin").Active = false;
    }

    private static SceneObject MakeWide(SceneObject window)
    {
        ResultLayout.Make(window);
        var heading = window.Find("Heading");
        heading.Rect.AnchoredPosition = new Vector2(WinnerX, 172);
        heading.Get<TallPlace>()!.Offset = new Vector2(0, 132);
        window.Find("./Back Button").Rect.AnchoredPosition = new Vector2(WinnerX, 38);
        var winner = window.Avatar("Champion", Build.Middle, new(WinnerX, WinnerY), 104).AtWinner(0);
        winner.Find("Base").Get<Panel>()!.RimWidth = 6;
        winner.Picture("Crown", Signs.Crown, new(0.5f, 1), new(0, 32), new(44), SeatLayout.Gold.Lower);

        // What is said beside the rows can be read over it.
        winner.Transform.MoveToBack();
        var row = window.Find("Result/Player");
        var list = row.Parent!;
        row.Rect.Size = new Vector2(row.Rect.Size.X + More, RowHeight);
        row.Find("Name").Rect.Size += new Vector2(NameGrows, 0);
        row.Rect.AnchoredPosition += new Vector2(More / 2, 0);
        list.Get<LayoutGroup>()!.Spacing = Gap;

        // Who has seen enough: on the picture, as it is no column of the score.
        var seen = row.Find("OK").Rect;
        (seen.AnchorMin, seen.AnchorMax, seen.Pivot, seen.AnchoredPosition) = (new(0, 0.5f), new(0, 0.5f), new(0.5f), new(80, -13));
        seen.LocalScale = new Vector3(0.65f);
        list.Rect.Size = new Vector2(row.Rect.Size.X, ResultLayout.MostRows * (row.Rect.Size.Y + Gap) - Gap);
        list.Rect.AnchoredPosition = new Vector2(list.Rect.AnchoredPosition.X - WinnerGrows, -Lower);
        return row;
    }

    /// <summary>Above the first of so many rows, from the middle of the list.</summary>
    public static float HeadingsY(int rows) => (rows - 1) * (RowHeight + Gap) / 2 + RowHeight / 2 + 19;

    /// <param name="headings">Each with the middle of its column, from the left of a row.</param>
    private static void AddHeadings(SceneObject window, params ReadOnlySpan<(FerrowText Text, float Middle)> headings)
    {
        var row = window.Find("Result/Player").Rect;
        var line = window.Find("Result").Box("Headings", Build.Middle, default, new(row.Size.X, HeadingHeight));
        foreach (var (text, middle) in headings)
        {
            line.Text($"{text}", 11.5f, Palette.Ink, new(0, 0.5f), new(middle - HeadingWidth / 2, 0), new(HeadingWidth, HeadingHeight))
                .Wrapped(VerticalAlignment.Bottom);
        }
        line.Active = false;
    }

    private static void AddStats(SceneObject row, float left)
    {
        var stats = row.Box("Stats", new(0, 0.5f), new(left, 0), new(130, 40));
        stats.AddTime(new(0, 0.5f), new(14, 0), 18);
        var wrong = stats.Box("NG", new(1, 0.5f), new(0, 0), new(34, 26));
        wrong.Picture("Sign", Signs.Close, new(0, 0.5f), default, new(15), InGameLayout.Wrong);
        wrong.Text("Value", 16, Palette.Quiet, new(1, 0.5f), default, new(17, 24), HorizontalAlignment.Left);
    }
}
