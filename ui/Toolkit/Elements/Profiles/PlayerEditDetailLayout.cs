/*
 * Builds the window for one player on a sheet: name, avatar and field on the left with two buttons
 * below, and the earlier guests on the right. Make places the halves, and
 * PlayerEditDetailUiElements finds the parts by the names given here.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>The player on the left, those of earlier days on the right.</summary>
internal static class PlayerEditDetailLayout
{
    private static readonly Vector2 RowSize = new(278, 48);

    public static void Make(SceneObject window)
    {
        window.Veil();
        var sheet = window.Sheet(new(0, 28), new(770, 374));
        AddPlayer(sheet.Box("Player", new(0, 0.5f), new(46, 0), new(300, 334)));
        AddButton(sheet, "Change Icon Button", 70);
        // Ends at 18 + 44 = 62, so 8 stay free below the button placed at 70.
        AddButton(sheet, "Change Name Button", 18);
        AddHistory(sheet);
        window.BackButton();
    }

    private static void AddPlayer(SceneObject player)
    {
        player.Text("Name", 16, Palette.Quiet, new(0.5f, 1), default, new(280, 24));
        player.Avatar("Avatar", new(0.5f, 1), new(0, -30), 112);
        player.Indicator(new(0.5f, 1), new(0, -148));
        player.Field("InputField", new(0.5f, 1), new(0, -158), new(280, 46), HorizontalAlignment.Center);
    }

    private static void AddButton(SceneObject sheet, string name, float y)
    {
        // An x of 56 sets the 280 wide button in the middle of the player box, which begins at 46
        // and is 300 wide.
        var button = sheet.TextButton(name, ButtonLook.Blue, default, new(56, y), new(280, 44));
        button.Ring("Active", 22).Hidden();
    }

    private static void AddHistory(SceneObject sheet)
    {
        var well = sheet.Box("Guests", new(1, 0.5f), new(-22, 0), new(366, 334)).With(Build.Flat(Palette.Mist, 18));
        well.Text("Title", 14, Palette.Quiet, new(0.5f, 1), new(0, -10), new(300, 22));
        var history = well.Cover("History");
        // The well's 366 less 44 and 44 leaves 278, the width of a row.
        history.Rect.Fill(44, 8, 44, 38);
        // Shares its frame with the scrolling list and starts visible, so it stays among the rows
        // until someone hides it.
        history.Text("No Entry", 15, Palette.Quiet, Build.Middle, default, new(250, 80), weight: FontWeight.Medium)
            .Wrapped(VerticalAlignment.Middle);
        var row = history.Scroll(LayoutAxis.Vertical, 7).Press("Player Button", new(0, 1), default, RowSize);
        row.Cover("Base").With(Build.Paper());
        row.Avatar("Avatar", new(0, 0.5f), new(5, 0), 38);
        row.Cover("Name").Text("Text", 16, Palette.Ink, new(0, 0.5f), new(54, 0), new(200, 26), HorizontalAlignment.Left);
        row.Ring("Active", 24).Hidden();
    }
}
