namespace GameScene.Zentro;

/// <summary>The places with their coins, and behind them the points: of this round, and of all.</summary>
internal static class ZentroResultLayout
{
    private const float Wider = 70;

    public static void Make(SceneObject window)
    {
        ResultLayout.Make(window);
        var list = window.Find("Result");
        list.Rect.Size += new Vector2(Wider, 0);
        var row = list.Find("Player");
        row.Rect.Size += new Vector2(Wider, 0);
        foreach (var moved in new[] { "Coin", "Score" })
            row.Find(moved).Rect.AnchoredPosition -= new Vector2(Wider, 0);
        var points = row.Box("Round Score", new(1, 0.5f), new(-42, 0), new(66, 32)).With(Build.Flat(Palette.Mist, 16));
        points.Text("Title", 11.5f, Palette.Quiet, new(0.5f, 1), new(0, 13), new(64, 14));
        points.Text("Current", 15, Palette.Quiet, new(0, 0.5f), new(6, 0), new(24, 20));
        points.Text("Total", 21, Palette.Ink, new(1, 0.5f), new(-6, 0), new(32, 28));
    }
}
