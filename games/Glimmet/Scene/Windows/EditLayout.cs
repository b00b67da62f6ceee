/*
 * Builds the controls around the drawing as two columns that stand in the lower corners of the
 * window, plus the selector, the pen and the tip that lie over the picture. Make is the entry and
 * calls the other methods once per part. EditUiElements and its children look the parts up by
 * name, so a name or nesting changed here must be changed there too. Offsets count upwards from
 * the lower edge.
 */
namespace GameScene.Glimmet;

/// <summary>Beside the picture in which somebody draws: at the left what the line is worth, at the right what can be done.</summary>
internal static class EditLayout
{
    /// <summary>
    /// Of everything in both columns. With an edge on either side it makes 182, which must fit into
    /// the 184 that InGameLayout leaves free beside the picture.
    /// </summary>
    private const float Width = 166;
    private const float Edge = 8;

    public static void Make(SceneObject window)
    {
        var edit = window.Cover("Edit");
        var left = edit.Box("Line", Vector2.Zero, default, default).With(new TallSize());
        AddWorth(left);
        AddPreview(left);
        var right = edit.Box("Tools", new(1, 0), default, default).With(new TallSize());
        // Buttons of the same row lie on the same spot, such as OK and Finish. All start hidden,
        // and no two of a row should be shown together.
        AddTool(right, "OK Button", ButtonLook.Blue, 0);
        AddTool(right, "Finish Button", ButtonLook.Blue, 0);
        AddTool(right, "Cancel Button", ButtonLook.White, 1);
        AddTool(right, "Back Button", ButtonLook.White, 1);
        AddTool(right, "Auto Button", ButtonLook.White, 1);
        AddTool(right, "Overview Button", ButtonLook.White, 2);
        var frame = edit.Box("Selector", Vector2.Zero, default, new(100)).With(
            new Panel { Hollow = true, RimWidth = 4, RimColor = Palette.Mine, Radius = 4 });
        frame.Box("Shadow", Build.Middle, default, default).With(new Panel { Hollow = true, RimWidth = 1.5f, RimColor = Palette.Ink, Radius = 8 })
            .Rect.Fill(-4, -4, -4, -4);
        frame.Key("Keymap", Vector2.One, new(8, 8), 24);
        frame.TextButton("Draw Button", ButtonLook.Blue, new(0.5f, 0), default, new(124, 40), 15).WithKey().Hidden();
        var pen = edit.Box("Drawing", Vector2.Zero, default, new(18)).With(new Panel { Hollow = true, RimWidth = 3, RimColor = Palette.Mine });
        // The pen is placed by its middle, so its position is the point at which it draws.
        pen.Rect.Pivot = Build.Middle;
        pen.Key("Keymap", Build.Middle, new(24, 0), 24);
        AddTip(edit);
    }

    /// <summary>
    /// Row 0 is larger and starts at 8, up to 54. Row 1 starts at 8 + 8 + 44 = 60 and ends at 98,
    /// row 2 starts at 104, so 6 stay free between them.
    /// </summary>
    private static void AddTool(SceneObject corner, string name, ButtonLook look, int row) =>
        corner.TextButton(name, look, new(1, 0), new(-Edge, Edge + (row == 0 ? 0 : 8 + row * 44)), new(Width, row == 0 ? 46 : 38), row == 0 ? 17 : 15)
            .WithKey().Hidden();

    /// <summary>How many lines there are, and what the one that is being drawn would earn.</summary>
    private static void AddWorth(SceneObject corner)
    {
        var lines = corner.Box("Lines", Vector2.Zero, new(Edge, 218), new(Width, 34)).With(Build.Paper());
        lines.AddDots(Build.Middle, default, 15);
        var worth = corner.Box("Worth", Vector2.Zero, new(Edge, 128), new(Width, 84)).Centered().With(Build.Paper(16));
        worth.Text("Score", 33, Palette.Quiet, new(0.5f, 1), new(0, -3), new(Width - 62, 40)).Centered();
        worth.Text("Text", 12, Palette.Quiet, new(0.5f, 0), new(0, 16), new(Width - 14, 28)).Wrapped(VerticalAlignment.Middle);
        // 142 wide. BonusUiElements reads this width for a full bar, and the marks use it too, so
        // bar and marks keep one scale.
        var gauge = worth.Box("Gauge", new(0.5f, 0), new(0, 6), new(Width - 24, 8)).With(Build.Flat(Palette.Mist)).With(new VelkImage());
        // Starts with no width; BonusUiElements.Show sets it from the length of the line.
        gauge.Box("Fill", new(0, 0.5f), default, new(0, 8)).With(Build.Flat(ViewConstant.LineColorDrawing)).With(new VelkImage());
        AddMark(gauge, Constant.DistanceParameters.BigLine, DifferenceSize.Big);
        AddMark(gauge, Constant.DistanceParameters.HugeLine, DifferenceSize.Huge);
        worth.Text("Timer", 20, Palette.Red.Lower, Vector2.One, new(-8, -5), new(26, 26));
    }

    /// <summary>How long a line must be to earn more.</summary>
    private static void AddMark(SceneObject gauge, float length, DifferenceSize size) => gauge
        .Box($"{size}", new(0, 0.5f), new(gauge.Rect.Size.X * length / Constant.DistanceParameters.HugeLine - 4, 0), new(4, 14)).Centered()
        .With(new Panel { Color = ViewConstant.GetColor(size), RimWidth = 1, RimColor = Palette.Paper });

    /// <summary>The line as it looks in the whole picture, beside the chat's button.</summary>
    private static void AddPreview(SceneObject corner)
    {
        // Set against the right end of the column, at 8 + 166 - 112 = 62, which leaves the corner
        // free.
        var preview = corner.Box("Preview", Vector2.Zero, new(Edge + Width - 112, Edge), new(112)).With(
            new Panel { Color = Palette.Paper, ShadowDrop = 2.2f });
        // 4 less on each side of 112 gives 104, and a radius of half of that makes the hole round.
        preview.Cover("Mask Group", 4).With(new Mask { Radius = 52 }).Box("Picture", Vector2.Zero, default, new(100)).With(new Image());
        preview.Hidden();
    }

    private static void AddTip(SceneObject edit)
    {
        // Pivoted in its middle like the pen, so it can be centred on a point.
        var tip = edit.Box("Tip", Vector2.Zero, default, new(190, 34));
        tip.Rect.Pivot = Build.Middle;
        tip.Base("Base", Build.Paper());
        tip.Text("Text", 14, Palette.Ink, Build.Middle, default, new(172, 28)).Wrapped(VerticalAlignment.Middle);
        tip.Hidden();
    }
}
