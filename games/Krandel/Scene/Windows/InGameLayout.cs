/*
 * Builds the objects of the in-game window in code, with anchors, offsets and sizes as plain
 * numbers. Make is the entry: it adds plates, numbers and marks under "Seats", then the notes, the
 * texts and answers below, and the banners, each through a small helper. InGameUiElements finds
 * these objects by the same names and paths, so Make has to run before it, and a new name here
 * needs the same change there. Most pieces start hidden, and InGameWindow shows them when the game
 * gets there.
 */
namespace GameScene.Krandel;

/// <summary>A plate for each player beside what lies at their seat, and the notes in the lower corners. The middle belongs to the table.</summary>
internal static class InGameLayout
{
    /// <summary>
    /// As wide as a plate. Strip adds 10.5 to half the plate's height, which is half of these 19
    /// and a gap of 1, so another height needs another number there.
    /// </summary>
    public static readonly Vector2 StripSize = new(SeatLayout.Size.X, 19);

    /// <summary>From the middle of a plate to the strip above it, in which its player is heard of.</summary>
    public static readonly Vector2 Strip = new(0, SeatLayout.Size.Y / 2 + 10.5f);

    /// <summary>From the middle of the strip to that of its right half.</summary>
    private static readonly Vector2 HalfStrip = new(StripSize.X / 4 + 0.5f, 0);

    public static void Make(SceneObject window)
    {
        var seats = window.Cover("Seats");
        seats.Add<SeatsOnTable>();
        for (var seat = 1; seat <= Constant.MaxPlayers; seat++)
            AddSeat(seats, $"Player {seat}");
        // A loop of its own, so that the numbers come after all the plates among the children of
        // "Seats".
        for (var seat = 1; seat <= Constant.MaxPlayers; seat++)
            AddNumber(seats, $"Number {seat}");
        // With a width of 66 the marks reach from -68 to -2 and from 2 to 68, a gap of 4. The left
        // one belongs to the first card of the hand, as ShowMarks counts them.
        AddMark(seats, "Left Mark", -35);
        AddMark(seats, "Right Mark", 35);
        AddPill(seats, "Prizes", default, new(180, 19));
        window.AddTurnLine();
        window.AddAudiences();
        AddNote(window, TallNotes.Rule, new(0, 1), new(8, -6), new(276, 40));
        AddNote(window, TallNotes.Bets, new(1, 0), new(-6, 73), new(200, 38));
        var below = window.Cover(TallNotes.Below);
        below.Rect.Pivot = new(0.5f, 0);
        AddTale(below, "Tale");
        AddTale(below, "News");
        below.AddAnswers();

        // Beside three answers, too.
        var back = below.Find("Answers/Back Button");
        // The button is one of the things AddAnswers makes, so this has to follow that call.
        back.Rect.AnchoredPosition = new(-340, 24);
        back.InsertParentObject(TallNotes.WayBack);
        window.Add(new TallNotes());
        window.PhaseTitle(TallNotes.Phase, new(0.5f, 1), new(0, -56));
        AddRound(window);
        AddMaxNumber(window);
    }

    private static void AddSeat(SceneObject window, string name)
    {
        var seat = window.AddSeat(name, Build.Middle, default);
        seat.Coin(new(SeatLayout.TextLeft, 4), 13);
        // Zero anchors and pivot make the offset count from the plate's lower left corner. The
        // coin is 13 wide from TextLeft, so the number, at 16, begins 3 after it.
        var medals = seat.Find("Score");
        (medals.Rect.AnchorMin, medals.Rect.AnchorMax, medals.Rect.Pivot) = (Vector2.Zero, Vector2.Zero, Vector2.Zero);
        (medals.Rect.AnchoredPosition, medals.Rect.Size) = (new(SeatLayout.TextLeft + 16, 0), new(28, 20));
        (medals.Get<Label>()!.Size, medals.Get<Label>()!.Horizontal) = (16, HorizontalAlignment.Left);
        medals.Centered();
        // Medals of 11 in steps of 10 overlap by 1: three of them end at 2 * 10 + 11 = 31, the
        // width of this box. A higher RaiseMax needs a wider one.
        var bet = seat.Box("Bet Value", Vector2.Zero, new(SeatLayout.TextLeft + 40, 5), new(31, 11)).Centered();
        for (var medal = 1; medal <= Constant.RaiseMax; medal++)
            bet.Box($"{medal}", new(0, 0.5f), new(10 * (medal - 1), 0), new(11)).With(Gold(11));
        bet.Hidden();
        seat.Picture("Player Vote", Signs.Medal, Vector2.One, new(-5, -3), new(16), Palette.Blue.Upper).Hidden();
        // The two halves fill the strip with a gap of 2. For a width of 100 the middles are at
        // -25.5 and 25.5 and each is 49 wide: from -50 to -1, and from 1 to 50.
        AddPill(seat, "Choice 1", Strip - HalfStrip, StripSize - 2 * HalfStrip);
        AddPill(seat, "Choice 2", Strip + HalfStrip, StripSize - 2 * HalfStrip);
        // Lies over the whole strip, where the two pills are as well, and is 5 higher. AskWhom
        // shows it for those who can be supported and hides it again when the question ends.
        var vote = seat.TextButton("Vote Button", ButtonLook.Blue, Build.Middle, Strip, StripSize + new Vector2(0, 5), 12);
        vote.Ring("Active", StripSize.Y / 2 + 3, 2).Hidden();
        vote.Hidden();
    }

    private static void AddPill(SceneObject parent, string name, Vector2 place, Vector2 size)
    {
        // PillUiElements looks for the children "Base" and "Text", so numbers and marks, which are
        // read through it too, must have both.
        var pill = parent.Box(name, Build.Middle, place, size).Centered();
        pill.Base("Base", Build.Plate(Palette.Paper));
        pill.Text("Text", 11.5f, Palette.Ink, Build.Middle, default, size - new Vector2(10, 2));
        pill.Hidden();
    }

    /// <summary>What a card counts in the showdown.</summary>
    private static void AddNumber(SceneObject window, string name)
    {
        // Wide enough for more than one number, because ShowSum writes a whole sum such as
        // "3+12=15" into it.
        var number = window.Box(name, Build.Middle, default, new(84, 25)).Centered();
        number.Base("Base", Build.Plate(Palette.Title, 12));
        number.Text("Text", 19, Palette.Paper, Build.Middle, default, new(78, 24));
        number.Hidden();
    }

    /// <summary>Over a card of the own hand: whether it stays.</summary>
    private static void AddMark(SceneObject window, string name, float x)
    {
        var mark = window.Box(name, Build.Middle, new(x, 0), new(66, 19)).Centered();
        mark.Base("Base", Build.Plate(Palette.Title));
        mark.Text("Text", 11.5f, Palette.Paper, Build.Middle, default, new(58, 17));
        mark.Hidden();
    }

    private static void AddNote(SceneObject window, string name, Vector2 at, Vector2 offset, Vector2 size)
    {
        var note = window.Box(name, at, offset, size).Centered();
        var margins = new Vector2(18, 8);
        // Keeps the side of the window the note hangs on, but centers vertically, so a plate
        // fitted to a short text stays at that side.
        var side = at with { Y = 0.5f };
        note.Box("Base", side, default, size).With(Build.Plate(Palette.Title, 12)).Add(new FittedPlate { Margins = margins });
        // Moves the text inward by half the margin: 18 * 0.5 = 9 to the right for a note at the
        // left, 9 to the left for one at the right.
        note.Text("Text", 12, Palette.Paper, side, new(margins.X * (0.5f - at.X), 0), size - margins).Wrapped(VerticalAlignment.Middle)
            .With(new BalancedLines { Widest = size.X - margins.X });
        note.Hidden();
    }

    /// <summary>For those who have nothing to decide.</summary>
    private static void AddTale(SceneObject window, string name)
    {
        var tale = window.Box(name, new(0.5f, 0), new(0, 22), new(360, 44)).Centered();
        // The text below is 360 - 36 = 324 wide, and BalancedLines has the same limit, so width,
        // margin and both numbers change together.
        tale.Box("Base", Build.Middle, default, tale.Rect.Size).With(Build.Paper(18)).Add(new FittedPlate { Margins = new(36, 14) });
        tale.Text("Text", 14, Palette.Ink, Build.Middle, default, new(324, 36)).Wrapped(VerticalAlignment.Middle).With(new BalancedLines { Widest = 324 });
        tale.Hidden();
    }

    private static void AddRound(SceneObject window)
    {
        // The height is used up exactly: 5 above, 34 and 20 for the two lines, and 7 below make
        // 66.
        var round = window.Box("Round Navi", Build.Middle, new(0, 128), new(330, 66)).Centered().With(Build.Plate(Palette.Title, 26));
        round.Text("Round", 26, Palette.Mine, new(0.5f, 1), new(0, -5), new(300, 34));
        round.Text("Text", 14, Palette.Paper, new(0.5f, 0), new(0, 7), new(304, 20));
        round.Hidden();
    }

    private static void AddMaxNumber(SceneObject window)
    {
        var banner = window.Box("Max Number", Build.Middle, new(0, 30), new(220, 132)).Centered().With(Build.Plate(Palette.Title, 30));
        banner.Text("Title", 17, Palette.Paper, new(0.5f, 1), new(0, -12), new(196, 24));
        banner.Text("Value", 72, Palette.Mine, new(0.5f, 0), new(0, 6), new(180, 88));
        banner.Hidden();
    }

    private static void Coin(this SceneObject parent, Vector2 offset, float size) => parent.Box("Coin", Vector2.Zero, offset, new(size)).With(Gold(size));

    /// <summary>
    /// Makes a new panel for each box it is put on. The rim grows with the coin: 11 gives 1.32, and
    /// 13 gives 1.56.
    /// </summary>
    private static Panel Gold(float size) => new()
    {
        Color = SeatLayout.Gold.Upper, LowerColor = SeatLayout.Gold.Lower, RimWidth = size * 0.12f, RimColor = Color.Hex("B56A08"),
    };
}
