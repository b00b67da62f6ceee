/*
 * Builds a title menu whose scrolling list holds one row, with a button and a text field, for
 * TitleCommonUiElements to map.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>Large buttons in a column.</summary>
internal static class TitleCommonLayout
{
    private static readonly Vector2 RowSize = new(MenuColumn.Width, 54);

    public static void Make(SceneObject window)
    {
        window.MenuTitle();
        var row = window.MenuList("Scroll", 10).Row("Element", RowSize);
        row.TextButton("Button", ButtonLook.Blue, Build.Middle, default, RowSize, MenuColumn.Letters)
            .Picture("Locked", Signs.Lock, new(1, 0.5f), new(-16, 0), new(24), Palette.Paper);
        // Fills the same place as the button, so it begins hidden; with both shown, one would
        // cover the other.
        row.Field("InputField", Build.Middle, default, RowSize, plate: Palette.Paper).Hidden();
        window.MenuNote("Note");
        window.BackButton();
    }
}
