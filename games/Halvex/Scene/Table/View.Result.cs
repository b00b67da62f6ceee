/*
 * Plays the end of a round in a fixed order: the final board is arranged, penalties are shown and
 * then applied, the result window opens, and the score chips follow. Hands are laid open through
 * layout.Open, which ShowPenalties fills player by player and RoundStart empties again.
 */
namespace GameScene.Halvex;

/// <content>At the end of a round one hand after the other is laid open and costs its points.</content>
public sealed partial class View
{
    private async Task RoundResult(RoundResult result, CancellationToken token)
    {
        var board = result.Board;
        window.Line.Hide();
        sounds.Stop(0.5f);

        // What has ended the round can still be read.
        await Wait(1, token);
        foreach (var player in match.OrderedPlayers)
            window.Mark(player, null);
        // The waits in Announce add up to three seconds, and penalties begin after the slowest of
        // the three tasks.
        await Task.WhenAll(Arrange(Tableau.Of(board), 0.6f), window.ShowRoundEnd(board, token, SkipToken), Announce());
        await ShowUntilPressed(() => ShowPenalties(board, token));
        await windows.ShowRoundResult(board, token, SkipToken);
        Play(Se.HalvexScoreChipSet);
        // Detached, so the chips may still be moving when the second of waiting below is over.
        scoreChips.Give(board.PlayerOf(match.OrderedPlayers[0]).LastRoundGainScore, token, SkipToken).Detach();
        await Wait(1, token);

        async Task Announce()
        {
            Play(Se.HalvexRoundEnd);
            await Wait(2, token);
            Play(Music.RoundResult);
            await Wait(1, token);
        }
    }

    /// <summary>One player after the other, beginning with whoever showed last and loses nothing.</summary>
    private async Task ShowPenalties(Board board, CancellationToken token)
    {
        // Turns the player order round: with owner index 2, A B C D becomes C D A B.
        Player[] order =
            [.. board.PlayerOrder.Skip(board.ActiveSetOwnerIndex), .. board.PlayerOrder.Take(board.ActiveSetOwnerIndex)];
        foreach (var player in order)
        {
            // Has to come before Arrange: the board stays the same, and the open hand is what
            // gives the cards other poses.
            layout.Open.Add(player.Id);
            Arrange(Tableau.Of(board), 0.6f).Detach();
            var penalty = board.PenaltyOf(player);
            Play(penalty > 0 ? Se.HalvexRoundResultMinus : Se.HalvexRoundResultNoMinus);
            await window.ShowPenalty(player.Id, penalty, token, SkipToken);
            await Wait(0.5f, token);
        }
        // A second pass, so all hands are open and all penalties shown before the first one is
        // applied.
        foreach (var player in order)
        {
            if (board.PenaltyOf(player) > 0)
                Play(Se.HalvexRoundResultUpdateMinus);
            await window.ApplyPenalty(player, token, SkipToken);
            await Wait(0.3f, token);
        }
        window.HideOwner();
        await window.HideTitle(token, SkipToken);
    }
}
