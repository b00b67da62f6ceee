/*
 * Builds the scene objects of the in-game window in code. Make puts both layouts, the solo parts,
 * the cursor, the calls and the notices into the window, while the extension methods build single
 * pieces, such as a card of tiles or a time, at the place and size their caller gives. The names
 * are the paths by which InGameUiElements finds the objects, so a rename has to be made in both.
 */
namespace GameScene.Ferrow;

/// <summary>What both ways to sit at the table have in common: small squares, times, marks, and what is said to all.</summary>
internal static class InGameLayout
{
    public static readonly Color Correct = Color.Hex("2FAE4E");
    public static readonly Color Wrong = Color.Hex("E5263A");
    public static readonly Color Late = Color.Hex("6B7690");

    public static void Make(SceneObject window)
    {
        OnlineLayout.Add(window.Cover("Online"));
        OfflineLayout.Add(window.Cover("Offline"));
        window.AddAudiences();
        SoloUiElements.Add(window);
        window.Picture("Particle Star", null, Build.Middle, default, new(40)).Hidden();
        window.Box("Finish Fx", Build.Middle, default, new(210, 54)).With(new Image { Radius = 27 }).With(new VelkImage()).Hidden();
        // The group lets pointers through, or the cursor would catch presses meant for what lies
        // under it.
        window.Box("Cursor", Build.Middle, default, new(50)).With(new UiGroup { BlocksPointers = false }).AddHands();
        window.Description("Phase Desc", Build.Middle, new(0, 42));
        window.Description("Score Desc", Build.Middle, new(0, -42));
        // Ready and Go start in the same place, the middle; LoadOnline or LoadOffline moves them
        // to where they are read.
        AddCall(window, "Ready", Palette.Mine);
        AddCall(window, "Go", Palette.Orange.Upper);
        var countdown = window.Text("Remaining Time", 54, Palette.Orange.Lower, Build.Middle, default, new(80, 64))
            .Centered().Outlined().With(new UiGroup());
        countdown.Text("Caption", 15, Palette.Paper, new(0.5f, 0), new(0, -13), new(150, 20)).Outlined();
        // This plate has two uses: the notice of the last seconds, and SayWhoWon writes the winner
        // of the round on it.
        var left = window.Box("Least 10sec", Build.Middle, default, new(240, 32)).Centered().With(Build.Plate(Palette.Orange));
        left.Text("Text", 16, Palette.Paper, Build.Middle, default, new(224, 24));
    }

    /// <summary>Nine tiles on a card.</summary>
    /// <param name="tile">The width of one, with the gap to the next.</param>
    public static SceneObject AddTiles(this SceneObject parent, Vector2 at, Vector2 offset, float tile, float margin)
    {
        // A tile of 20 with a margin of 4 gives a card 68 wide with corners of 8.
        var tiles = parent.Box("Tiles", at, offset, new(3 * tile + 2 * margin)).With(Build.Paper(tile * 0.2f + margin));
        foreach (var (place, name) in "ABCDEFGHI".Index())
        {
            var position = new Position(place);
            // Y counts downwards but offsets count upwards, so it is turned round: X 0 and Y 0
            // with a tile of 20 give (-20, 20), the upper left.
            var middle = new Vector2(position.X - 1, 1 - position.Y) * tile;
            tiles.Picture($"{name}", null, Build.Middle, middle, new(tile * 0.96f)).Centered();
        }
        return tiles;
    }

    /// <summary>The seconds end where the hundredths begin.</summary>
    public static SceneObject AddTime(this SceneObject parent, Vector2 at, Vector2 offset, float letters)
    {
        // The parts share the width: with letters of 20 the box is 66 wide, the seconds take 40
        // from the left and the hundredths 25.6 from the right, so they don't overlap.
        var time = parent.Box("Time", at, offset, new(letters * 3.3f, letters * 1.3f)).Centered();
        time.Text("Sec", letters, Palette.Ink, new(0, 0.5f), default, new(letters * 2, letters * 1.3f), HorizontalAlignment.Right);
        time.Text(
            "Milli", letters * 0.66f, Palette.Ink, new(1, 0.5f), new(0, -letters * 0.13f), new(letters * 1.28f, letters),
            HorizontalAlignment.Left);
        return time;
    }

    public static SceneObject AddCheck(this SceneObject parent, string name, Vector2 at, Vector2 offset, float size)
    {
        // The three marks fill the same square, so only one can be read at a time.
        var check = parent.Box(name, at, offset, new(size)).Centered();
        Mark("OK", Correct, Signs.Check);
        Mark("NG", Wrong, Signs.Close);
        Mark("Late", Late, Signs.Clock);
        return check;

        void Mark(string mark, Color color, Sprite sign) => check.Cover(mark).With(new Panel { Color = color, RimWidth = size * 0.07f })
            .Picture("Sign", sign, Build.Middle, default, new(size * 0.72f));
    }

    /// <summary>What only this game's seats have, but for its places.</summary>
    public static void AddPoints(this SceneObject seat, Vector2 deltaAt, Vector2 delta, Vector2 closeAt, Vector2 close)
    {
        seat.Box("Score Delta", deltaAt, delta, new(36, 26)).Centered().With(Build.Plate(Palette.Orange))
            .Text("Text", 17, Palette.Paper, Build.Middle, default, new(32, 24));
        seat.Box("Least 3 points", closeAt, close, new(78, 18)).Centered().With(Build.Flat(Palette.Mine))
            .Text("Text", 12, Palette.Ink, Build.Middle, default, new(72, 16));
    }

    /// <summary>A key and what it does.</summary>
    public static SceneObject AddHint(this SceneObject parent, string name, Vector2 at, Vector2 offset, float width = 170)
    {
        var hint = parent.Box(name, at, offset, new(width, 22));
        hint.Key("Keymap", new(0, 0.5f), default);
        // The text begins right of the key and ends 2 before the edge: a width of 170 leaves it
        // 143, from 25 to 168.
        hint.Text("Text", 13, Palette.Ink, new(0, 0.5f), new(25, 0), new(width - 27, 20), HorizontalAlignment.Left);
        return hint;
    }

    /// <summary>
    /// The hands have no picture yet; SetPlayer gives them to the original cursor before any cursor
    /// is created.
    /// </summary>
    private static void AddHands(this SceneObject cursor)
    {
        // Below the middle of its tile, so that the sign can be seen.
        foreach (var hand in new[] { "Normal", "Grab" })
            cursor.Picture(hand, null, Build.Middle, new(9, -34), new(42));
    }

    private static void AddCall(SceneObject window, string name, Color color) =>
        window.Text(name, 54, color, Build.Middle, default, new(196, 72)).Centered().Outlined().With(new UiGroup());
}
