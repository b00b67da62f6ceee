/*
 * Turns the final board into the rows of the result window: the board's own ranking gives order
 * and places, and the base window gets the rows together with the closing rule.
 */
using Ui.Text;

namespace GameScene.Krandel.Window;

/// <summary>The richest first; equals share a place.</summary>
public sealed class ResultWindow(ILobbyModel model, Board board, IReadOnlyDictionary<PlayerId, IPlayer> players, ResultClosing closing)
    : ResultWindow<KrandelResultUiElements>(model, Rows(board, players), closing, Se.KrandelResultEnd)
{
    protected override bool EndsWithFanfare => true;

    /// <summary>
    /// Players who share rank 1 each get the crown, since it depends on the rank and not on the
    /// row.
    /// </summary>
    private static ResultRow[] Rows(Board board, IReadOnlyDictionary<PlayerId, IPlayer> players) =>
        [.. board.GetRanking().Select(place => new ResultRow(players[place.Player.Id], place.Rank, $"{place.Player.Medals}", HasCrown: place.Rank == 1))];
}

public sealed class KrandelResultUiElements(UiMapper mapper) : ResultUiElements(mapper), IWindowUiElements
{
    public static string Address => "Krandel Result";
}
