/*
 * Builds what a single player at the device sees, and works out how far the seats move when their
 * small squares are enlarged. Add makes the pattern area, the own area and two columns of seats,
 * handing AddDetails over as the step that fills a seat. Enlarge later shifts what AddDetails has
 * placed, and Pitch gives the matching distance between seats, so the three have to agree on
 * SmallSquare, RowGap and LargeSize. AddFinishTimer also serves OfflineLayout, with a smaller
 * ring.
 */
namespace GameScene.Ferrow;

/// <summary>The pattern and the own square side by side, row beside row; the others with their small squares at both edges.</summary>
internal static class OnlineLayout
{
    /// <summary>Above the pattern, which all look at before they begin; their tiles stay in sight.</summary>
    public static readonly Vector2 CallPlace = new(0, 133);

    /// <summary>Says above the own square how the round has ended.</summary>
    public static readonly Vector2 CheckSize = new(150, 34);

    /// <summary>With the reason.</summary>
    public static readonly Vector2 LongCheckSize = new(264, 46);

    private const float PatternTile = 58;

    /// <summary>Below each seat there is room for its small square.</summary>
    private const float SmallTile = 17;
    /// <summary>
    /// 3 * 17 + 6 = 57, where 6 is twice the margin of 3 that AddDetails passes for the tiles.
    /// Change that margin and this number together, or Enlarge shifts by the wrong width.
    /// </summary>
    private const float SmallSquare = 3 * SmallTile + 6;
    private const float RowGap = 62;

    /// <summary>How many points are missing stands beside a small square, or below a large one.</summary>
    private const float LargeSize = 1.5f;
    private const float LabelHeight = 20;

    public static void Add(SceneObject online)
    {
        // Below all that is said over the tiles.
        online.Cover("Flips").Box("Touch Flip", Build.Middle, default, new(15)).Centered().With(new Panel { Color = Palette.Paper.WithAlpha(0.85f) })
            .Picture("Sign", Signs.Reload, Build.Middle, default, new(11), Palette.Ink);
        var (pattern, square) = (online.Box("Pattern Area", Build.Middle, default, default), online.Box("Own Area", Build.Middle, default, default));
        AddHeader(pattern);
        var check = square.Box("Check", Build.Middle, new(0, 148), CheckSize).Centered();
        // The pivot at the lower edge lets the box grow upwards only when InGameWindow.Finish sets
        // LongCheckSize: 12 units more height, and nothing moves down towards the tiles.
        check.Rect.SetPivotWithKeepingPosition(0.5f, 0);
        foreach (var (name, color, sign) in new[]
        {
            ("OK", InGameLayout.Correct, Signs.Check), ("NG", InGameLayout.Wrong, Signs.Close), ("Late", InGameLayout.Late, Signs.Clock),
        })
        {
            var mark = check.Cover(name).With(Build.Plate(color));
            mark.Picture("Sign", sign, new(0, 0.5f), new(10, 0), new(20));
            // Fills the plate but for these insets, so it follows both check sizes. The left one
            // clears the sign, which takes 10 to 30.
            mark.Text("Text", 17, Palette.Paper, Build.Middle, default, default).Rect.Fill(left: 33, bottom: 4, right: 9, top: 4);
        }
        AddFinish(square);
        AddHints(pattern);
        AddColumn("Players Left", HorizontalAlignment.Left);
        AddColumn("Players Right", HorizontalAlignment.Right);

        void AddColumn(string name, HorizontalAlignment side)
        {
            online.AddSeatColumn(name, side, AddDetails);
            // The column is looked up by its name, so it has to be added first. This spacing holds
            // for size 1; for other sizes the distance comes from Pitch.
            online.Find(name).Get<LayoutGroup>()!.Spacing = RowGap;
        }
    }

    /// <summary>From one seat to the next below it.</summary>
    /// <param name="size">Of the small squares.</param>
    public static float Pitch(float size) => SeatLayout.Size.Y + RowGap * size + (size < LargeSize ? 0 : LabelHeight);

    /// <summary>
    /// Counts from size 1 and not from the present scale, so it is meant for a seat still at its
    /// built places: each further call would add the whole shift again. At size 1 nothing moves.
    /// </summary>
    public static void Enlarge(PlayerUiElements seat, float size)
    {
        // What the square gains in width: at size 1.5 it is 0.5 * 57 = 28.5, and all that stands
        // to its right moves by that much.
        var more = (size - 1) * SmallSquare;
        seat.Tiles.Root.Transform.LocalScale = new Vector3(size);
        foreach (var item in new[] { seat.Check.LayoutRect, seat.Time.LayoutRect, seat.ScoreCloseRoot.Rect })
            item.AnchoredPosition += new Vector2(more, 0);
        if (size < LargeSize)
            return;
        // Takes back the shift from the loop and goes one small square further left, so the label
        // ends 57 left of its built place. At size 1.5 it also goes 28.5 + 20 = 48.5 down, below
        // the enlarged square. Pitch adds LabelHeight from the same size on, to make room for it.
        seat.ScoreCloseRoot.Rect.AnchoredPosition -= new Vector2(more + SmallSquare, more + LabelHeight);
        seat.ScoreDeltaRoot.Rect.AnchoredPosition -= new Vector2(0, 2 * LabelHeight);
    }

    private static void AddHeader(SceneObject area)
    {
        var header = area.Box("Header", Build.Middle, default, new(3 * PatternTile + 16, 3 * PatternTile + 16));
        header.AddTiles(Build.Middle, default, PatternTile, 8);
        header.AddTime(new(0.5f, 1), new(0, 46), 32);
    }

    private static void AddFinish(SceneObject area)
    {
        var side = area.TextButton("Finish Side Button", ButtonLook.Blue, Build.Middle, new(0, -170), new(184, 46), 19);
        side.Add(new TouchImage());
        var bottom = area.TextButton("Finish Bottom Button", ButtonLook.Blue, Build.Middle, new(0, -158), new(170, 42), 18);
        bottom.WithKey();
        foreach (var button in new[] { side, bottom })
        {
            // The caption moves up to leave the lower part of the button to the hint. Both buttons
            // need this, as each carries its own hint.
            button.Find("./Text").Rect.AnchoredPosition += new Vector2(0, 6);
            button.Text("Hint", 11.5f, Palette.Paper, Build.Middle, new(0, -12), new(150, 16));
        }
        area.AddFinishTimer(default);
    }

    /// <summary>A ring with words above it: below is the player's hand.</summary>
    public static void AddFinishTimer(this SceneObject parent, Vector2 offset, float size = 84)
    {
        // The parts are shares of the size, so the ring keeps its proportions: at 84 the insets
        // are 5.88 and 20.16. Only the words have a lower limit: at 64 their share would be 10.88,
        // so 12 is used.
        var timer = parent.Box("Finish Timer", Build.Middle, offset, new(size)).Centered().With(Build.Paper());
        timer.Cover("Fill", size * 0.07f).With(new Image { Color = Palette.Orange.Upper, Radius = float.MaxValue });
        timer.Cover("Middle", size * 0.24f).With(Build.Flat(Palette.Paper));
        timer.Text("Description", MathF.Max(size * 0.17f, 12), Palette.Paper, new(0.5f, 1), new(0, 22), new(190, 20)).Outlined();
    }

    private static void AddHints(SceneObject area)
    {
        var hints = area.Box("Controller Desc", Build.Middle, new(0, -145), new(3 * PatternTile + 16, 74)).With(Build.Paper(12));
        hints.AddHint("Flip", new(0, 1), new(8, -3));
        hints.AddHint("Swap", new(0, 1), new(8, -26));
        // The clear base is moved to the back so that it lies behind the hint's own sign and
        // words.
        hints.AddHint("Change", new(0, 1), new(8, -49)).Centered()
            .Cover("Base").With(Build.Flat(Color.Clear)).With(new VelkImage()).Transform.MoveToBack();
        // Takes the same place as the box above, with the top edge of both at -108 (-145 + 37 and
        // -133 + 25), so there is room for one of them at a time.
        var touch = area.Box("Touch Desc", Build.Middle, new(0, -133), new(3 * PatternTile + 16, 50)).With(Build.Paper(12));
        foreach (var (row, name, sign) in new[] { (0, "Flip", Signs.Reload), (1, "Swap", Signs.Forward) })
        {
            touch.Picture($"{name} Sign", sign, new(0, 1), new(10, -4 - 22 * row), new(18), Palette.Number);
            touch.Text(name, 13, Palette.Ink, new(0, 1), new(35, -3 - 22 * row), new(148, 20), HorizontalAlignment.Left);
        }
    }

    /// <summary>
    /// Runs for the seats of both columns. The tiles reach from 4 to 61, and the check and the time
    /// start just right of that; Enlarge keeps them clear of the square when it grows.
    /// </summary>
    private static void AddDetails(SceneObject seat)
    {
        seat.AddTiles(new(0, 1), new(4, -39), SmallTile, 3);
        seat.AddCheck("Check", new(0, 1), new(68, -39), 22);
        seat.AddTime(new(0, 1), new(63, -59), 15)
            .Picture("Crown", Signs.Crown, new(1, 0.5f), new(13, 0), new(16), SeatLayout.Gold.Lower).Centered();
        seat.AddPoints(new(1, 1), new(-6, -39), new(0, 1), new(64, -77));
    }
}
