using Ui.Text;
using VelkCore.Repository;

namespace GameScene.Ombrel.Window;

/// <summary>Who has the most points, and what each colour brought in the round that decided. No two players share a place.</summary>
public sealed class ResultWindow(
    ILobbyModel model, Board board, IReadOnlyDictionary<PlayerId, IPlayer> players, ResultClosing closing,
    IReadOnlyDictionary<PlayerId, Color> cups, Pictures pictures)
    : ResultWindow<OmbrelResultUiElements>(model, Rows(board, players, cups), closing, Se.OmbrelResultEnd)
{
    private readonly StoneValues values = board.CalculateStoneValues();

    /// <summary>The first comes in as quietly as the others: the fanfare follows.</summary>
    protected override bool IsGameOver => false;

    protected override void Fill(ResultPlayerUiElements place, ResultRow row)
    {
        base.Fill(place, row);
        var player = board.GetRanking()[row.Rank - 1].Player;
        place.Mapper.Get<VelkText>("Reason").Text = row.Rank == 1
            ? Texts.Of<OmbrelText>().Get(OmbrelText.ResultReason)
            : "";
        (Sprite? Picture, int Score, bool IsWasted)[] shares = [.. SharesOf(player)];
        var layout = place.Mapper.Layout<RoundShareUiElements>("Shares/Item", new HorizontalLayouter(RoundShareUiElements.GapOf(shares.Length)));
        using var line = layout.Edit();
        foreach (var (picture, score, isWasted) in shares)
            line.Create().Fill(picture, score, isWasted);
    }

    /// <summary>Between equals.</summary>
    protected override string GetReason()
    {
        var (first, second) = (board.GetRanking()[0].Player, board.GetRanking()[1].Player);
        return first.Point == second.Point
            ? Texts.Of<OmbrelText>().Get(first == board.LastWinner ? OmbrelText.TieLastWinner : OmbrelText.TieNearer)
            : "";
    }

    private static ResultRow[] Rows(
        Board board, IReadOnlyDictionary<PlayerId, IPlayer> players, IReadOnlyDictionary<PlayerId, Color> cups) =>
        [.. board.GetRanking().Select(place => new ResultRow(
            players[place.Player.Id], place.Rank, $"{place.Player.Point}", place.Rank == 1, cups[place.Player.Id]))];

    /// <summary>The points from before, what each colour brought, and the coins.</summary>
    private IEnumerable<(Sprite? Picture, int Score, bool IsWasted)> SharesOf(Player player)
    {
        // Nobody falls below zero: then it isn't known any more what was there before.
        if (player.Point > 0)
            yield return (null, player.Point - player.RoundAuctionWins - values.ScoreOf(player), false);
        foreach (var color in values.ColorRanking.Append(StoneColor.Gold).Where(color => player.Stocked[color] > 0))
        {
            var (score, isOvereager) = values.CalculateScore(color, player.Stocked[color]);
            yield return (pictures.Stone(color), score, isOvereager && score == 0);
        }
        if (player.RoundAuctionWins > 0)
            yield return (pictures.Medal, player.RoundAuctionWins, false);
    }
}

public sealed class OmbrelResultUiElements(UiMapper mapper) : ResultUiElements(mapper), IWindowUiElements
{
    public static string Address => "Ombrel Result";
}
