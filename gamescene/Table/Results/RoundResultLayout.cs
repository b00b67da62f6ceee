/*
 * Builds the window in which RoundResultWindow shows what a round has brought: a veil, a title,
 * and a list holding one row, whose names RoundGainsUiElements looks up.
 */
namespace GameScene;

/// <summary>A row for each player in the middle of the screen.</summary>
public static class RoundResultLayout
{
    private const float Gap = 5;

    private static readonly Vector2 Row = new(400, 42);

    /// <summary>
    /// For a negative gain: RoundResultWindow.Fill paints it over the blue that Make gives the box,
    /// which a positive gain keeps.
    /// </summary>
    internal static Shade Loss { get; } = new(Color.Hex("F0625A"), Color.Hex("C93A34"));

    public static void Make(SceneObject window)
    {
        // In a tall window it enlarges the whole window, at most by 1.35: a row's 400 becomes 540.
        window.Add(new TallResult());
        window.Veil();
        window.Text("Title", 26, Palette.Paper, Build.Middle, new(0, 142), new(Row.X, 40)).Outlined();
        // Eight rows of 42 and seven gaps of 5 make 371; no gap follows the last row.
        var list = window.Box("Result", Build.Middle, new(0, -4), Row with { Y = ResultLayout.MostRows * (Row.Y + Gap) - Gap })
            .With(new LayoutGroup { Axis = LayoutAxis.Vertical, Spacing = Gap });
        var row = list.Box("Player", new(0, 1), default, Row).Centered();
        row.Cover("Plate").With(Build.Paper());
        row.Cover("Self").With(Build.Flat(Palette.Mine));
        row.Text("Rank", 22, Palette.Quiet, new(0, 0.5f), new(12, 0), new(28, 32));
        row.Avatar("Avatar", new(0, 0.5f), new(44, 0), 38);
        row.Picture("Rank 1st", Signs.Crown, new(0, 1), new(33, 11), new(26), SeatLayout.Gold.Lower).Centered()
            .Transform.LocalRotation = Rotation.Euler(0, 0, 20);
        row.Text("Name", 18, Palette.Ink, new(0, 0.5f), new(92, 0), new(110, 26), HorizontalAlignment.Left);
        row.Text("Score", 24, Palette.Ink, new(1, 0.5f), new(-62, 0), new(44, 32), HorizontalAlignment.Right);
        var delta = row.Box("Score Delta", new(1, 0.5f), new(-9, 0), new(44, 30)).Centered().With(Build.Plate(Palette.Blue));
        delta.Text("Text", 18, Palette.Paper, Build.Middle, default, new(38, 26));
    }
}
