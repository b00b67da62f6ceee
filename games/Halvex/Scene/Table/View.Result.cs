namespace GameScene.Halvex;

/// <content>At the end of a round hands are laid open and cost their points.</content>
public sealed partial class View
{
    private async Task RoundResult(RoundResult result, CancellationToken token)
    {
        var board = result.Board;
        window.Line.Hide();
        sounds.Stop(0.5f);
        Play(Se.HalvexRoundEnd);
        layout.IsOpen = true;
        foreach (var player in match.OrderedPlayers)
            window.Mark(player, null);
        var reason = board.RoundEndReason == RoundEndReason.RunOutOfCards ? HalvexText.RoundEndEmpty : HalvexText.RoundEndUnbeaten;
        var title = window.Text.Get(reason, window.NameOf(board.ActiveSetOwner.Id));
        await Task.WhenAll(Arrange(Tableau.Of(board), 0.6f), window.ShowTitle(title, token, SkipToken));
        Play(Music.RoundResult);
        await ShowUntilPressed(() => ShowPenalties(board, token));
        if (board.GameEndRound > 1)
            await windows.ShowRoundResult(board, token, SkipToken);
        Play(Se.HalvexScoreChipSet);
        await Task.WhenAll(match.OrderedPlayers.Select(
            (player, place) => scoreChips.Give(board.PlayerOf(player), isOwn: place == 0, token, SkipToken)).ToArray());
        await Wait(0.6f, token);
    }

    private async Task ShowPenalties(Board board, CancellationToken token)
    {
        foreach (var player in board.PlayerOrder.Skip(board.ActiveSetOwnerIndex).Concat(board.PlayerOrder.Take(board.ActiveSetOwnerIndex)))
        {
            var penalty = board.PenaltyOf(player);
            Play(penalty > 0 ? Se.HalvexRoundResultMinus : Se.HalvexRoundResultNoMinus);
            await window.ShowPenalty(player.Id, penalty, token, SkipToken);
        }
        await Wait(1.2f, token);
        Play(Se.HalvexRoundResultUpdateMinus);
        await Task.WhenAll(board.PlayerOrder.Select(player => window.ApplyPenalty(player, token, SkipToken)).ToArray());
        await window.HideTitle(token, SkipToken);
        await Wait(0.6f, token);
    }
}
