/*
 * Builds the scene nodes of the game list, which GameListUiElements then looks up by the same
 * names, so both must change together. Make lays the sheet, a single item and the sort button, and
 * AddSeveral adds the cover for choosing several games.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>A sheet with the fronts of all boxes, four in a row; their window puts them around the first one's place.</summary>
internal static class GameListLayout
{
    public static void Make(SceneObject window)
    {
        window.Veil();
        var content = window.Box("Content", Build.Middle, new(0, -6), new(344, 300));
        content.Base("Base", Build.Paper(24));
        var item = window.Press("Item Button", Build.Middle, new(0, -26), new(70, 68));
        item.Ring("Active", 12).Hidden();
        // The picture ends 2 + 50 = 52 below the top of the 68 high item, and the text takes 1 to
        // 15 from the bottom, so 1 is left between them. ItemUiElements.Label changes this height.
        item.Picture("Image", null, new(0.5f, 1), new(0, -2), new(64, 50));
        item.Text("Text", 10.5f, Palette.Quiet, new(0.5f, 0), new(0, 1), new(66, 14));
        var chosen = item.Box("Selected", new(1, 1), new(3, 3), new(22)).With(Build.Plate(Palette.Blue));
        chosen.Picture("Sign", Signs.Check, Build.Middle, default, new(16));
        var sort = window.TextButton("Sort Button", ButtonLook.Mist, Build.Middle, new(0, 113), new(250, 34));
        sort.Ring("Active", 17).Hidden();
        AddSeveral(window);
    }

    private static void AddSeveral(SceneObject window)
    {
        var several = window.Cover("Multiple Select Mode");
        several.Text("Desc", 14, Palette.Paper, new(1, 0.5f), new(-20, -14), new(190, 110)).Wrapped(VerticalAlignment.Middle);
        var start = several.TextButton("OK Button", ButtonLook.Blue, new(1, 0.5f), new(-20, -114), new(190, 48));
        start.Ring("Active", 24).Hidden();
        several.BackButton();
    }
}
