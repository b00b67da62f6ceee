/*
 * Builds the window for muting players: a sheet with a scrolling list, whose one row is the
 * pattern for ChatMuteUiElements.PlayerList.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>A list of names; a press on one turns its loudspeaker on or off.</summary>
internal static class ChatMuteLayout
{
    /// <summary>
    /// 340 is the sheet's width of 440 without the 50 kept free on either side.
    /// </summary>
    private static readonly Vector2 RowSize = new(340, 46);

    public static void Make(SceneObject window)
    {
        window.Veil();
        var sheet = window.Sheet(new(0, -4), new(440, 340));
        // The sheet's middle is at -4 and half its height is 170, so the title is centred on its
        // upper edge at 166.
        window.Title(Build.Middle, new(0, 166));
        var selection = sheet.Cover("Selection");
        selection.Rect.Fill(50, 16, 50, 30);
        var row = selection.Scroll(LayoutAxis.Vertical, 6, default).Row("Element", RowSize);
        row.Avatar("Avatar", new(0, 0.5f), new(4, 0), 40);
        // Tied to the right and 285 wide, the button leaves 55 on the left for the picture, which
        // ends at 44.
        var button = row.Press("Button", new(1, 0.5f), default, RowSize with { X = RowSize.X - 55 });
        button.Base("Base", Build.Flat(Palette.Mist, 16));
        button.Text("Text", 16, Palette.Ink, new(0, 0.5f), new(16, 0), new(200, 26), HorizontalAlignment.Left);
        // Both marks take the same spot, so one of them has to be hidden when the row is filled.
        AddMark(row, "Live", Signs.Sound, Palette.Number);
        AddMark(row, "Mute", Signs.Mute, Palette.Quiet);
        window.BackButton();
    }

    private static void AddMark(SceneObject row, string name, Sprite sign, Color color) =>
        row.Picture(name, sign, new(1, 0.5f), new(-14, 0), new(26), color);
}
