/*
 * Builds the tree of interface objects that lies over the table. Make is the entry and calls one
 * method for each kind of piece; most pieces start hidden until the window has something to show.
 * InGameUiElements looks the pieces up by the names given here, so a name has to change in both
 * places. Wherever a side is an index, 0 is the near player, followed by left, far and right,
 * while the names count from 1.
 */
namespace GameScene.Zentro;

/// <summary>A plate for each player at their side of the table, and everything that follows cards. The middle belongs to the table.</summary>
internal static class InGameLayout
{
    /// <summary>Towards the table: from near, left, far and right.</summary>
    public static IReadOnlyList<Vector2> Forward { get; } = [new(0, 6), new(0, -3), new(0, -3), new(0, -3)];

    /// <summary>The own plate is in a corner, the others where their players sit beyond the table, also in a high window.</summary>
    private static readonly (Vector2 At, Vector2 Offset)[] Seats =
        [(Vector2.Zero, new(Edge, Edge)), (new(0.5f, 1), new(-261, -52)), (new(0.5f, 1), new(-30, -52)), (new(0.5f, 1), new(192, -52))];

    /// <summary>From the corner to the own plate.</summary>
    public const float Edge = 8;

    /// <summary>One for each other player.</summary>
    public const int LastMoves = 3;

    /// <summary>
    /// The step between the lines of the last moves, and the base of the height of their paper.
    /// </summary>
    private const float LineHeight = 13.5f;

    /// <summary>Of the canvas that the table fills.</summary>
    private const float TableHeight = 450;

    private static readonly Vector2 ButtonSize = new(176, 38);

    /// <summary>
    /// Three lines give 13.5 * 3 + 5 = 45.5.
    /// </summary>
    public static float HeightOfMoves(int lines) => LineHeight * lines + 5;

    public static void Make(SceneObject window)
    {
        AddSeat(window, 0);
        // It has the height of the table and not of the window, so its upper edge, where the other
        // seats hang, stays 225 above the middle however high the window is. The own seat is
        // outside it and stays in sight when the window fades this group.
        var beyond = window.Box("Beyond", Build.Middle, default, new(0, TableHeight)).With(new UiGroup());
        for (var side = 1; side < Seats.Length; side++)
            AddSeat(beyond, side);
        // The counts belong to the window and not to the group beyond, so they don't fade with it.
        for (var side = 0; side < Seats.Length; side++)
            AddCount(window, side);
        var cost = window.Box("Cost", Build.Middle, default, new(70, 34)).Centered();
        cost.Text("Text", 26, Palette.Paper, Build.Middle, new(-9, 0), new(40, 34), HorizontalAlignment.Right).Outlined();
        cost.Coin(new(0.5f, 0.5f), new(22, 0), 17);
        cost.Hidden();
        // Both notes are patterns: the window shows copies of them and leaves these hidden. The
        // narrow one is for a card, the wide one holds a single line over the market.
        AddNote(window, "Reason", 62);
        AddNote(window, "Refusal", 270);
        window.AddTurnLine();
        window.AddAudiences();
        AddRule(window);
        AddPayday(window);
        AddLastMoves(window);
        // Both balloons have the same place, so only one should have words at a time, as
        // ControllerRunner does it.
        AddGuide(window, "Draw Navi");
        AddGuide(window, "Hand Navi");
        // The buttons are 38 high and their places 46 apart, which leaves a gap of 8.
        AddAreaButton(window, "Market Button", 54);
        AddAreaButton(window, "Established Button", 8);
    }

    private static void AddSeat(SceneObject parent, int side)
    {
        var (at, offset) = Seats[side];
        var seat = parent.AddSeat($"Player {side + 1}", at, offset);
        seat.Coin(Vector2.Zero, new(SeatLayout.TextLeft, 4), 13);
        // The score moves to the lower left, beside the coin. Its place is set with the pivot in
        // the corner; only then does the pivot go to the middle of the left edge, so that scaling
        // starts there and the text stays where it is.
        var coins = seat.Find("Score");
        (coins.Rect.AnchorMin, coins.Rect.AnchorMax, coins.Rect.Pivot) = (Vector2.Zero, Vector2.Zero, new(0, 0));
        (coins.Rect.AnchoredPosition, coins.Rect.Size) = (new(SeatLayout.TextLeft + 18, 0), new(34, 20));
        (coins.Get<Label>()!.Size, coins.Get<Label>()!.Horizontal) = (16, HorizontalAlignment.Left);
        coins.Rect.SetPivotWithKeepingPosition(0, 0.5f);

        var points = seat.Box("Round Score", Vector2.One, new(-5, -3), new(29, 16)).With(Build.Flat(Palette.Title.Upper));
        points.Text("Points", 12, Palette.Paper, Build.Middle, default, new(26, 16));
        // The anchor tells the own seat from the others. The near one, with Y 0, has its choice 26
        // above the plate; the others hang from the top and have it 19 below, towards the table.
        var choice = seat.Box("Choice", at.Y == 0 ? new(0.5f, 1) : new(0.5f, 0), new(0, at.Y == 0 ? 26 : -19), new(SeatLayout.Size.X, 18)).Centered();
        choice.Base("Base", Build.Plate(Palette.Title));
        choice.Text("Text", 12, Palette.Paper, Build.Middle, default, new(SeatLayout.Size.X - 12, 17));
    }

    /// <summary>How many cards of a company a player has, while they are counted.</summary>
    private static void AddCount(SceneObject window, int side)
    {
        var count = window.Box($"Player {side + 1} Count", Build.Middle, default, new(44)).Centered();
        count.Base("Base", new Panel { RimWidth = 3, ShadowDrop = 2.2f, ShadowBlur = 5 });
        count.Text("Text", 26, Palette.Paper, Build.Middle, default, new(38, 34)).Outlined();
        count.Hidden();
    }

    /// <summary>Beside the own hand.</summary>
    private static void AddRule(SceneObject window)
    {
        var room = new Vector2(268, 84);
        // The left edge comes to 268 + 6 from the right side. With the pivot moved to that edge,
        // the smaller size set next takes away from the right only, and the rule ends 6 before the
        // corner.
        var rule = window.Description("Rule", new(1, 0), new(GuidePieces.DescriptionSize.X - room.X - 6, 6));
        rule.Rect.SetPivotWithKeepingPosition(0, 0);
        rule.Rect.Size = room;
        var text = rule.Find("./Text");
        text.Rect.Size = room - new Vector2(30, 12);
        // Has to follow the size of the text, here 238, or the lines would be balanced for another
        // width.
        text.Get<BalancedLines>()!.Widest = text.Rect.Size.X;
    }

    /// <summary>In the place of whose turn it is.</summary>
    private static void AddPayday(SceneObject window)
    {
        var payday = window.Box("Payday", new(0.5f, 1), new(0, -4), new(460, 43)).Centered();
        payday.Base("Base", new Panel { Radius = 16, RimWidth = 2.5f, ShadowDrop = 2.2f, ShadowBlur = 5 });
        payday.Text("Company", 17, Palette.Paper, new(0.5f, 1), new(0, -3), new(430, 21)).Outlined();
        payday.Text("Text", 14, Palette.Paper, new(0.5f, 0), new(0, 3), new(440, 18)).Outlined();
        payday.Hidden();
    }

    /// <summary>In the corner that nobody sits at.</summary>
    private static void AddLastMoves(SceneObject window)
    {
        var moves = window.Box("Last Moves", new(0, 1), new(8, -4), new(274, HeightOfMoves(LastMoves))).With(Build.Paper(10))
            .With(new TallSize { Larger = 1.7f }).With(new TallPlace { At = new(0, 1), Offset = new(241, -92) });
        // The third line begins at -2 - 13.5 * 2 = -29 and is 15 high, so it ends at 44 and just
        // fits the paper of 45.5.
        for (var i = 0; i < LastMoves; i++)
            moves.Text($"Line {i + 1}", 11.5f, Palette.Quiet, new(0, 1), new(10, -2 - LineHeight * i), new(256, 15), HorizontalAlignment.Left);
        moves.Hidden();
    }

    /// <summary>
    /// The width decides where the words wrap: 62 leaves 52 for them, 270 leaves 260.
    /// </summary>
    private static void AddNote(SceneObject window, string name, float width)
    {
        var note = window.Box(name, Build.Middle, default, new(width, 42)).Centered();
        note.Box("Base", Build.Middle, default, new(width, 20)).With(Build.Plate(Palette.Title, 8)).Add(new FittedPlate { Margins = new(10, 6) });
        note.Text("Text", 11.5f, Palette.Paper, Build.Middle, default, new(width - 10, 42)).Wrapped(VerticalAlignment.Middle)
            .With(new BalancedLines { Widest = width - 10 });
        note.Hidden();
    }

    /// <summary>Beside the own hand, also while it pulses; it speaks of the whole table, so it points at nothing.</summary>
    private static void AddGuide(SceneObject window, string name)
    {
        var room = new Vector2(230, 48);
        // Placed like the rule: the left edge is at 230 + 24 from the right side and stays there
        // while the size shrinks. The pivot goes to the centre last, so that a pulse grows evenly
        // to all sides.
        var guide = window.GuideBalloon(name, new(1, 0), new(GuidePieces.BalloonSize.X - room.X - 24, 16));
        guide.Rect.SetPivotWithKeepingPosition(0, 0.5f);
        guide.Rect.Size = room;
        guide.Rect.SetPivotWithKeepingPosition(0.5f, 0.5f);
        guide.Find("Tip").Active = false;
        var text = guide.Find("./Text");
        text.Rect.Size = room - new Vector2(40, 12);
        text.Get<BalancedLines>()!.Widest = text.Rect.Size.X;
    }

    /// <summary>As large as the letters beside it.</summary>
    private static void Coin(this SceneObject parent, Vector2 at, Vector2 offset, float size) => parent.Box("Coin", at, offset, new(size)).With(
        new Panel { Color = SeatLayout.Gold.Upper, LowerColor = SeatLayout.Gold.Lower, RimWidth = size * 0.12f, RimColor = Color.Hex("B56A08") });

    private static void AddAreaButton(SceneObject window, string name, float height)
    {
        var button = window.TextButton(name, ButtonLook.Blue, new(1, 0), new(-10, height), ButtonSize);
        // The label moves up to make room for the hint below it.
        button.Find("./Text").Rect.AnchoredPosition = new(0, 6);
        button.Text("Hint", 11.5f, Palette.Paper, Build.Middle, new(0, -10), ButtonSize - new Vector2(20, 22));
        button.Ring("Active", ButtonSize.Y / 2, 2).Hidden();
    }
}
