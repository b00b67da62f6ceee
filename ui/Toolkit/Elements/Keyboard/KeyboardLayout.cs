/*
 * Builds the keyboard's object tree on a fixed grid whose column and row counts come from
 * KeyboardUiElements. Make lays out the sheet, then the character keys, then the special keys in
 * the row below them, and AddKey builds all of these keys alike. KeyboardUiElements finds the keys
 * by the names given here, so a name has to change on both sides together.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>A sheet with the text above four rows of characters, and below them what else a keyboard does.</summary>
internal static class KeyboardLayout
{
    private const float Step = 44;
    private const float Left = 20;
    private const float Top = -72;

    private static readonly Vector2 KeySize = new(40, 38);

    public static void Make(SceneObject window)
    {
        window.Veil();
        var sheet = window.Sheet(default, new(476, 308));
        sheet.Box("Written", new(0.5f, 1), new(0, -16), new(436, 42)).With(Build.Flat(Palette.Mist))
            .Text("Text", 20, Palette.Ink, Build.Middle, default, new(396, 32));
        // The index runs row by row: Key 23 gets column 3 and row 2, so x is 20 + 3 * 44 = 152 and
        // y is -72 - 2 * 44 = -160.
        for (var i = 0; i < KeyboardUiElements.Columns * KeyboardUiElements.Rows; i++)
            AddKey(sheet, $"Key {i}", ButtonLook.Mist, i % KeyboardUiElements.Columns, i / KeyboardUiElements.Columns, 1);
        AddKey(sheet, "Shift", ButtonLook.White, 0, KeyboardUiElements.Rows, 2);
        AddKey(sheet, "Marks", ButtonLook.White, 2, KeyboardUiElements.Rows, 2);
        AddKey(sheet, "Space", ButtonLook.White, 4, KeyboardUiElements.Rows, 2).Picture("Sign", Signs.Space, Build.Middle, default, new(24), Palette.Ink);
        AddKey(sheet, "Erase", ButtonLook.White, 6, KeyboardUiElements.Rows, 2).Picture("Sign", Signs.Erase, Build.Middle, default, new(24), Palette.Ink);
        AddKey(sheet, "OK", ButtonLook.Blue, 8, KeyboardUiElements.Rows, 2);
    }

    private static SceneObject AddKey(SceneObject sheet, string name, ButtonLook look, int column, int row, int width)
    {
        // A key of width 2 is 40 + 44 = 84 wide, so it also covers the 4 units between its two
        // columns.
        var size = KeySize + new Vector2(Step * (width - 1), 0);
        var key = sheet.Press(name, new(0, 1), new(Left + column * Step, Top - row * Step), size);
        key.Base("Base", Build.Plate(look.Plate, 12));
        key.Text("Text", 17, look.Ink, Build.Middle, default, size - new Vector2(8, 8));
        key.Ring("Active", 12).Hidden();
        return key.WithKey();
    }
}
