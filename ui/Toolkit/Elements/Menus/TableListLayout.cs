using System.Numerics;

namespace Ui.UiElements;

/// <summary>A button for each table. Who sits there looks out at its left.</summary>
internal static class TableListLayout
{
    /// <summary>How far each guest is from the one before, which is how far the first one stands out of the button.</summary>
    private const float GuestStep = 11;

    private static readonly Vector2 RowSize = new(MenuColumn.Width, 46);

    public static void Make(SceneObject window)
    {
        window.MenuTitle();
        AddRow(window.MenuList("Tables", 9).Row("Table", RowSize));
        window.MenuNote("Not Found");
        window.MenuNote("Note");
        window.MenuSign("Reload Button", Signs.Reload).WithKey();
        window.BackButton();
    }

    private static void AddRow(SceneObject row)
    {
        var button = row.Press("Table Button", Build.Middle, default, RowSize);
        button.Base("Base", Build.Paper());
        button.Text("Name", 16, Color.White, new(0.5f, 0.5f), new(-4, 0), new(RowSize.X - 120, 26));
        button.Text("Num Players", 14, Color.White, new(1, 0.5f), new(-18, 0), new(36, 24), HorizontalAlignment.Right);
        row.Cover("Avatars").Avatar("Avatar", new(0, 0.5f), new(-GuestStep, 0), 36);
        row.Picture("Allow Text", Signs.Chat, new(1, 0.5f), new(-60, 0), new(20), Palette.Number).Hidden();
    }
}
