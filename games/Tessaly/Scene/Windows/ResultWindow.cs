using Ui.Text;

namespace GameScene.Tessaly.Window;

/// <summary>Everybody has won, or nobody: why, what each brought home, and what there is to tell.</summary>
public sealed class ResultWindow(
    ILobbyModel model, Board board, IReadOnlyDictionary<PlayerId, IPlayer> players, ResultClosing closing,
    IReadOnlyDictionary<PlayerId, Color>? pieces = null)
    : ResultWindow<TessalyResultUiElements>(model, Rows(board, players, pieces), closing, Se.None)
{
    private readonly ICategoryTranslator<TessalyText> texts = Texts.Of<TessalyText>();

    protected override string GetHeading(ICategoryTranslator<UiText> text)
    {
        Ui.Reason.Text = board.CompletedMission ? ""
            : board.Phase == Phase.EndGameBecauseOxygenIsShort
            ? texts.Get(TessalyText.ResultMissionFailureReasonOxygenIsShort, players[board.TurnPlayer.Id].Name)
            : texts.Get(TessalyText.ResultMissionFailureReasonNotEnoughSupply);
        using (var scores = Ui.Scores.Edit())
        {
            foreach (var (label, value) in Story.Tell(board, player => $"{players[player].Name}"))
            {
                var row = scores.Create();
                (row.Text.Text, row.Value.Text) = (texts.Get(label), value);
            }
        }
        return texts.Get(board.CompletedMission ? TessalyText.ResultMissionSuccess : TessalyText.ResultMissionFailure);
    }

    /// <summary>Only who is home has brought something.</summary>
    protected override void Fill(ResultPlayerUiElements place, ResultRow row)
    {
        base.Fill(place, row);
        place.Root.Find("Tick").Active = board.Players[players.First(player => player.Value == row.Player).Key].IsReturned;
    }

    private static ResultRow[] Rows(
        Board board, IReadOnlyDictionary<PlayerId, IPlayer> players, IReadOnlyDictionary<PlayerId, Color>? pieces) =>
    [
        .. board.PlayerOrder.Select(player => new ResultRow(
            players[player.Id], 1, player.IsReturned ? $"{player.SupplyChips.Count(chip => chip.Undamaged)}" : "–", board.CompletedMission,
            pieces?[player.Id])),
    ];
}
