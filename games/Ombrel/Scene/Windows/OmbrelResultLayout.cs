/*
 * Takes the common result window and makes each row 22 higher, to hold a right-aligned line for
 * the reason; the list grows by the same for the greatest number of rows.
 */
namespace GameScene.Ombrel;

/// <summary>The usual rows, each with a line below it that explains the points.</summary>
internal static class OmbrelResultLayout
{
    private const float Line = 22;

    public static void Make(SceneObject window)
    {
        ResultLayout.Make(window);
        window.AddReason();
        var (list, row) = (window.Find("Result"), window.Find("Result/Player"));
        row.Rect.Size += new Vector2(0, Line);
        list.Rect.Size += new Vector2(0, ResultLayout.MostRows * Line);
        list.Rect.AnchoredPosition -= new Vector2(0, 10);
        // The other parts move up by 11, half the added height. The reason is added after this
        // loop and so keeps its own position.
        foreach (var part in row.Children.Where(part => part.Name is not ("Plate" or "Self" or "Rank 1st")))
            part.Rect.AnchoredPosition += new Vector2(0, Line / 2);
        foreach (var plate in (string[])["./Plate", "./Self"])
            row.Find(plate).Get<Panel>()!.Radius = 20;
        row.Text("Reason", 12, Palette.Paper, Vector2.One, new(-8, 19), new(270, 17), HorizontalAlignment.Right).Outlined();
        RoundShareUiElements.Add(row);
    }
}
