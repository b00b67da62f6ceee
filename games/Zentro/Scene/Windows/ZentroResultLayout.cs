namespace GameScene.Zentro;

/// <summary>The places with their coins, and behind them the points: of this round, and of all.</summary>
internal static class ZentroResultLayout
{
    /// <summary>The winner's tower is that much higher than other games' pieces.</summary>
    public const float AboveTower = 76;

    private const float Wider = 66;

    private static readonly Vector2 CompanySize = new(126, 34);

    public static void Make(SceneObject window)
    {
        window.Veil().Hidden();
        ResultLayout.Make(window);
        var heading = window.Find("Winner").Rect;
        (heading.AnchoredPosition, heading.Size) = (heading.AnchoredPosition - new Vector2(74, 0), heading.Size - new Vector2(62, 0));
        window.AddReason();
        var list = window.Find("Result");
        var row = list.Find("Player");
        list.Rect.Size += new Vector2(Wider, 0);
        row.Rect.Size += new Vector2(Wider, 0);
        foreach (var moved in new[] { "Coin", "Score" })
            row.Find(moved).Rect.AnchoredPosition -= new Vector2(Wider - 4, 0);
        var points = row.Box("Round Score", new(1, 0.5f), new(-42, 0), new(64, 32)).With(Build.Flat(Palette.Mist, 16));
        points.Text("Title", 13, Palette.Paper, new(0.5f, 1), new(0, 27), new(80, 18)).Outlined();
        points.Text("Current", 14, Palette.Quiet, new(0, 0.5f), new(6, 0), new(24, 20));
        points.Text("Total", 21, Palette.Ink, new(1, 0.5f), new(-5, 0), new(30, 28));
        for (var i = 0; i < Constant.Companies.Count; i++)
            AddCompany(window, Constant.Companies[i], (i - (Constant.Companies.Count - 1) / 2f) * (CompanySize.X + 4));
    }

    /// <summary>Below the players' plates, in the colour of the cards: who had the most of them, and what that brought.</summary>
    private static void AddCompany(SceneObject window, Company company, float x)
    {
        var plate = window.Box($"{company}", new(0.5f, 1), new(x, -66), CompanySize).Centered();
        plate.Base("Base", new Panel { Color = Companies.ColorOf(company), Radius = 10, RimWidth = 2, ShadowDrop = 2, ShadowBlur = 4 });
        plate.Text("Name", 11.5f, Palette.Paper, new(0.5f, 1), new(0, -2), CompanySize - new Vector2(12, 19)).Outlined();
        plate.Text("Most", 12, Palette.Paper, new(0.5f, 0), new(0, 2), CompanySize - new Vector2(12, 19)).Outlined();
        plate.Hidden();
    }
}
