/*
 * Builds the table of a Pindle round's result and hands it to the shared result window. Rows ranks
 * the players by their points before and after the round, in the board's play order, and Fill then
 * labels each row. Both labels get their text, but only one is shown, depending on whether the
 * row's player is the board's FaceMaker.
 */
using Ui.Text;
using VelkCore.Repository;

namespace GameScene.Pindle.Window;

/// <summary>Everybody's gain, and who made the face.</summary>
public sealed class RoundResultWindow(ILobbyModel model, Board board, IReadOnlyDictionary<PlayerId, IPlayer> players)
    : RoundResultWindow<PindleRoundResultUiElements>(
        model, heading: "", Rows(board, players), new(Se.None, Se.None, Se.PindlePointsAdd, Se.PindlePointsNoAdd, Se.None))
{
    private readonly ICategoryTranslator<PindleText> texts = Texts.Of<PindleText>();

    protected override void Fill(RoundGainsPlayerUiElements row, RoundResultRow place)
    {
        base.Fill(row, place);
        var isMaker = place.Player == players[board.FaceMaker.Id];
        row.Mapper.Get<VelkText>("Maker/Text").Text = texts.Get(PindleText.WordFaceMaker);
        row.Mapper.Get<VelkText>("Responder/Text").Text = texts.Get(PindleText.WordGuesser);
        (row.Mapper.Get("Maker").Active, row.Mapper.Get("Responder").Active) = (isMaker, !isMaker);
    }

    private static RoundResultRow[] Rows(Board board, IReadOnlyDictionary<PlayerId, IPlayer> players)
    {
        // Taking away the last gain restores the standings before the round. Points 5, 5, 3 with
        // gains 2, 0, 0 were 3, 5, 3, so the ranks go from 2, 1, 2 to 1, 1, 2.
        var (before, now) = (Rank(player => player.Point - player.LastGainPoint), Rank(player => player.Point));
        return [.. board.PlayerOrder.Select(player => new RoundResultRow(players[player.Id], before[player], now[player]))];

        // Equals share a rank, and the next follows without a gap.
        Dictionary<Player, Standing> Rank(Func<Player, int> points) =>
            board.PlayerOrder.GroupBy(points).OrderByDescending(equals => equals.Key)
                .SelectMany((equals, place) => equals.Select(player => (player, new Standing(place + 1, equals.Key)))).ToDictionary();
    }
}

public sealed class PindleRoundResultUiElements(UiMapper mapper) : RoundGainsUiElements(mapper), IWindowUiElements
{
    public static string Address => "Pindle Round Result";
}
