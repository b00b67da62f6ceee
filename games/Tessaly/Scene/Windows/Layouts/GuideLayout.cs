/*
 * Builds the strip at the bottom of the game window, all of it inside one bar that BelowTable
 * shifts and scales as a whole. Make places the guide with its points and Back Button, then the
 * Swap button and the notice; AddActions and AddTray fill the row below the guide. Actions and
 * trays share the same height and the same room in that row. Rings and the Swap button start
 * hidden.
 */
namespace GameScene.Tessaly;

/// <summary>Below the table: what is asked and how many points are left, and below that what can be pressed.</summary>
internal static class GuideLayout
{
    public const float Width = 616;

    public const float TrayWidth = 270;

    public const float BackWidth = 116;

    /// <summary>How far the buttons below reach up.</summary>
    public const float ButtonHeight = 56;
    /// <summary>
    /// Actions and trays stand on this line, and the guide's own height over the bottom is derived
    /// from it.
    /// </summary>
    private const float Bottom = 7;

    public static void Make(SceneObject window)
    {
        var bar = window.Box("Bar", new(0.5f, 0), default, new(Width, 0)).With(new BelowTable());
        // 7 + 56 + 6 = 69 keeps the guide clear of the buttons. With its height of 42 it ends at
        // 111, below the notice at 122.
        var guide = bar.Box("Guide", new(1, 0), new(0, Bottom + ButtonHeight + 6), new(Width, 42)).With(Build.Plate(Palette.Title, 14));
        var points = guide.Box("Points", new(0, 0.5f), new(8, 0), new(116, 36));
        points.Text("Left", 25, Palette.Mine, new(0, 0.5f), new(0, 6), new(34, 30));
        points.Text("Total", 11.5f, Palette.Paper, new(0, 0.5f), new(0, -11), new(34, 14));
        points.Box("Dot", new(0, 0.5f), new(40, 0), new(10)).With(Build.Flat(Palette.Mine)).With(new VelkImage());
        guide.Text("Text", 13, Palette.Paper, new(0, 0.5f), new(14, 0), new(Width - 28, 38), HorizontalAlignment.Left).Wrapped(VerticalAlignment.Middle);
        guide.TextButton("Back Button", ButtonLook.White, new(1, 0.5f), new(-9, 0), new(BackWidth, 30), 14).WithKey();
        AddActions(bar);
        // 135 - 308 = -173 from the right edge: the tray reaches from 173 to 443 and so lies in
        // the middle of the 616.
        AddTray(bar, "Own Tray", TrayWidth / 2 - Width / 2, "Own");
        AddTray(bar, "Other Tray", 0, "Other");
        // Between trays at both edges, 270 + 72 + 4 + 270 = 616 fills the width. At 17 and 36
        // high, the button has its middle at 35, as the trays do.
        bar.TextButton("Swap", ButtonLook.Blue, new(1, 0), new(-TrayWidth - 4, Bottom + 10), new(72, 36), 14).Ring("Active", 18, 2).Hidden();
        bar.Description("Notice", new(0.5f, 0), new(0, 122));
    }

    private static void AddActions(SceneObject bar)
    {
        const float Gap = 4;
        // One gap is added before dividing because the last button has none after it. Were the
        // most 5, each would be 620 / 5 - 4 = 120 wide, and 5 * 120 + 4 * 4 = 616.
        var size = new Vector2((Width + Gap) / ActionMenu.Most - Gap, ButtonHeight);
        var group = bar.Box("Actions", new(1, 0), new(0, Bottom), new(Width, ButtonHeight))
            .With(new LayoutGroup { Axis = LayoutAxis.Horizontal, Spacing = Gap });
        var button = group.Press("Action", new(0, 0.5f), default, size);
        button.Base("Base", Build.Plate(Palette.Blue, 12));
        // Sign and text share the height without overlapping: 5 + 24 from the top and 3 + 24 from
        // the bottom make 56.
        button.Picture("Sign", null, new(0.5f, 1), new(0, -5), new(24), Palette.Paper);
        button.Text("Text", 12, Palette.Paper, new(0.5f, 0), new(0, 3), new(size.X - 6, 24)).Wrapped(VerticalAlignment.Middle);
        var cost = button.Box("Cost", Vector2.One, new(1, 3), new(19)).With(Build.Flat(Palette.Ink));
        cost.Text("Number", 13, Palette.Mine, Build.Middle, default, new(17, 17));
        button.Picture("Star", TessalySigns.Star, new(0, 1), new(3, -3), new(16), SeatLayout.Gold.Upper).Hidden();
        button.Ring("Active", 12, 1).Hidden();
    }

    /// <summary>What somebody carries, large enough to be touched.</summary>
    private static void AddTray(SceneObject bar, string name, float right, string owner)
    {
        var tray = bar.Box(name, new(1, 0), new(right, Bottom), new(TrayWidth, ButtonHeight)).With(Build.Plate(Palette.Night, 12));
        tray.Avatar($"{owner} Avatar", new(0, 0.5f), new(3, 0), 27);
        var thing = tray.Press("Thing", new(0, 0.5f), new(32, 0), new(36, 48));
        thing.WithThing(new(34, 45));
        thing.Ring("Active", 8, 1).Hidden();
    }
}
