namespace GameScene.Tumbrix;

/// <summary>
/// The seats at both sides, what can be done at the lower edge, what is told at the upper one. The rest belongs to the pile. The later, the higher it lies.
/// </summary>
internal static class InGameLayout
{
    /// <summary>What is told stands below whose turn it is, from the upper edge.</summary>
    public const float Told = 49;

    /// <summary>Of what stands at the lower edge.</summary>
    public const float Bottom = 13;

    private const float SeatHeight = 41;

    /// <summary>The plates are higher than those of other games, and would touch the time.</summary>
    private const float BelowTime = 5;

    public static void Make(SceneObject window)
    {
        AddSymbol(window);
        window.AddAudiences();
        window.AddTurnFrame();
        window.AddSeatColumn("Players Left", HorizontalAlignment.Left, AddCounts);
        window.AddSeatColumn("Players Right", HorizontalAlignment.Right, AddCounts);
        foreach (var column in new[] { "Players Left", "Players Right" })
            window.Find(column).Rect.AnchoredPosition -= new Vector2(0, BelowTime);
        window.AddTurnLine();
        window.SelfOtherBalloon("Navi", new(0.5f, 1), new(0, -Told));
        ChoosingLayout.Make(window);
        PlacingLayout.Make(window);
        OutcomeLayout.Make(window);
        window.Description("Desc", new(0.5f, 0), new(0, Bottom));
        AddSoloDescription(window);
        AddSpinner(window);
    }

    /// <summary>How many chests are left, and how many of the others' were knocked down.</summary>
    private static void AddCounts(SceneObject seat)
    {
        seat.Rect.Size = new(SeatLayout.Size.X, SeatHeight);
        seat.Find("Name").Rect.Size = new(106, 19);
        AddCount("Minus Sign", Signs.LostChest, seat.Text("Minus", 12.5f, Palette.Ink, Vector2.Zero, default, default, HorizontalAlignment.Left), 0, 22);
        AddCount("Chest", Signs.Chest, seat.Find("Score"), 39, 18);

        void AddCount(string sign, Sprite picture, SceneObject count, float aside, float width)
        {
            var left = SeatLayout.TextLeft - 2 + aside;
            // One of them is as yellow as the own plate.
            if (sign == "Chest")
                seat.Box("Chest Tile", Vector2.Zero, new(left - 1.5f, 3), new(16, 15)).With(Build.Flat(Palette.Paper, 4));
            seat.Picture(sign, picture, Vector2.Zero, new(left, 4), new(13), Palette.Ink);
            count.Rect.Put(Vector2.Zero, new(left + 14.5f, 2), new(width, 17));
            count.Get<Label>()!.Horizontal = HorizontalAlignment.Left;
        }
    }

    /// <summary>Over everybody who can be lifted.</summary>
    private static void AddSymbol(SceneObject window)
    {
        var symbol = window.Press("3D Scene Symbol", Vector2.Zero, default, new(24));
        symbol.Base("Base", Build.Paper());
        symbol.Text("Text", 15, Palette.Ink, Build.Middle, default, new(20, 20));
        symbol.Hidden();
    }

    private static void AddSoloDescription(SceneObject window)
    {
        var plate = window.Box("Solo Desc", new(0, 1), new(7, -98 - BelowTime), new(SeatLayout.Size.X, 28)).With(Build.Plate(Palette.Title));
        plate.Text("Text", 12, Palette.Paper, Build.Middle, default, new(SeatLayout.Size.X - 18, 24));
        plate.Hidden();
    }

    /// <summary>The host takes long to find out what falls.</summary>
    private static void AddSpinner(SceneObject window) =>
        window.Box("Spinner", Build.Middle, default, new(50)).Centered().With(Build.Paper())
            .Picture("Sign", Signs.Clock, Build.Middle, default, new(30), Palette.Number).Parent!.Hidden();
}
