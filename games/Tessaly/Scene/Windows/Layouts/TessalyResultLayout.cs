/*
 * Builds the window shown at the end of a game, for ResultWindow to fill. Make places the heading
 * and the reason, the list of players, the box for what there is to tell and the Back Button;
 * AddRow makes one row for the list. Parts with a TallPlace carry a second position for tall
 * windows beside the one for wide windows. ResultWindow looks up the tick of a row by its name, so
 * that name must stay.
 */
namespace GameScene.Tessaly;

/// <summary>At the right edge everybody with what they brought home, and what there is to tell; the rest belongs to the picture.</summary>
internal static class TessalyResultLayout
{
    private const float Width = 268;
    private const float RowHeight = 29;
    private const float Gap = 4;
    private const float LineHeight = 19.5f;

    public static void Make(SceneObject window)
    {
        window.Add(new TallResult());
        window.Box("Heading", new(0.5f, 1), new(-150, -64), new(440, 44)).AtWinner(152)
            .Text("Winner", 30, Palette.Paper, Build.Middle, default, new(440, 44)).Outlined().Hidden();
        window.Text("Reason", 16, Palette.Paper, new(0.5f, 1), new(-150, -108), new(440, 24)).Outlined().AtWinner(118);

        // Fewer than eight rows stand in the middle of it.
        const float Room = ResultLayout.MostRows * (RowHeight + Gap) - Gap;
        // Adding half the room to -135 keeps the middle of the list 135 below the upper edge,
        // however many rows it has room for. Eight rows would need 8 * 33 - 4 = 260 and start at
        // -5.
        var list = window.Box("Result", Vector2.One, new(-26, -135 + Room / 2), new(Width, Room))
            .With(new LayoutGroup { Axis = LayoutAxis.Vertical, Spacing = Gap }).With(new TallPlace { At = new(0.5f, 0), Offset = new(-139, 172) });
        AddRow(list);
        // Ten lines of 19.5 and 7 of padding at both ends make 209. The first line starts at -7 to
        // match.
        var detail = window.Box("Detail", new(1, 0), new(-12, 10), new(Width, 10 * LineHeight + 14)).With(Build.Paper(14))
            .With(new TallPlace { At = new(0.5f, 0), Offset = new(146, 172) });
        var line = detail.Box("Element", new(0, 1), new(0, -7), new(Width, LineHeight));
        // Label and value share the 268: 12 + 142 and 100 + 12 leave 2 between them, so a wider
        // column needs a narrower neighbour.
        line.Text("Text", 12.5f, Palette.Quiet, new(0, 0.5f), new(12, 0), new(142, 17), HorizontalAlignment.Left);
        line.Text("Value", 13, Palette.Ink, new(1, 0.5f), new(-12, 0), new(100, 17), HorizontalAlignment.Right);
        window.TextButton("Back Button", ButtonLook.Blue, new(0.5f, 0), new(-150, 18), new(160, 42)).WithKey()
            .With(new TallPlace { At = new(0.5f, 0), Offset = new(0, 39) });
    }

    private static void AddRow(SceneObject list)
    {
        // From the left, the name ends at 162. The tick then takes 175 to 192, the score 196 to
        // 222 and the OK 240 to 260, so hiding one of them moves none of the others.
        var row = list.Box("Player", new(0, 1), default, new(Width, RowHeight)).Centered();
        row.Cover("Plate").With(Build.Paper());
        row.Cover("Self").With(Build.Flat(Palette.Mine));
        row.Text("Rank", 12, Palette.Quiet, new(0, 0.5f), default, default).Hidden();
        row.Avatar("Avatar", new(0, 0.5f), new(3, 0), 26);
        row.Picture("Rank 1st", TessalySigns.Star, new(0, 1), new(-6, 6), new(17), SeatLayout.Gold.Lower).Centered();
        row.Text("Name", 15, Palette.Ink, new(0, 0.5f), new(36, 0), new(126, 22), HorizontalAlignment.Left);
        row.Box("Tick", new(1, 0.5f), new(-76, 0), new(17)).With(Build.Flat(HeldThings.Good))
            .Picture("Sign", Signs.Check, Build.Middle, default, new(12));
        row.Text("Score", 17, Palette.Ink, new(1, 0.5f), new(-46, 0), new(26, 24), HorizontalAlignment.Left);
        row.Box("OK", new(1, 0.5f), new(-8, 0), new(20)).With(Build.Flat(Palette.Blue.Lower))
            .Picture("Sign", Signs.Check, Build.Middle, default, new(14));
        row.Balloon("Chat Message", new(0, 0.5f), new(-24, -4), HorizontalAlignment.Right);
    }
}
