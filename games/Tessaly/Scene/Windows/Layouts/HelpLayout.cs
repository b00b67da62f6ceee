namespace GameScene.Tessaly;

/// <summary>Two columns on a sheet: the roles of those at the table, and the actions.</summary>
internal static class HelpLayout
{
    private const float Column = 372;

    public static void Make(SceneObject window)
    {
        var sheet = window.Sheet(default, new(776, 420));
        AddRow(AddColumn(sheet, "Roles", 10), "Role", 66).Avatar("Avatar", new(0, 0.5f), new(3, 0), 36);
        AddRow(AddColumn(sheet, "Actions", 10 + Column + 8), "Action", 49)
            .Picture("Sign", null, new(0, 0.5f), new(7, 0), new(28), Palette.Number);
    }

    /// <summary>For a sheet with nothing but so many roles, each with the gap below it.</summary>
    public static Vector2 SizeFor(int roles) => new(Column + 20, 46 + 70 * roles);

    private static SceneObject AddColumn(SceneObject sheet, string name, float left)
    {
        var column = sheet.Box(name, new(0, 1), new(left, -10), new(Column, 400));
        column.Text("Title", 17, Palette.Ink, new(0, 1), new(6, 0), new(Column - 12, 26), HorizontalAlignment.Left);
        return column;
    }

    private static SceneObject AddRow(SceneObject column, string name, float height)
    {
        var row = column.Box(name, new(0, 1), new(0, -30), new(Column, height)).With(Build.Flat(Palette.Mist, 10));
        row.Text("Name", 14, Palette.Ink, new(0, 1), new(46, -3), new(Column - 54, 18), HorizontalAlignment.Left);
        row.Text("Text", 12, Palette.Ink, new(0, 0), new(46, 3), new(Column - 54, height - 23), HorizontalAlignment.Left, FontWeight.Medium)
            .Wrapped();
        return row;
    }
}
