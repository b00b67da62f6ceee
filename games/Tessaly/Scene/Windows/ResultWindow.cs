/*
 * Fills the window at the end of a game, which all players win or lose together. Rows turns the
 * board into one row for each player before the base class is constructed. LoadAsync then writes
 * the reason and the story and hands over to the base class, while GetHeading, Reveal and Fill
 * supply what differs in this game.
 */
using Ui.Text;

namespace GameScene.Tessaly.Window;

/// <summary>Everybody has won, or nobody: why, what each brought home, and what there is to tell.</summary>
/// <param name="fanfare">Sounds while everybody reads how it ended.</param>
public sealed class ResultWindow(
    ILobbyModel model, Board board, IReadOnlyDictionary<PlayerId, IPlayer> players, ResultClosing closing, Task fanfare,
    IReadOnlyDictionary<PlayerId, Color>? pieces = null)
    : ResultWindow<TessalyResultUiElements>(model, Rows(board, players, pieces), closing, Se.None)
{
    private readonly ICategoryTranslator<TessalyText> texts = Texts.Of<TessalyText>();

    public override Task<IEventReceiver?> LoadAsync(IWindow window, TessalyResultUiElements ui, ICategoryTranslator<UiText> text)
    {
        // Success is asked first and leaves the reason empty. Lack of oxygen names the player
        // whose turn it was, and any other end counts as too few supplies.
        ui.Reason.Text = board.CompletedMission ? ""
            : board.Phase == Phase.EndGameBecauseOxygenIsShort
            ? texts.Get(TessalyText.ResultMissionFailureReasonOxygenIsShort, players[board.TurnPlayer.Id].Name)
            : texts.Get(TessalyText.ResultMissionFailureReasonNotEnoughSupply);
        using (var scores = ui.Scores.Edit())
        {
            foreach (var (label, value) in Story.Tell(board, player => $"{players[player].Name}"))
            {
                var row = scores.Create();
                (row.Text.Text, row.Value.Text) = (texts.Get(label), value);
            }
        }
        return base.LoadAsync(window, ui, text);
    }

    protected override string GetHeading(ICategoryTranslator<UiText> text) =>
        texts.Get(board.CompletedMission ? TessalyText.ResultMissionSuccess : TessalyText.ResultMissionFailure);

    /// <summary>What there is to tell comes after the fanfare, or when somebody presses.</summary>
    protected override async Task Reveal(
        IReadOnlyList<(int Rank, RectTransform Row)> places, CancellationToken cancellationToken, SkipToken skipToken)
    {
        Ui.Detail.Active = false;
        // Linked, so that the wait for a press ends with the window, and can also be ended alone
        // once the fanfare is over.
        using var waiting = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken);
        fanfare.Detach();
        // The first await gives the task that finished first, and the second passes on its failure
        // or cancellation, so that the detail doesn't pop up after one.
        await await Task.WhenAny(fanfare, Enough.FirstAsync(waiting.Token));
        waiting.Cancel();
        await Ui.Detail.PopIn(0.4f, Ease.OutBack, cancellationToken, skipToken);
    }

    /// <summary>Only who is home has brought something.</summary>
    protected override void Fill(ResultPlayerUiElements place, ResultRow row)
    {
        base.Fill(place, row);
        // Finds the tick by the name that TessalyResultLayout gives it. The seat of the player is
        // the index into the board's players.
        place.Root.Find("Tick").Active = board.Players[players.SeatOf(row.Player)].IsReturned;
    }

    /// <summary>
    /// Static, because it runs for the base constructor. Everybody has rank 1 and the same outcome.
    /// Someone who returned with 3 undamaged chips and 2 damaged ones gets "3", and with none "0",
    /// while "–" marks who didn't return. Where pieces are given, they need a colour for each
    /// player.
    /// </summary>
    private static ResultRow[] Rows(
        Board board, IReadOnlyDictionary<PlayerId, IPlayer> players, IReadOnlyDictionary<PlayerId, Color>? pieces) =>
    [
        .. board.PlayerOrder.Select(player => new ResultRow(
            players[player.Id], 1, player.IsReturned ? $"{player.SupplyChips.Count(chip => chip.Undamaged)}" : "–", board.CompletedMission,
            pieces?[player.Id])),
    ];
}
