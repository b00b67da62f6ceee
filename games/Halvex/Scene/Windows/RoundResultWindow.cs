/*
 * Lists each player's rank and score before and after the current round, in the order of
 * PlayerOrder rather than by rank.
 */
using Ui.Text;

namespace GameScene.Halvex.Window;

/// <summary>How the round has changed the places.</summary>
public sealed class RoundResultWindow(ILobbyModel model, Board board, IReadOnlyDictionary<PlayerId, IPlayer> players)
    : RoundResultWindow<HalvexRoundResultUiElements>(
        model, Texts.Of<UiText>().Get(UiText.CommonInGameTextRoundResult, board.CurrentRound), Rows(board, players),
        new(Se.HalvexRoundScoreListOpen, Se.HalvexRoundResultPlayer, Se.HalvexRoundScoreListPointGain, Se.None, Se.HalvexRoundResultUpdate))
{
    protected override bool ShowsNoGain => true;

    /// <summary>
    /// The earlier score is worked back, so Score must already contain LastRoundGainScore: 12 after
    /// a gain of −3 gives 15 before. When CurrentRound is 1, RankOf is asked about round 0.
    /// </summary>
    private static RoundResultRow[] Rows(Board board, IReadOnlyDictionary<PlayerId, IPlayer> players) =>
    [
        .. board.PlayerOrder.Select(player => new RoundResultRow(
            players[player.Id], new(board.RankOf(player, board.CurrentRound - 1), player.Score - player.LastRoundGainScore),
            new(board.RankOf(player, board.CurrentRound), player.Score))),
    ];
}

public sealed class HalvexRoundResultUiElements(UiMapper mapper) : RoundGainsUiElements(mapper), IWindowUiElements
{
    public static string Address => "Halvex Round Result";
}
