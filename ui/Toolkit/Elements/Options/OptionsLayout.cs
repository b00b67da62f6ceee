/*
 * Builds the options window: a sheet with two notes, and four scrolling lists for rows, avatars,
 * colours and players. AddList makes the strip and its scroll, and AddRow, AddIcon, AddColor or
 * AddPlayer puts one entry into it, which OptionsUiElements maps by path. The lists share one
 * place on the sheet, so only one can be of use at a time.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>A sheet at the right with one of four lists.</summary>
internal static class OptionsLayout
{
    private const float SheetWidth = 410;
    private const float SheetBottom = 66;
    private const float TitleWidth = 270;
    private const float NoteHeight = 44;

    /// <summary>Leaves the cursor its place at the left of the rows.</summary>
    private const float RowWidth = SheetWidth - 80;
    /// <summary>
    /// The list is this much wider than its rows, 330 + 60 = 390.
    /// </summary>
    private const float RowsRight = 60;

    private static readonly Vector2 RowSize = new(RowWidth, 48);

    public static void Make(SceneObject window)
    {
        var ui = window.RightStrip("Option UI", SheetWidth, 20, SheetBottom, 10);
        ui.Cover("Base").With(Sheets.PaperOnVeil());
        AddNote(ui, "Note");
        // Takes the same place as the note before it, so words in both would lie over each other.
        AddNote(ui, "Bottom Note");
        AddRow(AddList(window, "Selection").Row("Element", RowSize));
        AddIcon(AddList(window, "Icons"));
        AddColor(AddList(window, "Colors"));
        // The larger lower margin keeps the players clear of the notes: 66 + 8 + 44 = 118, against
        // 74 for the other lists.
        AddPlayer(AddList(window, "Users", NoteHeight));
        // Centres the title over the sheet: 20 + (410 - 270) / 2 = 90 from the right edge, which
        // leaves 70 of the sheet on either side.
        window.Title(new(1, 1), new(-20 - (SheetWidth - TitleWidth) / 2, -20), TitleWidth);
        window.BackButton();
    }

    private static void AddNote(SceneObject ui, string name) => ui
        .Text(name, 13, Palette.Quiet, new(0.5f, 0), new(0, 8), new(RowWidth, NoteHeight), weight: FontWeight.Medium)
        .Wrapped(VerticalAlignment.Middle);

    /// <summary>Reaches to the edge of the screen, so that its rows can leave there.</summary>
    private static SceneObject AddList(SceneObject window, string name, float below = 0) => window
        .RightStrip(name, RowWidth + RowsRight, bottom: SheetBottom + 8 + below, top: 70).Scroll(LayoutAxis.Vertical, 8);

    private static void AddRow(SceneObject row)
    {
        // Button, field and text fill the same place; OptionsElementUiElements hides two of them
        // as soon as it is constructed.
        row.TextButton("Button", ButtonLook.Mist, Build.Middle, default, RowSize);
        row.Field("InputField", Build.Middle, default, RowSize);
        var line = row.Cover("Text");
        line.Text("Text", 15, Palette.Ink, Build.Middle, default, new(RowWidth - 24, 30), HorizontalAlignment.Left);
        line.Box("Line", new(0.5f, 0), default, new(RowWidth, 1.5f)).With(Build.Flat(Palette.Mist));
        row.ChosenMark("Current");
        row.NewMark();
    }

    /// <summary>
    /// Rows call the mark "Current", avatars and colours "Active", and their element classes look
    /// for just these names.
    /// </summary>
    private static void ChosenMark(this SceneObject row, string name) =>
        row.Picture(name, Signs.Check, new(1, 0.5f), new(-14, 0), new(24), Palette.Number);

    private static void AddIcon(SceneObject scroll)
    {
        var button = scroll.Press("Avatar Button", new(0, 1), default, new(RowWidth, 62));
        button.Base("Base", Build.Plate(Palette.Mist));
        button.ChosenMark("Active");
        button.Avatar("Avatar", Build.Middle, default, 52);
    }

    private static void AddColor(SceneObject scroll)
    {
        var button = scroll.Press("Color Button", new(0, 1), default, RowSize);
        button.Base("Fill", Build.Plate(Palette.Quiet));
        button.ChosenMark("Active");
    }

    private static void AddPlayer(SceneObject scroll)
    {
        var button = scroll.Press("Button", new(0, 1), default, RowSize);
        button.Base("Base", Build.Plate(Palette.Mist));
        button.Avatar("Avatar", new(0, 0.5f), new(5, 0), 38);
        button.Text("Text", 16, Palette.Ink, new(0, 0.5f), new(54, 0), new(220, 26), HorizontalAlignment.Left);
        button.Picture("Blocked", Signs.Blocked, new(1, 0.5f), new(-14, 0), new(26), Palette.Orange.Lower);
    }
}
