/*
 * Builds the player list shared by the lobby and the pause menu: a counter above a grid that holds
 * one pattern row. Make returns the list's root so that the lobby can add its box for computer
 * players to it. PlayerUiElements maps the parts of a row by the names given in AddRow.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>The seats of a room, along the left edge.</summary>
internal static class PlayerListLayout
{
    private static readonly Vector2 RowSize = new(242, 37);

    /// <summary>Room for eight rows, in the middle of the screen's height.</summary>
    public static SceneObject Make(SceneObject window)
    {
        var players = window.Cover("Players");
        players.Picture("People", Signs.People, new(0, 0.5f), new(20, 198), new(20), Palette.Paper);
        players.Text("Num", 15, Palette.Paper, new(0, 0.5f), new(45, 198), new(80, 24), HorizontalAlignment.Left).Outlined();
        // Eight rows take 8 * 37 + 7 * 5 = 331 of the 336, so a higher row or a wider spacing
        // needs a higher grid.
        var grid = players.Box("Grid", new(0, 0.5f), new(14, 16), RowSize with { Y = 336 }).With(new LayoutGroup { Spacing = 5 });
        AddRow(grid);
        return players;
    }

    private static void AddRow(SceneObject grid)
    {
        // The parts share 242 units: the name's 146, the kick button's 24 and the type's 66 make
        // 236.
        var row = grid.Box("Player", new(0, 1), default, RowSize);
        var name = row.Box("Name", new(0, 0.5f), default, new(146, 35));
        name.Base("Base", Build.Paper());
        name.Text("Text", 13, Palette.Ink, new(0, 1), new(42, -4), new(92, 17), HorizontalAlignment.Left);
        row.Avatar("Avatar", new(0, 0.5f), new(2, 0), 32);
        MedalLayout.Make(row, Vector2.Zero, new(42, 5), new(92, 12));

        // Beside the name, in place of what the player does.
        var notice = row.Box("No Guest", new(1, 0.5f), default, new(92, 35)).With(Build.Plate(Palette.Ink, 12)).Hidden();
        notice.Text("Text", 11, Palette.Paper, Build.Middle, default, new(84, 31)).Wrapped(VerticalAlignment.Middle);

        var kick = row.SignButton("Kick Button", Signs.Close, ButtonLook.Dark, new(0, 0.5f), new(149, 0), 24);
        kick.Ring("Active", 12);
        var change = row.TextButton("Type Button", ButtonLook.Blue, new(1, 0.5f), default, new(66, 28));
        change.Ring("Active", 14).Hidden();
        // Lies in the same place as the Type Button, for a type that is only shown and can't be
        // pressed. Neither is hidden here, so the code that fills the row has to choose.
        var type = row.Box("Type", new(1, 0.5f), default, new(66, 24)).With(Build.Flat(Palette.Ink.WithAlpha(0.7f)));
        type.Text("Text", 11, Palette.Paper, Build.Middle, default, new(54, 18));
        row.Balloon("Chat Message", new(0, 0.5f), new(60, 12));
    }
}
