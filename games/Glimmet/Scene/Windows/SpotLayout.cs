/*
 * Builds the objects of a search once, in two parts: AddHeader makes the panel at the upper left,
 * Make everything that lies over the window. Nothing here reacts to the game. The pieces start
 * hidden, and SpottingUi fills, moves and shows them through SpotUiElements. That class finds them
 * by the names given here, such as "Press/Arrow" or "Second Half/Title", so a name has to change
 * in both places.
 */
namespace GameScene.Glimmet;

/// <summary>While all search: whose lines, how many are left, and the one button that counts.</summary>
internal static class SpotLayout
{
    /// <summary>
    /// SeatRow takes this width, times TallSize.Factor, off the room for its plates, so a wider
    /// button leaves them less. The arrow and the notice for the hider are measured from it, too.
    /// </summary>
    public static Vector2 ButtonSize { get; } = new(100, 45);

    public static void AddHeader(SceneObject window)
    {
        var creator = window.Box("Creator", new(0, 1), new(8, -8), new(250, 38)).With(Build.Paper());
        creator.Avatar("Avatar", new(0, 0.5f), new(4, 0), 30);
        creator.Text("Name", 14, Palette.Ink, new(0, 1), new(40, -3), new(118, 20), HorizontalAlignment.Left);
        var gauge = creator.Box("Gauge", Vector2.Zero, new(40, 7), new(118, 7)).With(Build.Flat(Palette.Mist));
        // Fixed at the left edge and as wide as the gauge, so it starts full and a smaller width
        // takes away from the right.
        gauge.Box("Fill", new(0, 0.5f), default, new(118, 7)).With(Build.Flat(ViewConstant.ThemeColorFirstHalf)).With(new VelkImage());
        // Name and gauge end at 40 + 118 = 158 and this begins at 250 - 8 - 76 = 166, so only 8
        // are free between them.
        var lines = creator.Box("Lines", new(1, 0.5f), new(-8, 0), new(76, 34));
        lines.AddDots(new(0.5f, 1), new(0, -4), 11);
        lines.Text("Text", 12, Palette.Quiet, new(0.5f, 0), new(0, 1), new(76, 17));
        creator.Hidden();
    }

    public static void Make(SceneObject window)
    {
        var spot = window.Cover("Spot");
        var corner = spot.Box("Press", new(1, 0), default, default).With(new TallSize());
        // Half of what the button is wider, (100 - 46) / 2 = 27, is added to the margin of 8, and
        // at -35 the arrow stands over the button's middle. Its foot at 54 is just above the
        // button's top, 6 + 45 = 51.
        var arrow = corner.Picture("Arrow", Signs.Down, new(1, 0), new(-8 - (ButtonSize.X - 46) / 2, 54), new(46), Palette.Orange.Upper);
        arrow.Hidden();
        corner.TextButton("Find Button", ButtonLook.Blue, new(1, 0), new(-8, 6), ButtonSize, 17).WithKey().ForEverybody().Hidden();
        // Has the place and size of the button, as it stands there instead. SpottingUi.Begin shows
        // it only if the hider is the one player at this device.
        var yours = corner.Box("Yours", new(1, 0), new(-8, 6), ButtonSize).With(Build.Plate(Palette.Title));
        yours.Text("Text", 14, Palette.Paper, Build.Middle, default, ButtonSize - new Vector2(16, 8)).Wrapped(VerticalAlignment.Middle);
        yours.Hidden();
        AddCursor(spot);
        AddResult(spot);
        AddBanner(spot);
        AddSecondHalf(spot);
    }

    /// <summary>Within this ring a line counts as found.</summary>
    private static void AddCursor(SceneObject spot)
    {
        var cursor = spot.Box("Cursor", Vector2.Zero, default, new(46));
        // ShowPointer and ShowPointed set the position to the very place pointed at; with the
        // pivot in the middle the ring lies around it, not beside it.
        cursor.Rect.Pivot = Build.Middle;
        // The Color of SpotCursorUiElements changes only the rim of this panel. The ink rim and
        // the dot in the middle stay as they are, whoever points.
        cursor.Cover("Circle").With(new Panel { Hollow = true, RimWidth = 4, RimColor = Palette.Mine }).With(new VelkImage())
            .Cover("Rim", -4).With(new Panel { Hollow = true, RimWidth = 2, RimColor = Palette.Ink });
        cursor.Box("Middle", Build.Middle, default, new(6)).With(new Panel { Color = Palette.Mine, RimWidth = 1.5f, RimColor = Palette.Ink });
        cursor.Text("Timer", 26, Palette.Paper, new(0.5f, 1), new(0, 36), new(40, 32)).Outlined();
        var owner = cursor.Box("Owner", new(0.5f, 0), new(0, -24), new(130, 20)).Hidden();
        owner.Box("Base", Build.Middle, default, new(130, 20)).With(Build.Paper()).Add(new FittedPlate { Margins = new(16, 2) });
        owner.Text("Text", 13, Palette.Ink, Build.Middle, default, new(114, 18));
        cursor.TextButton("OK Button", ButtonLook.Blue, Build.Middle, default, new(68, 44)).WithKey().Hidden();
        cursor.Hidden();
    }

    /// <summary>A word over a line, and points that fly from there.</summary>
    private static void AddResult(SceneObject spot)
    {
        var result = spot.Box("Result", Vector2.Zero, default, new(170, 38));
        result.Rect.Pivot = Build.Middle;
        // Both tags need a "Base" and a "Text", because TagUiElements reads either of them.
        result.Base("Base", Build.Plate(Palette.Ink));
        result.Text("Text", 20, Palette.Paper, Build.Middle, default, new(148, 30));
        result.Hidden();
        var score = spot.Box("Score", Vector2.Zero, default, new(42));
        score.Rect.Pivot = Build.Middle;
        score.Base("Base", Build.Plate(Palette.Ink));
        score.Text("Text", 22, Palette.Paper, Build.Middle, default, new(38, 32));
        score.Hidden();
    }

    /// <summary>Says what begins, where the second picture will lie.</summary>
    private static void AddBanner(SceneObject spot)
    {
        // Announce reckons with this width. Beside a second picture, a place only 200 wide gets
        // the banner's middle at 340 / 2 = 170 from its corner, so the banner begins where the
        // picture does.
        var banner = spot.Box("Banner", Vector2.Zero, default, new(340, 150));
        banner.Rect.Pivot = Build.Middle;
        banner.Base("Base", new Panel { Color = Palette.Title.Upper, LowerColor = Palette.Title.Lower, Radius = 26, ShadowDrop = 4, ShadowBlur = 9 });
        banner.Avatar("Avatar", new(0.5f, 1), new(0, 30), 64);
        banner.Text("Title", 24, Palette.Paper, new(0.5f, 1), new(0, -38), new(312, 36));
        // SpottingUi takes this width of 308 as the widest line when it balances the words.
        banner.Text("Text", 15, Palette.Paper, new(0.5f, 0), new(0, 14), new(308, 58)).Wrapped(VerticalAlignment.Middle);
        banner.Hidden();
    }

    /// <summary>Above the pictures: the others go on searching.</summary>
    private static void AddSecondHalf(SceneObject spot)
    {
        var half = spot.Box("Second Half", new(0.5f, 1), new(0, -5), new(262, 46)).Centered();
        half.Base("Base", Build.Plate(Palette.Orange, 16));
        half.Text("Title", 18, Palette.Paper, new(0.5f, 1), new(0, -3), new(244, 23));
        half.Text("Text", 13, Palette.Paper, new(0.5f, 0), new(0, 4), new(248, 17));
        half.Hidden();
    }
}
