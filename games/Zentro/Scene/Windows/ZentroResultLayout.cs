namespace GameScene.Zentro;

/// <summary>The places with the points of all rounds; after a round also with its coins, and what they have brought.</summary>
internal static class ZentroResultLayout
{
    /// <summary>A tower comes nearer to the camera than other games' winners.</summary>
    private const float AboveTower = 26;

    private const float Wider = 66;

    /// <summary>What a round has brought, beside the sum.</summary>
    private const float GainWidth = 24;

    private static readonly Vector2 CompanySize = new(126, 34);

    public static void Make(SceneObject window)
    {
        window.Veil().Hidden();
        ResultLayout.Make(window);
        window.AddReason();
        var heading = window.Find("Heading");
        heading.Rect.AnchoredPosition += new Vector2(-74, AboveTower);
        heading.Get<TallPlace>()!.Offset += new Vector2(0, AboveTower);
        var row = window.Find("Result/Player");
        var points = row.Box("Round Score", new(1, 0.5f), new(-42, 0), new(40, 32)).With(Build.Flat(Palette.Mist, 16));
        points.Text("Title", 13, Palette.Paper, new(0.5f, 1), new(0, 27), new(80, 18)).Outlined();
        points.Text("Current", 14, Palette.Quiet, new(0, 0.5f), new(6, 0), new(GainWidth, 20));
        points.Text("Total", 21, Palette.Ink, new(1, 0.5f), new(-5, 0), new(30, 28));
        row.Find("Coin").Hidden();
        row.Find("Score").Hidden();
        for (var i = 0; i < Constant.Companies.Count; i++)
            AddCompany(window, Constant.Companies[i], i);
    }

    /// <summary>They stand before the points.</summary>
    public static void AddCoins(SceneObject window)
    {
        var row = window.Find("Result/Player");
        foreach (var wider in new[] { row.Parent!.Rect, row.Rect })
            wider.Size += new Vector2(Wider, 0);
        row.Rect.AnchoredPosition += new Vector2(Wider / 2, 0);
        row.Find("Round Score").Rect.Size += new Vector2(GainWidth, 0);
        foreach (var added in new[] { "Coin", "Score" }.Select(row.Find))
        {
            added.Rect.AnchoredPosition -= new Vector2(Wider - 4, 0);
            added.Active = true;
        }
    }

    /// <summary>Below the players' plates, in the colour of the cards: who had the most of them, and what that brought.</summary>
    private static void AddCompany(SceneObject window, Company company, int number)
    {
        const int TallColumns = 3;
        var step = CompanySize + new Vector2(4);
        var x = (number - (Constant.Companies.Count - 1) / 2f) * step.X;
        var plate = window.Box($"{company}", new(0.5f, 1), new(x, -66), CompanySize).Centered().With(new TallPlace
        {
            At = new(0.5f, 1), Offset = new((number % TallColumns - 1) * step.X, -80 - number / TallColumns * step.Y),
        });
        plate.Base("Base", new Panel { Color = Companies.ColorOf(company), Radius = 10, RimWidth = 2, ShadowDrop = 2, ShadowBlur = 4 });
        plate.Text("Name", 11.5f, Palette.Paper, new(0.5f, 1), new(0, -2), CompanySize - new Vector2(12, 19)).Outlined();
        plate.Text("Most", 12, Palette.Paper, new(0.5f, 0), new(0, 2), CompanySize - new Vector2(12, 19)).Outlined();
        plate.Hidden();
    }
}
