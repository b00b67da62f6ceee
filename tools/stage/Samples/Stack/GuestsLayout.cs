/*
 * Builds the objects that GuestsUiElements and GuestRow look up by path, so the names given here
 * have to match the ones there. The focus rings start hidden and are switched by FocusRing.
 */
using System.Numerics;
using Ludaro.Engine;
using Ludaro.Ui.Pieces;

namespace Ludaro.Stage.Samples.Stack;

/// <summary>A field for a name above a long list, and two buttons.</summary>
internal static class GuestsLayout
{
    private static readonly Vector2 RowSize = new(456, 40);

    public static void Make(SceneObject window)
    {
        var sheet = window.Sheet(new(0, -8), new(520, 388));
        window.Title(Build.Middle, new(0, 186));
        sheet.Field("Name", new(0.5f, 1), new(0, -34), new(456, 38)).Ring("Active", 19, 3).Hidden();
        var list = sheet.Cover("Guests");
        // The insets keep the list clear of the field above it and the buttons below.
        list.Rect.Fill(32, 80, 32, 86);
        // One row is made as the pattern for the list's elements. Its button fills it, as both
        // take RowSize.
        var row = list.Scroll(LayoutAxis.Vertical, 8).Row("Guest", RowSize);
        var button = row.Press("Button", Build.Middle, default, RowSize);
        button.Base("Base", Build.Flat(Palette.Mist, 14));
        button.Text("Text", 16, Palette.Ink, new(0, 0.5f), new(18, 0), new(300, 26), HorizontalAlignment.Left);
        button.Text("Number", 13, Palette.Quiet, new(1, 0.5f), new(-18, 0), new(100, 22), HorizontalAlignment.Right);
        button.Ring("Active", 14, 3).Hidden();
        sheet.TextButton("Random Button", ButtonLook.Blue, new(0, 0), new(32, 18), new(220, 44)).Ring("Active", 22, 3).Hidden();
        sheet.TextButton("Close Button", ButtonLook.Mist, new(1, 0), new(-32, 18), new(220, 44)).Ring("Active", 22, 3).Hidden();
    }
}
