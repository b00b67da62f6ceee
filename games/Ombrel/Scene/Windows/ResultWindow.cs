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

    protected override void Fill(ResultPlayerUiElements place, ResultRow row)
    {
        base.Fill(place, row);
        var player = board.GetRanking()[row.Rank - 1].Player;
        place.Mapper.Get<VelkText>("Reason").Text = row.Rank == 1
            ? Static.Repository.Load(Tag<ITranslator>.Type).GetTranslator<OmbrelText>().Get(OmbrelText.ResultReason)
            : "";
        var layout = place.Mapper.Layout<RoundShareUiElements>(
            "Shares/Item", new HorizontalLayouter(place.Mapper.Get<LayoutGroup>("Shares")));
        using var shares = layout.Edit();
        foreach (var color in values.ColorRanking.Append(StoneColor.Gold))
        {
            var (count, score) = (player.Stocked[color], values.CalculateScore(color, player.Stocked[color]));
            shares.Create().Fill(pictures.Stone(color), score.Score, count > 0, isWasted: score is { Overeager: true, Score: 0 });
        }
        shares.Create().Fill(pictures.Medal, player.RoundAuctionWins, player.RoundAuctionWins > 0, isWasted: false);
    }

    private static ResultRow[] Rows(
        Board board, IReadOnlyDictionary<PlayerId, IPlayer> players, IReadOnlyDictionary<PlayerId, Color> cups) =>
        [.. board.GetRanking().Select(place => new ResultRow(
            players[place.Player.Id], place.Rank, $"{place.Player.Point}", place.Rank == 1, cups[place.Player.Id]))];
}

public sealed class OmbrelResultUiElements : ResultUiElements
{
    public const string StaticAddress = "Ombrel Result";

    public override string Address => StaticAddress;
}
