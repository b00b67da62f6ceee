/*
 * Builds the panels that tell how a move ended: two shouts, the replay sign with its skip button,
 * the chest count, two versions of a player's counter and the panel of dropped chests. Make runs
 * once over the window and each helper adds its own box. Everything starts hidden, so whoever
 * fills a panel must also show it. Objects are found again by name, so a renamed box breaks its
 * reader. Chests also serves the rows of the result list.
 */
namespace GameScene.Tumbrix;

/// <summary>What came of a move: nothing, or a splash, whose chests those were, and what that changes.</summary>
internal static class OutcomeLayout
{
    public const float ItemSize = 30;

    /// <summary>From the lower edge: over the number of chests on the pile.</summary>
    public const float AbovePlaced = 103;

    /// <summary>
    /// Shared by the wide counter and the dropped panel. They stand at 156 and -156 from the
    /// middle, so with 300 each a gap of 12 stays between them.
    /// </summary>
    private static readonly Vector2 PanelSize = new(300, 84);

    public static void Make(SceneObject window)
    {
        AddShout(window, "Dropped Desc", Color.Hex("DFF8FF"));
        AddShout(window, "Safe", Palette.Mine);
        AddReplay(window);
        AddPlaced(window);
        AddCounter(window, "Counter", new(0, 12), withPenalties: false);
        AddCounter(window, "Counter With Minus", new(156, 12), withPenalties: true);
        AddDropped(window);
    }

    /// <summary>Small ones side by side, which say by their colours whose they were.</summary>
    public static void Chests(this SceneObject parent, string name, Vector2 anchor, Vector2 place, float width, float size) =>
        parent.Box(name, anchor, place, new(width, size)).Picture("Item", Signs.Chest, Vector2.Zero, default, new(size));

    /// <summary>
    /// Both shouts take the same spot, so only one should be visible at a time.
    /// </summary>
    private static void AddShout(SceneObject window, string name, Color color)
    {
        var shout = window.Box(name, new(0.5f, 1), new(0, -InGameLayout.Told), new(440, 64)).Centered();
        shout.Text("Text", 46, color, Build.Middle, default, new(440, 64)).Outlined();
        shout.Hidden();
    }

    private static void AddReplay(SceneObject window)
    {
        var replay = window.Box("Replay", new(0.5f, 1), new(0, -11), new(212, 35)).Centered().With(Build.Plate(Palette.Red));
        replay.Picture("Sign", Signs.Backward, new(0, 0.5f), new(14, 0), new(22));
        replay.Text("Text", 17, Palette.Paper, Build.Middle, new(12, 0), new(150, 27));
        replay.Hidden();
        // A child of the window and not of the replay sign, so hiding the sign leaves the button
        // as it is; each must be switched separately.
        window.TextButton("Skip Button", ButtonLook.White, new(1, 0), new(-12, 13), new(134, 42), 16).WithKey().ForEverybody().Hidden();
    }

    /// <summary>How many chests stand on the pile.</summary>
    private static void AddPlaced(SceneObject window)
    {
        var placed = window.Box("Put Coffers", Vector2.Zero, new(10, AbovePlaced - 37), new(62, 30)).With(Build.Paper());
        placed.Picture("Sign", Signs.Chest, new(0, 0.5f), new(8, 0), new(20), Palette.Ink);
        placed.Text("Value", 16, Palette.Ink, new(1, 0.5f), new(-8, 0), new(26, 22));
        placed.Hidden();
    }

    /// <summary>
    /// The offset counts from the middle of the lower edge.
    /// </summary>
    private static void AddCounter(SceneObject window, string name, Vector2 offset, bool withPenalties)
    {
        var width = withPenalties ? PanelSize.X : 190;
        var panel = window.Box(name, new(0.5f, 0), offset, new(width, PanelSize.Y)).Centered().With(Build.Paper(20));
        panel.Avatar("Avatar", new(0, 0.5f), new(9, 0), 50);
        AddNumber("Coffers", Signs.Chest, 66);
        if (withPenalties)
        {
            AddNumber("Dropped", Signs.LostChest, 182);
            panel.Chests("Penalties", Vector2.Zero, new(192, 5), 96, 13);
        }
        panel.Hidden();

        // The parts at 66 and 182 are 110 wide, so the first ends at 176 and fits the narrow panel
        // of 190 too. With penalties the number sits 6 higher, because the small chests run along
        // the lower edge.
        void AddNumber(string part, Sprite sign, float left)
        {
            panel.Text($"{part} Title", 12, Palette.Quiet, new(0, 1), new(left, -7), new(110, 17));
            var number = panel.Box(part, Vector2.Zero, new(left, withPenalties ? 14 : 8), new(110, 48));
            number.Picture("Icon", sign, new(0, 0.5f), new(10, 0), new(32), Palette.Ink);
            number.Text("Value", 34, Palette.Ink, new(0, 0.5f), new(45, 0), new(60, 46), HorizontalAlignment.Left).Centered();
        }
    }

    private static void AddDropped(SceneObject window)
    {
        var panel = window.Box("Dropped", new(0.5f, 0), new(-156, 12), PanelSize).Centered().With(Build.Paper(20));
        panel.Text("Title", 12, Palette.Quiet, new(0.5f, 1), new(0, -7), new(280, 17));
        var row = panel.Box("Grid", Build.Middle, new(0, -2), new(PanelSize.X - 24, ItemSize));
        row.Picture("Item", Signs.Chest, new(0, 0.5f), default, new(ItemSize)).Centered();
        AddLabel("Yours", Palette.Blue.Lower);
        AddLabel("Minus", Palette.Red.Lower);
        panel.Hidden();

        // Both labels are made hidden at the same spot under the row, so they overlap until
        // something moves them.
        void AddLabel(string name, Color color)
        {
            var label = panel.Box(name, Build.Middle, new(0, -29), new(100, 18)).Centered();
            label.Box("Line", new(0.5f, 1), default, new(100, 3)).With(Build.Flat(color)).With(new VelkImage());
            label.Text("Text", 12, color, new(0.5f, 0), default, new(140, 16));
            label.Hidden();
        }
    }
}
