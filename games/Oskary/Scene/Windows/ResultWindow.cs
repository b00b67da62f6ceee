/*
 * Shows the final ranking. Rows turns the board's ranking into rows for the base window, and Fill
 * then reworks each place: it colours the score by the number of wrong chips, adds the limit
 * behind it and puts a chip in place of the coin.
 */
namespace GameScene.Oskary.Window;

/// <summary>Who took the fewest wrong chips; equal detectives share a place.</summary>
public sealed class ResultWindow(
    ILobbyModel model, Board board, IReadOnlyDictionary<PlayerId, IPlayer> players, ResultClosing closing,
    IReadOnlyDictionary<PlayerId, DetectiveChip> colors, Pictures pictures)
    : ResultWindow<OskaryResultUiElements>(model, Rows(board, players, colors), closing, Se.OskaryResultEnd)
{
    /// <summary>The first come in as quietly as the others: the fanfare follows.</summary>
    protected override bool IsGameOver => false;

    /// <summary>Here a score is nothing to be glad of.</summary>
    protected override void Fill(ResultPlayerUiElements place, ResultRow row)
    {
        base.Fill(place, row);
        // A row knows only the lobby's player, so the seat leads back to the player on the board.
        var player = board.Players[players.SeatOf(row.Player)];
        place.Score.Color = InGameWindow.ColorForScore(player.IneptChips.Count);
        // Takes over the score's colour, so it has to come after the line that sets it.
        place.Root.Text("Score Max", 14, place.Score.Color, new(1, 0.5f), new(-38, -3), new(24, 20), HorizontalAlignment.Left)
            .Get<VelkText>()!.Text = $"/{Constant.MaxIneptChips + 1}";
        var coin = place.Root.Find("Coin");
        // Only the panel is switched off, since the coin object itself has to carry the chip
        // picture.
        coin.Get<Panel>()!.Enabled = false;
        coin.Picture("Chip", pictures.Fail(DetectiveChip.Orange), Build.Middle, new(-2, 0), new(19));
    }

    /// <summary>
    /// Static because it runs for the base constructor's arguments, before the window exists. The
    /// comparison with rank 1 is made for each row, so a shared first place marks several.
    /// </summary>
    private static ResultRow[] Rows(
        Board board, IReadOnlyDictionary<PlayerId, IPlayer> players, IReadOnlyDictionary<PlayerId, DetectiveChip> colors) =>
    [
        .. from place in board.GetRanking()
           let id = place.Player.Id
           select new ResultRow(players[id], place.Rank, $"{place.Player.IneptChips.Count}", place.Rank == 1, colors[id].ToColor()),
    ];
}

public sealed class OskaryResultUiElements(UiMapper mapper) : ResultUiElements(mapper), IWindowUiElements
{
    public static string Address => "Oskary Result";
}
