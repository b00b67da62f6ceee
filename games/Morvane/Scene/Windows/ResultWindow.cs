/*
 * Turns the board's ranking into the rows of the result, one for each diver, and gives a reason
 * when points alone do not explain the order. Divers who share a place get the same number.
 */
namespace GameScene.Morvane.Window;

/// <summary>Who brought home the most; equal divers share a place.</summary>
public sealed class ResultWindow(
    ILobbyModel model, IReadOnlyBoard board, IReadOnlyDictionary<PlayerId, IPlayer> players, ResultClosing closing,
    IReadOnlyDictionary<PlayerId, Color>? pieces = null)
    : ResultWindow<MorvaneResultUiElements>(model, Rows(board, players, pieces), closing, Se.MrvGameEnd)
{
    /// <summary>Between equals.</summary>
    protected override string GetReason()
    {
        // One diver speaks for each place. First places with 12 and 12 points give the reason; 12
        // and 9, 0 and 0, or a single place give an empty text.
        var points = board.Ranking.Take(2).Select(place => place[0].GetScore().Point).ToArray();
        return points is [> 0, var next] && next == points[0] ? Texts.Of<MorvaneText>().Get(MorvaneText.ReasonDeeper) : "";
    }

    private static ResultRow[] Rows(
        IReadOnlyBoard board, IReadOnlyDictionary<PlayerId, IPlayer> players, IReadOnlyDictionary<PlayerId, Color>? pieces) =>
    [
        .. from place in board.Ranking.Index()
           from diver in place.Item
           let points = diver.GetScore().Point
           select new ResultRow(players[diver.Id], place.Index + 1, $"{points}", place.Index == 0 && points > 0, pieces?[diver.Id]),
    ];
}

public sealed class MorvaneResultUiElements(UiMapper mapper) : ResultUiElements(mapper), IWindowUiElements
{
    public static string Address => "MRV Result";
}
