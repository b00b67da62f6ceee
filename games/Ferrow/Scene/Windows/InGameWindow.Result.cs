/*
 * Plays the end of a round: who won, the times, the points, the new totals, what is still missing
 * and the crowns, until the header leaves. RoundFinish awaits one step before it begins the next.
 * A time attack leaves out the winner and the times, and waits less. The board is only read here,
 * so the round must be counted on it before the call, and panels needs an entry for whoever is
 * ranked.
 */
namespace GameScene.Ferrow.Window;

/// <content>A round is counted: the times, who was first, the points, and who is about to win.</content>
public sealed partial class InGameWindow
{
    private bool IsBattle => !match.IsTimeAttack;

    /// <param name="playMusic">The music of the result begins.</param>
    public async Task RoundFinish(Board board, Action<float> playMusic, CancellationToken token, SkipToken skip)
    {
        roundClock?.Dispose();
        ui.TimeAttack.Set(board, text);
        if (IsBattle)
            SoundHolder.Play(Se.FerrowInfoRoundEnd, skip);
        else
            playMusic(1);
        await Tween.Wait(IsBattle ? 2.5f : 1, token, skip);
        if (IsBattle)
            playMusic(0);

        var results = board.GetRoundRanking();
        // Winners come first, then losers. The 3 and 1 are written here and not read from the
        // board, so they have to match what it counts.
        var winners = results[PlayerRoundResult.Win];
        (Player Player, int Score)[] ranking =
            [.. winners.Select(player => (player, 3)), .. results[PlayerRoundResult.Lose].Select(player => (player, 1))];
        if (IsBattle)
        {
            await SayWhoWon(winners, token, skip);
            await ShowTimes(board, winners, token, skip);
        }
        await Tween.Wait(0.3f, token, skip);
        // The flag marks the first winner and the first loser: with two winners that is i 0 and 2.
        await Each(ranking, (panel, place, i) => panel.ShowRoundScore(
            place.Score, winners.Contains(place.Player), i == 0 || i == winners.Count, token, skip));
        await Tween.Wait(IsBattle ? 1 : 0.5f, token, skip);
        await Each(ranking, (panel, place, i) =>
            panel.ApplyRoundScore(place.Player.Score, board.WinPoints - place.Player.Score, i == 0, token, skip));

        // A score can pass the goal, hence the >=. With 9 needed, 8 points and a win make 11, and
        // the panels are handed -2 as what remains.
        var hasWinner = board.PlayerOrder.Any(player => player.Score >= board.WinPoints);
        await Each([.. board.GetGameRanking().Select(place => (place.Player, 0))], (panel, place, i) =>
            panel.ShowRemainingScore(board.WinPoints - place.Player.Score, hasWinner, i == 0, token, skip));
        // At least 1, so that nobody is crowned while all have 0. Equal leaders each get a crown.
        var topScore = Math.Max(board.PlayerOrder.Max(player => player.Score), 1);
        await UiAnimation.CrownAnimation(
            panels.Select(panel => (panel.Value.Crown, board.Players[panel.Key].Score == topScore)), token, skip);
        await Tween.Wait(0.5f, token, skip);
        if (ui.CountdownStartNotify.Active)
            ui.CountdownStartNotify.PopOut(0.3f, token, skip).Detach();
        await header.Hide(token, skip);
        ui.Online.Check.Set(null);
        await Tween.Wait(IsBattle ? 1 : 0.5f, token, skip);
        await Task.WhenAll(panels.Values.Select(panel => panel.FinishRoundResult(token, skip)).ToArray());

        Task Each((Player Player, int Score)[] places, Func<PlayerPanel, (Player Player, int Score), int, Task> show) =>
            Task.WhenAll(places.Select((place, i) => show(panels[place.Player.Id], place, i)).ToArray());
    }

    /// <summary>Of those who share the first place, the crowns tell.</summary>
    private Task SayWhoWon(IReadOnlyList<Player> winners, CancellationToken token, SkipToken skip)
    {
        if (winners.Count > 1)
            return Task.CompletedTask;
        // More than one winner has returned above, so what doesn't match here is an empty list:
        // nobody won.
        ui.CountdownStartText.Text = winners is not [var winner] ? text.Get(FerrowText.RoundLost)
            : IsOwnAlone(winner.Id) ? text.Get(FerrowText.OwnRoundWon)
            : text.Get(FerrowText.RoundWon, match.Seats[winner.Id].Name);
        return ui.CountdownStartNotify.PopIn(0.3f, Ease.OutBack, token, skip);
    }

    private async Task ShowTimes(Board board, IReadOnlyList<Player> winners, CancellationToken token, SkipToken skip)
    {
        Player[] correct = [.. board.PlayerOrder.Where(player => player.State == PlayerState.FinishCorrect)];
        if (correct.Length == 0)
        {
            await SoundHolder.PlayWait(Se.FerrowPlayerNobodyCorrect, token, skip);
            return;
        }
        SoundHolder.Play(Se.FerrowPlayerTimeDisplay, skip);
        await Task.WhenAll(correct.Select(async (player, i) =>
        {
            await Tween.Wait(i * 0.06f, token, skip);
            // Somebody was right, or the method would have returned; winners[0] relies on the
            // ranking naming a winner then.
            await panels[player.Id].StartRoundResult(winners.Contains(player), player == winners[0], player.Timestamp, token, skip);
        }).ToArray());
    }
}
