using GameScene.Ruskle.Text;
using VelkCore.Random;

namespace GameScene.Ruskle;

/// <content>Everybody accuses somebody, and a light looks for the impostor.</content>
public sealed partial class View
{
    private const int Detours = 6;

    private async Task Vote(Vote vote, CancellationToken token)
    {
        window.DrawEnd();
        window.Line.Hide();
        sounds.Stop(0.5f);
        await Wait(0.5f, token);
        await SoundHolder.PlayWait(Se.RuskleDrawPhaseEnd, token, SkipToken);
        Play(Music.Vote);
        await windows.Canvas.StepBack(token, SkipToken);
        await window.ShowVoteTitle(RuskleText.TitleVotePlayer, token, SkipToken);
        await window.Describe(RuskleText.IntroDescriptionVote, token, SkipToken);
        window.ShowThinking(vote.Board.Players.Keys);
        if (match.MyPlayerIds.Count == 0)
            StartTime(isOwn: false);
    }

    private void VoteUpdate(VoteUpdate update) => window.ShowThinking(update.Board.Players.Keys.Except(update.Board.ArtistVotes.Keys));

    private async Task VoteResult(VoteResult result, CancellationToken token)
    {
        var board = result.Board;
        window.ShowThinking([]);
        window.Line.Hide();
        windows.Time.Hide();
        await window.HideVoteTitle(token, SkipToken);
        studio.ShowPicture();
        studio.ShowPlayers(true);
        await windows.Canvas.Hide(token, SkipToken);
        await window.ShowVoteTitle(RuskleText.TitleVotePlayerResult, token, SkipToken);
        await window.ShowVotes(board, token, SkipToken);
        sounds.Stop(1);
        await window.HideVoteTitle(token, SkipToken);
        await ShowRuskle(board, token);
        Play(Music.Vote);
        if (board.WonRuskle == true)
        {
            Play(Se.RuskleRuskleWin);
            await window.DescribeWinner(Role.Ruskle, token, SkipToken);
        }
        await window.KeepVotes(board, token, SkipToken);
    }

    /// <summary>The light takes the same way on all devices.</summary>
    private async Task ShowRuskle(Board board, CancellationToken token)
    {
        var random = new SystemRandom(new System.Random(unchecked(match.RandomSeed * 110)));
        var impostor = studio.Crayons[board.Ruskle.Id];
        using var nervous = CancellationTokenSource.CreateLinkedTokenSource(token);
        if (!SkipToken.IsRequested)
        {
            foreach (var crayon in studio.Crayons.Values)
                crayon.Wobble(Chance, nervous.Token).Detach();
        }
        await Wait(0.5f, token);
        using (var light = new WanderingLight(spotLight, window.LightPlace, random))
        {
            await light.TurnOn(token, SkipToken);
            using (SkipToken.IsRequested ? null : SoundHolder.Get(Se.RuskleFakeShowReady)?.PlayLoops())
            {
                var waiting = new Queue<CrayonObject>();
                for (var detour = 0; detour < Detours; detour++)
                {
                    if (waiting.Count == 0)
                        waiting = new(studio.Crayons.Values.Shuffle(random));
                    await light.Visit(waiting.Dequeue(), token, SkipToken);
                }
                await light.Visit(impostor, token, SkipToken);
                await Wait(0.2f, token);
                nervous.Cancel();
            }
            Play(Se.RuskleFakeShowDone);
            await Task.WhenAll(
                impostor.ShowRole(Role.Ruskle, token, SkipToken), Rise(impostor.Transform, 0.12f, 0.3f, Ease.OutQuart, token),
                window.ShowRole(Role.Ruskle, impostor, token, SkipToken));
            await Wait(1.2f, token);
            await Task.WhenAll(light.TurnOff(token, SkipToken), Rise(impostor.Transform, 0, 0.4f, Ease.OutBounce, token));
        }
        await Task.WhenAll(board.PlayerOrder.Where(player => player.Role == Role.Artist)
            .Select(player => studio.Crayons[player.Id].ShowRole(Role.Artist, token, SkipToken)).ToArray());
        await Wait(1, token);
        await window.HideRole(token, SkipToken);
    }
}
