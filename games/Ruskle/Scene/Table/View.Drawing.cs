using GameScene.Ruskle.Text;

namespace GameScene.Ruskle;

/// <content>One picture for all, a stroke from each of them in turn.</content>
public sealed partial class View
{
    private async Task DrawStart(DrawStart start, CancellationToken token)
    {
        windows.FollowTurns();
        var board = start.Board;
        Player[] here = [.. board.PlayerOrder.Where(IsHere)];
        var isRuskle = here is [{ Role: Role.Ruskle }];
        var role = here.Length == 1 ? here[0].Role : (Role?)null;
        var canLook = here.Length == 0 && match.MaySee(board.TurnPlayer.Id);
        await window.ShowWord(
            board, role, canLook, isShared: here.Length > 1, isRuskle ? RuskleText.NaviDrawRuskle : RuskleText.NaviDrawArtist, token, SkipToken);
        Play(Se.RuskleCanvasShow);
        await windows.Canvas.Show((TableScene.Paper, TableScene.PaperHeight), token, SkipToken);
        studio.ShowPlayers(false);
        Play(Music.Draw);
        await window.Describe(isRuskle ? RuskleText.IntroDescriptionRuskle : RuskleText.IntroDescriptionArtist, token, SkipToken);
    }

    private async Task Draw(Draw draw, CancellationToken token)
    {
        var (board, player) = (draw.Board, draw.Board.TurnPlayer);
        var profile = match.Seats[player.Id];
        window.Line.Show(profile);
        StartTime(IsHere(player));
        using var pause = windows.Time.Pause(token);
        window.TurnStart(player);
        await windows.Common.TurnStart(profile, windows.Time, token, SkipToken);
        window.CallDrawer(IsHere(player), token, SkipToken);
        windows.Canvas.Drawing.TurnStart(colors[player.Id], board.PlayerOrder.Index().Single(place => place.Item == player).Index);
    }

    private void Drawing(DrawingPoints points) => windows.Canvas.Drawing.Drawing(points);

    /// <summary>From now on there are only a few seconds.</summary>
    private void StrokeBegun(bool isOwn)
    {
        window.HideNavi(SkipToken);
        window.IsDrawing = true;
        windows.Time.Start(Constant.StrokeSeconds, enableSe: false, isOwn);
    }

    /// <summary>With as much time as before.</summary>
    private void CallAgain()
    {
        window.IsDrawing = false;
        windows.Time.Hide();
        StartTime(isOwn: true);
        window.CallDrawer(isOwn: true, default, SkipToken);
    }

    private async Task DrawResult(DrawResult result, CancellationToken token)
    {
        window.HideNavi(SkipToken);
        windows.Time.Hide();
        await windows.Canvas.Drawing.DrawResult(result.Stroke, token, SkipToken);
        window.TurnEnd();
    }
}
