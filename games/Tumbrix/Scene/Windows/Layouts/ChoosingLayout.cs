/*
 * Builds the row in which a person is chosen, with its note and the OK button, at the lower edge
 * of the window. Selector, note and button all start hidden and are shown separately: the button
 * hangs on the window, not on the selector.
 */
namespace GameScene.Tumbrix;

/// <summary>The five people side by side, and the button that lifts the one who is chosen.</summary>
internal static class ChoosingLayout
{
    public const float Pitch = 57;

    private const float Size = 52;
    private const float Bottom = InGameLayout.Bottom;

    public static void Make(SceneObject window)
    {
        var room = new Vector2(Constant.Humans * Pitch, Size);
        var selector = window.Box("Pawn Selector", new(0.5f, 0), new(-62, Bottom), room).Centered();
        // The gap is what Pitch leaves beside Size, 57 - 52 = 5.
        var grid = selector.Cover("Grid").With(new LayoutGroup { Axis = LayoutAxis.Horizontal, Spacing = Pitch - Size });
        var button = grid.Press("Pawn Button", new(0, 0.5f), default, new(Size));
        button.Base("Base", Build.Paper(17));
        button.Picture("Pawn", null, Vector2.UnitX, new(-1, 2), new(40));
        button.Box("Letter", new(0, 1), new(-5, 4), new(18)).With(Build.Flat(Palette.Ink))
            .Text("Name", 12, Palette.Paper, Build.Middle, default, new(16, 16));
        // A child of the selector, not of the grid, so the layout group doesn't line it up as one
        // more person.
        selector.Box("Active", new(0, 0.5f), default, new(Size)).Centered().Ring("Ring", 19, 3);
        AddNote(selector);
        selector.Hidden();
        // Moves along with the number of people: for five, 5 * 57 / 2 + 2 = 144.5.
        window.TextButton("OK Button", ButtonLook.Blue, new(0.5f, 0), new(Constant.Humans * Pitch / 2 + 2, Bottom + 2), new(112, 48)).WithKey().Hidden();
    }

    private static void AddNote(SceneObject selector)
    {
        var (room, margins) = (new Vector2(380, 22), new Vector2(28, 6));
        var note = selector.Box("Note", new(0.5f, 0), new(0, Size + 6), room).Centered();
        var plate = note.Box("Base", Build.Middle, default, room).With(Build.Plate(Palette.Title));
        note.Text("Text", 12, Palette.Paper, Build.Middle, default, room - margins);
        plate.Add(new FittedPlate { Margins = margins });
        // Hidden by itself, so it stays away when the selector appears.
        note.Hidden();
    }
}
