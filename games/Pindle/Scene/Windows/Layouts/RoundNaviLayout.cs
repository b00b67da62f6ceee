/*
 * Builds the hidden panel that opens a round, with three parts stacked from top to bottom so that
 * each can appear by itself. The row of guessers holds a single sample picture, to be repeated for
 * each of them.
 */
namespace GameScene.Pindle;

/// <summary>The opening of a round: its number, whoever makes the face, large, and all who guess.</summary>
internal static class RoundNaviLayout
{
    private const float Guesser = 42;

    public static void Make(SceneObject window)
    {
        // The height is the sum of its parts: 44 for the round, a gap of 10, 104 for the maker, a
        // gap of 8 and 92 for the guessers make 258.
        var navi = window.Box("Round Navi", Build.Middle, new(0, 8), new(430, 258)).Centered();
        var round = navi.Box("Round", new(0.5f, 1), default, new(170, 44)).Centered().With(Build.Plate(Palette.Title));
        round.Text("Text", 22, Palette.Paper, Build.Middle, default, new(150, 34));
        var maker = navi.Box("Maker Info", new(0.5f, 1), new(0, -54), new(360, 104)).Centered().With(Build.Plate(Palette.Orange, 30));
        maker.Avatar("Avatar", new(0, 0.5f), new(14, 0), 84);
        maker.Text("Role", 17, Palette.Paper, new(0, 0.5f), new(112, 20), new(230, 26), HorizontalAlignment.Left);
        maker.Text("Name", 28, Palette.Paper, new(0, 0.5f), new(112, -12), new(230, 38), HorizontalAlignment.Left);
        maker.Indicator(new(0, 0), new(40, 5));
        var others = navi.Box("Responder Info", new(0.5f, 0), default, new(420, 92)).Centered().With(Build.Paper(26));
        others.Text("Role", 15, Palette.Quiet, new(0.5f, 1), new(0, -7), new(390, 22));
        // One place fewer than there are players, as the maker doesn't guess, and no gap after the
        // last: five guessers need 5 * 52 - 10 = 250.
        var row = others.Box("Responders", new(0.5f, 0), new(0, 12), new((Constant.MaxPlayers - 1) * (Guesser + 10) - 10, Guesser))
            .With(new LayoutGroup { Axis = LayoutAxis.Horizontal, Spacing = 10 });
        row.Avatar("Player", new(0, 0.5f), default, Guesser);
        navi.Hidden();
    }
}
