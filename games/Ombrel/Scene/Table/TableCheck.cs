/*
 * Reads the texts, counts and stone ids on display and throws at the first that differs from the
 * board. AuctionEnd calls it last, once the stones are back in the pool, because a stone still
 * rented counts as an error.
 */
using GameScene.Ombrel.Window;

namespace GameScene.Ombrel;

/// <summary>Compares what the window shows with the board, between two auctions. Only its makers need that.</summary>
internal static class TableCheck
{
    public static bool IsOn { get; set; } = Core.IsEditorOrDevelopmentBuild;

    /// <summary>The first difference ends the game.</summary>
    public static void Run(Board board, InGameWindow window, Trash trash, StoneObjectPool pool)
    {
        if (!IsOn)
            return;
        var stoneMax = Constant.StoneCountForRoundEnd(board.Players.Count);
        foreach (var color in Constant.Colors)
        {
            // A row of the tray takes no more than stoneMax: with room for 5, 7 discarded stones
            // must show as 5.
            var count = board.Trash.Count(stone => stone.Color == color);
            Same($"TrashValidationError {color}", trash.Counts[color], Math.Min(count, stoneMax));
        }
        // Both sides are sorted, so only the ids count, not their order; without a viewed player
        // the hand must be empty.
        var hand = (window.Viewed?.Stones ?? []).Select(stone => stone.Id).Order();
        Same("OwnedStoneValidationError", string.Join(' ', window.Hand.Order.Order()), string.Join(' ', hand));
        foreach (var (id, panel) in window.Panels)
        {
            var player = board.Players[id];
            // Coins are shown apart from the score: 9 points with 2 auctions won read as 7 and 2.
            Same("PlayerUiValidationError Score", panel.Score.Text, $"{player.Point - player.RoundAuctionWins}");
            Same("PlayerUiValidationError Stones", panel.StonesCount.Text, $"{player.Stones.Count}");
            Same("PlayerUiValidationError Coins", panel.CoinsCount.Text, $"{player.RoundAuctionWins}");
        }
        Same("ObjectPoolValidationError", pool.RentCount, 0);
    }

    private static void Same<T>(string what, T shown, T expected)
    {
        if (!Equals(shown, expected))
            throw new InvalidOperationException($"{what} {shown} != {expected}");
    }
}
