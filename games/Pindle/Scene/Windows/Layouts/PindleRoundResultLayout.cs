/*
 * Extends the common round result with two role labels in its player row, which therefore has to
 * be built first.
 */
namespace GameScene.Pindle;

/// <summary>Beside each name: who made the face, and who guessed.</summary>
internal static class PindleRoundResultLayout
{
    public static void Make(SceneObject window)
    {
        RoundResultLayout.Make(window);
        var row = window.Find("Result/Player");
        var maker = row.Box("Maker", new(0, 0.5f), new(208, 0), new(78, 20)).Centered().With(Build.Flat(Palette.Orange.Lower));
        maker.Text("Text", 12, Palette.Paper, Build.Middle, default, new(68, 18));
        // In the same place as Maker but without a plate; a row should show just one of them.
        row.Box("Responder", new(0, 0.5f), new(208, 0), new(78, 20)).Centered()
            .Text("Text", 12, Palette.Quiet, Build.Middle, default, new(68, 18));
    }
}
