/*
 * Turns the board's ranking into the rows of the final result and writes a reason line into each.
 * Rows runs first, for the base constructor, so it is static; Fill then completes one row at a
 * time. The "Reason" text that Fill looks up is created by HalvexResultLayout.Make, so name and
 * path must agree in both.
 */
using VelkCore.Repository;

namespace GameScene.Halvex.Window;

/// <summary>
/// Who has the most points; equals share a place, and nobody is crowned for none. Below each name stands how the points came about.
/// </summary>
public sealed class ResultWindow(ILobbyModel model, Board board, IReadOnlyDictionary<PlayerId, IPlayer> players, ResultClosing closing)
    : ResultWindow<HalvexResultUiElements>(model, Rows(board, players), closing, Se.HalvexGameAllEnd)
{
    private readonly ICategoryTranslator<HalvexText> texts = Texts.Of<HalvexText>();

    protected override bool EndsWithFanfare => true;

    protected override void Fill(ResultPlayerUiElements place, ResultRow row)
    {
        base.Fill(place, row);
        var player = board.PlayerOf(players.SeatOf(row.Player));
        // Several rounds list their gains: 5, −3 and 0 read "+5  −3  +0", as zero takes the plus
        // format. A single round shows points and penalty instead; the words for no penalty need
        // cards left in hand, so an empty hand gets the usual reason.
        place.Mapper.Get<VelkText>("Reason").Text = board.GameEndRound > 1
            ? string.Join("  ", player.RoundGains.Select(gain => $"{gain:+0;−0}"))
            : board.PenaltyOf(player) == 0 && player.Hand.Count > 0 ? $"{player.RoundScore} – {texts.Get(HalvexText.WordNoMinusPoint)}"
            : texts.Get(HalvexText.ResultReason, player.RoundScore, board.PenaltyOf(player));
    }

    private static ResultRow[] Rows(Board board, IReadOnlyDictionary<PlayerId, IPlayer> players) =>
    [
        .. board.GetRanking().Select(
            place => new ResultRow(players[place.Player.Id], place.Rank, $"{place.Player.Score:0;−0}", place is { Rank: 1, Player.Score: > 0 })),
    ];
}

public sealed class HalvexResultUiElements(UiMapper mapper) : ResultUiElements(mapper), IWindowUiElements
{
    public static string Address => "Halvex Result";
}

/// <summary>The usual rows, with a second line each.</summary>
internal static class HalvexResultLayout
{
    public static void Make(SceneObject window)
    {
        ResultLayout.Make(window);
        var row = window.Find("Result/Player");
        // Raises the name by 7 to make room for the reason below it.
        row.Find("Name").Rect.AnchoredPosition += new Vector2(0, 7);
        row.Text("Reason", 11.5f, Palette.Quiet, new(0, 0.5f), new(92, -11), new(112, 16), HorizontalAlignment.Left);
    }
}
