/*
 * Builds the window that shows the players as cards. One column with one card is made here, in a
 * frame that has room for two columns of four; PlayerEditItemGridUiElements and
 * PlayerEditItemUiElements fit these two.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>Two columns of four players, and the button to go on below the right one.</summary>
internal static class PlayerEditLayout
{
    public const int Rows = 4;

    private const float Gap = 7;
    private const float ColumnGap = 24;

    private static readonly Vector2 CardSize = new(312, 58);

    /// <summary>
    /// The distance from the top of one card to the next: 58 + 7 = 65.
    /// </summary>
    public static float RowHeight => CardSize.Y + Gap;

    public static void Make(SceneObject window)
    {
        window.Veil();
        var sheet = window.Sheet(new(0, 28), new(770, 374));
        sheet.Title(new(0.5f, 1), new(0, -11), 300);
        // No gap follows the last column or row, so the frame is 312 * 2 + 24 = 648 wide and 65 *
        // 4 - 7 = 253 high.
        var columns = sheet.Box("HGrid", new(0.5f, 1), new(0, -56), new(CardSize.X * 2 + ColumnGap, RowHeight * Rows - Gap))
            .With(new LayoutGroup { Axis = LayoutAxis.Horizontal, Spacing = ColumnGap });
        var column = columns.Box("VGrid", new(0, 1), default, columns.Rect.Size with { X = CardSize.X })
            .With(new LayoutGroup { Spacing = Gap });
        AddCard(column.Press("Player Button", new(0, 1), default, CardSize));
        // Half of 312 + 24 is 168, the middle of the right column, so the button stands under it
        // at the same width.
        sheet.TextButton("OK Button", ButtonLook.Blue, new(0.5f, 0), new((CardSize.X + ColumnGap) / 2, 10), new(CardSize.X, 46));
        window.BackButton();
    }

    private static void AddCard(SceneObject card)
    {
        card.Cover("Base").With(Build.Plate(Palette.Mist));
        card.Cover("Avatar").Avatar("Avatar", new(0, 0.5f), new(5, 0), 48);
        card.Text("Name", 12, Palette.Quiet, new(0, 1), new(66, -8), new(180, 17), HorizontalAlignment.Left);
        card.Cover("Player Name").Text("Text", 18, Palette.Ink, new(0, 0), new(66, 7), new(220, 27), HorizontalAlignment.Left);
        card.Indicator(new(1, 1), new(-20, -14));
    }
}
