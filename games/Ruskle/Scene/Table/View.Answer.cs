using GameScene.Ruskle.Text;

namespace GameScene.Ruskle;

/// <content>The impostor names the word, and the picture hangs in a gallery.</content>
public sealed partial class View
{
    /// <summary>Of the daylight, in the gallery.</summary>
    private const float Evening = 0.75f;

    /// <summary>The picture turns away: it would tell too much.</summary>
    private async Task AnswerTitleReady(AnswerTitleReady ready, CancellationToken token)
    {
        var impostor = ready.Board.TurnPlayer;
        await window.HideWord(token, SkipToken);
        if (ready.Board.WonRuskle == null)
            Play(Se.RuskleReversal);
        await Task.WhenAll(
            Turn(studio.Easel.Transform, Rotation.Euler(0, 180, 0), 0.8f, Ease.InOutQuart, token),
            window.Describe(
                ready.Board.WonRuskle == true ? RuskleText.IntroDescriptionVoteWonRuskle : RuskleText.IntroDescriptionVoteWonArtist,
                token, SkipToken, match.Seats[impostor.Id].Name));
        var titles = await windows.OpenTitles(token);
        StartTime(IsHere(impostor));
        await titles.ShowReady(ready.Board, IsHere(impostor), token, SkipToken);
    }

    private async Task AnswerTitle(AnswerTitle answer, CancellationToken token)
    {
        var isHere = IsHere(answer.Board.Ruskle);
        StartTime(isHere);
        await windows.Titles!.Show(answer.Board, isHere, token, SkipToken);
    }

    private async Task AnswerTitleResult(AnswerTitleResult result, CancellationToken token)
    {
        windows.Time.Hide();
        window.Line.Hide();
        await windows.Titles!.ShowAnswer(result.Board, result.Input.Title, token, SkipToken);
        sounds.Stop(0.5f);
    }

    private async Task ShowGameResult(ShowGameResult result, CancellationToken token)
    {
        var board = result.Board;
        var (daylight, sky, ground) = (scene.Sun.Strength, scene.Sun.Sky, scene.Sun.Ground);
        await Shine(1, 0);
        studio.OpenGallery();
        (scene.CameraPivot.Position, scene.CameraPivot.Rotation) = (TableScene.Picture.Place, TableScene.Picture.Facing);
        Play(Music.Result);
        await Wait(0.5f, token);
        Play(Se.RuskleResultLight);
        await Shine(0, Evening);
        await Wait(1.2f, token);
        await MoveCamera(TableScene.Gallery, token);
        foreach (var winner in board.PlayerOrder.Where(board.HasWon))
            studio.Crayons[winner.Id].Jump(Chance).Detach();
        windows.Time.StartGameResult(match.Model.PlayMode);
        using var pause = windows.Time.Pause(token);
        await windows.ShowResult(result, token, SkipToken);

        Task Shine(float from, float to) => Tween.Run(from, to, 0.5f, Ease.OutSine, light =>
            (scene.Sun.Strength, scene.Sun.Sky, scene.Sun.Ground) =
                (daylight * light, Color.Mix(Color.Black, sky, light), Color.Mix(Color.Black, ground, light)), token, SkipToken);
    }
}
