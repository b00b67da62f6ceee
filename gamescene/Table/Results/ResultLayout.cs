namespace GameScene;

/// <summary>
/// The places at the right edge, one plate for each player, and in a tall window below the winner. The rest of the picture belongs to the winner.
/// </summary>
public static class ResultLayout
{
    public const int MostRows = 8;

    /// <summary>That much higher stands a heading with a reason below it.</summary>
    public const float ReasonHeight = 44;

    private const float Gap = 5;

    /// <summary>Below the middle: eight rows, too, leave room for the menu above them.</summary>
    private const float Lower = -20;

    /// <summary>From the middle of the winner to the heading above.</summary>
    private const float Above = 110;

    private static readonly Vector2 RowSize = new(290, 44);

    /// <summary>In a tall window, of the button and of the list above it.</summary>
    private static readonly Vector2 TallButton = new(0, 39);
    private static readonly Vector2 TallList = new(0, 268);

    /// <summary>In a tall window, from the lower edge to above the longest list.</summary>
    public static float TallHeight => (TallList.Y + (MostRows * (RowSize.Y + Gap) + Gap) / 2) * TallResult.Factor;

    public static void Make(SceneObject window)
    {
        window.Add(new TallResult());
        window.Box("Heading", Build.Middle, new(-78, 66), new(290, 40)).AtWinner(Above)
            .Text("Winner", 26, Palette.Paper, Build.Middle, default, new(290, 40)).Outlined().Hidden();
        var list = window.Box("Result", new(1, 0.5f), new(-16, Lower), new(RowSize.X, MostRows * (RowSize.Y + Gap) - Gap))
            .With(new LayoutGroup { Axis = LayoutAxis.Vertical, Spacing = Gap })
            .With(new TallPlace { At = new(0.5f, 0), Offset = TallList });
        AddRow(list);
        window.TextButton("Back Button", ButtonLook.Blue, new(0.5f, 0), new(-78, 18), new(160, 42)).WithKey()
            .With(new TallPlace { At = new(0.5f, 0), Offset = TallButton });
    }

    /// <summary>In a tall window it stands so far above the middle of the winner.</summary>
    public static SceneObject AtWinner(this SceneObject part, float above) =>
        part.With(new TallPlace { At = WinnerFrame.AboveList, Offset = new(0, above) });

    /// <summary>Below the heading, why the first has won, which <see cref="ResultWindow{TUi}.GetReason"/> says.</summary>
    public static void AddReason(this SceneObject window)
    {
        var reason = window.Find("Winner").Box("Reason", new(0.5f, 0), new(0, -ReasonHeight), new(256, ReasonHeight));
        reason.Box("Base", Build.Middle, default, reason.Rect.Size).With(Build.Plate(Palette.Title, 10)).Add(new FittedPlate { Margins = new(16, 8) });
        reason.Text("Text", 13, Palette.Paper, Build.Middle, default, new(236, 40)).Wrapped(VerticalAlignment.Middle)
            .With(new BalancedLines { Widest = 236 });
    }

    private static void AddRow(SceneObject list)
    {
        var row = list.Box("Player", new(0, 1), default, RowSize).Centered();
        row.Cover("Plate").With(Build.Paper());
        row.Cover("Self").With(Build.Flat(Palette.Mine));
        row.Text("Rank", 22, Palette.Quiet, new(0, 0.5f), new(12, 0), new(28, 32));
        row.Avatar("Avatar", new(0, 0.5f), new(44, 0), 40);
        row.Picture("Rank 1st", Signs.Crown, new(0, 1), new(33, 11), new(26), SeatLayout.Gold.Lower).Centered()
            .Transform.LocalRotation = Rotation.Euler(0, 0, 20);
        row.Text("Name", 17, Palette.Ink, new(0, 0.5f), new(92, 0), new(94, 26), HorizontalAlignment.Left);
        row.Box("Coin", new(1, 0.5f), new(-80, 0), new(13))
            .With(new Panel { Color = SeatLayout.Gold.Upper, LowerColor = SeatLayout.Gold.Lower });
        row.Text("Score", 22, Palette.Ink, new(1, 0.5f), new(-40, 0), new(36, 32), HorizontalAlignment.Left);
        row.Box("OK", new(1, 0.5f), new(-10, 0), new(26)).With(Build.Flat(Color.Hex("3CB54A")))
            .Picture("Sign", Signs.Check, Build.Middle, default, new(18));
        row.Balloon("Chat Message", new(0, 0.5f), new(-24, -4), HorizontalAlignment.Right);
    }
}
