/*
 * Builds the scene objects of the help sheet without their texts: Make places the sheet, AddRule
 * fills each column, and the signs with their meanings go below. HelpUiElements finds the objects
 * by the names given here, so both have to change together.
 */
namespace GameScene.Halvex;

/// <summary>Three columns: what is stronger stands to the left. Below, the points and the signs at the plates.</summary>
internal static class HelpLayout
{
    private const float Left = 28;

    /// <summary>
    /// Other sizes follow from this one: three columns and two gaps of 8 take 694 of the sheet's
    /// 726, which leaves 16 at each side.
    /// </summary>
    private static readonly Vector2 Column = new(226, 236);

    public static void Make(SceneObject window)
    {
        window.Veil();
        var sheet = window.Sheet(default, new(Column.X * 3 + 48, Column.Y + 102));
        sheet.Text("Points", 14, Palette.Ink, new(0.5f, 0), new(0, 37), new(Column.X * 3, 40)).Wrapped(VerticalAlignment.Middle);
        for (var i = 0; i < 3; i++)
            AddRule(sheet, i);
        InGameLayout.AddBothSign(sheet, "Both Sign", Vector2.Zero, new(Left, 14));
        AddMeaning(sheet, "Both", Left, Column.X * 2);
        // Lines up with the third column: two columns and gaps further right, at 28 + 468 = 496.
        InGameLayout.AddStartSign(sheet, "Start Sign", Vector2.Zero, new(Left + (Column.X + 8) * 2, 14));
        AddMeaning(sheet, "Start", Left + (Column.X + 8) * 2, Column.X);
    }

    /// <summary>
    /// The text starts 22 after the sign's left edge, past a sign 16 or 17 wide.
    /// </summary>
    private static void AddMeaning(SceneObject sheet, string name, float left, float width) =>
        sheet.Text(name, 13, Palette.Quiet, Vector2.Zero, new(left + 22, 12), new(width - 34, 20), HorizontalAlignment.Left);

    /// <summary>
    /// Columns are centred at -234, 0 and 234. Names and picture addresses count from 1.
    /// </summary>
    private static void AddRule(SceneObject sheet, int i)
    {
        var rule = sheet.Box($"Rule {i + 1}", new(0.5f, 0.5f), new((i - 1) * (Column.X + 8), 33), Column).With(Build.Flat(Palette.Mist, 16));
        rule.Text("Title", 17, Palette.Ink, new(0.5f, 1), new(0, -10), new(Column.X - 20, 24));
        rule.Text("Text", 13, Palette.Quiet, new(0.5f, 1), new(0, -36), new(Column.X - 24, 52)).Wrapped(VerticalAlignment.Middle);
        foreach (var design in Enum.GetNames<ThemeHalvex>())
        {
            // The pictures of all designs lie on top of each other; HelpWindow leaves one active.
            rule.Box($"Cards {design}", new(0.5f, 0), new(0, 50), new(Column.X - 16, 88)).With(new Image { KeepAspect = true })
                .With(new PictureSource { Address = $"Game/Halvex/Help{i + 1}{design}" });
        }
        AddSide(rule, "Strong", -1, Palette.Blue.Lower);
        AddSide(rule, "Weak", 1, Palette.Quiet);
    }

    /// <summary>
    /// The side is -1 for left and 1 for right. Centres at 56.5 from the middle and a width of 101
    /// keep the two 12 apart.
    /// </summary>
    private static void AddSide(SceneObject rule, string name, int side, Color color)
    {
        var size = new Vector2(Column.X / 2 - 12, 18);
        rule.Text(name, 14, color, new(0.5f, 0), new(side * Column.X / 4, 27), size);
        rule.Text($"{name} Desc", 12, Palette.Ink, new(0.5f, 0), new(side * Column.X / 4, 10), size);
    }
}
