/*
 * Plays how a round ends and how the game does, one handler for each event. SpotDifferencesResult
 * stops the search and lets Reveal light up the lines nobody found; AppreciateStart swaps the two
 * sheets for framed pictures that AppreciateFinish clears away. These work on the hidden lines
 * that SpotDifferences took for the hider, so that event must have come first. ShowGameResult
 * takes the winner's lines instead, which disposes of the former ones. The timer in comparing runs
 * from AppreciateStart until AppreciateFinish or Dispose.
 */
namespace GameScene.Glimmet;

/// <content>What nobody has found, the picture that everybody admires, and who has won.</content>
public sealed partial class View
{
    /// <summary>Radii of the light on the second picture: all of it, or one line.</summary>
    private const float Everything = 1.6f;
    private const float OneLine = 0.12f;

    private const float SecondsToCompare = 3;

    /// <summary>
    /// Starts as an empty disposable, so that Dispose may run before anybody has appreciated a
    /// picture.
    /// </summary>
    private IDisposable comparing = Disposable.Empty;

    private async Task SpotDifferencesResult(SpotDifferencesResult result, CancellationToken token)
    {
        var hider = result.MainPlayer;
        Play(Se.GlimmetAnswerPhaseEnd);
        // Comes before the first wait, so that the second half can't begin while the result is
        // already playing.
        EndSearch();
        sounds.Stop(1);
        windows.Time.Hide();
        window.Guide.Hide();
        window.Spotting.End();
        await Wait(0.8f, token);
        if (hider.Differences.Any(difference => difference.Status == FoundStatus.NotFound))
            await ShowUntilPressed(() => Reveal(hider, token));
        window.Spotting.HideHeader();
        await Wait(0.3f, token);
    }

    /// <summary>A light goes from line to line, and each earns what it is worth.</summary>
    private async Task Reveal(Player hider, CancellationToken token)
    {
        // Starts without the bonus for lines nobody found, which the loop then adds piece by
        // piece. With a score of 10, of which 3 are bonus, it counts from 7.
        var (sheet, score) = (desk.Right.Sheet, hider.Score - hider.NotFoundBonusScore);
        Play(Music.Reveal);
        Play(Se.GlimmetResultSpotlightStart);
        window.Guide.Say(Get(GlimmetText.NaviReveal), isCall: false);
        // The light narrows around this point, so it has to be in the middle before the first call
        // of Light.
        sheet.Spot = lines!.Illustration.Size / 2;
        await Light(Everything, OneLine);
        foreach (var (number, difference) in hider.Differences.Index().Where(difference => difference.Item.Status == FoundStatus.NotFound))
        {
            // Kept apart because the tween writes to Spot in each step; the way must be measured
            // from where the light stood.
            var from = sheet.Spot;
            await Tween.Run(1, Ease.InOutQuart, way => sheet.Spot = Vector2.Lerp(from, difference.Center, way), token, SkipToken);
            Play(Se.GlimmetResultSpotlightStop);
            lines.Show(number + 1);
            await Wait(0.7f, token);
            score += Constant.SizeToPoint(difference.DifferenceSize);
            // A small line is lit and counted like the others, but the seat's score isn't animated
            // for it.
            if (difference.DifferenceSize != DifferenceSize.Small)
                await window.Scores.ResultUpdateScore(hider, score, difference.DifferenceSize, OnScreen(difference.Center), token, SkipToken);
        }
        sounds.Stop(1);
        await Light(OneLine, Everything);
        sheet.SpotSize = 0;
        window.Guide.Hide();

        Task Light(float from, float to) => Tween.Run(from, to, 0.8f, Ease.InOutQuart, size => sheet.SpotSize = size, token, SkipToken);
    }

    private async Task AppreciateStart(AppreciateStart start, CancellationToken token)
    {
        lines!.ShowAll();
        await Task.WhenAll(desk.Left.Go(Below, 0.6f, Ease.InQuart, token, SkipToken), desk.Right.Go(Below, 0.6f, Ease.InQuart, token, SkipToken));
        await Task.WhenAll(
            PlayWait(Se.GlimmetResultPhaseEnd, token), ShowFrames(lines, token),
            desk.Color.ChangeColor(TableColor.AppreciateColor, token, SkipToken));
        await window.ShowComplete(() => Play(Music.Appreciation), token, SkipToken);
        window.Guide.Say(Get(GlimmetText.NaviAppreciate, match.Seats[start.MainPlayer.Id].Name), isCall: false);
        windows.Time.Start(start.Duration, enableSe: false, myTurn: false);
        // The first tick comes after three seconds with index 0 and shows the black lines, the one
        // at six seconds shows all again, and so on. Until the first tick the picture stays as
        // ShowAll left it.
        comparing = Observable.Interval(TimeSpan.FromSeconds(SecondsToCompare)).Index().Subscribe(tick =>
        {
            if (tick % 2 == 0)
                lines.ShowBlack();
            else
                lines.ShowAll();
        });
    }

    /// <summary>Both pictures side by side in golden frames.</summary>
    private Task ShowFrames(HiddenLines shown, CancellationToken token)
    {
        desk.Plain.Lay(window.Place("Plain"), shown.Plain, shown.Illustration.Orientation);
        desk.Changed.Lay(window.Place("Changed"), shown.Texture, shown.Illustration.Orientation);
        return Task.WhenAll(
            desk.Plain.Come(Above, 0.8f, Ease.OutQuart, token, SkipToken), desk.Changed.Come(Above, 0.8f, Ease.OutQuart, token, SkipToken));
    }

    /// <summary>At last it is seen as it was searched.</summary>
    private async Task AppreciateFinish(AppreciateFinish finish, CancellationToken token)
    {
        // Stopped before ShowBlack, or a late tick could bring the other look back while the
        // pictures leave.
        comparing.Dispose();
        windows.Time.Hide();
        window.Guide.Hide();
        lines!.ShowBlack();
        await Wait(1.5f, token);
        sounds.Stop(0.5f);
        await Task.WhenAll(
            desk.Plain.Go(Below, 0.6f, Ease.InQuart, token, SkipToken), desk.Changed.Go(Below, 0.6f, Ease.InQuart, token, SkipToken),
            finish.Board.Phase == Phase.GameResult ? Task.CompletedTask : desk.Color.ChangeColor(TableColor.DefaultColor, token, SkipToken));
    }

    /// <summary>The winner's picture, and everybody's places beside it.</summary>
    private async Task ShowGameResult(ShowGameResult result, CancellationToken token)
    {
        // Take replaces the lines of the last round, so their textures must have left the desk;
        // AppreciateFinish has sent both frames away by then.
        var winner = await Take(result.Board.GetGameRanking()[0].Player);
        winner.ShowAll();
        desk.Changed.Lay(window.Place("Best"), winner.Texture, winner.Illustration.Orientation);
        await Task.WhenAll(
            Common.ResultWindowMusic(SkipToken, token), desk.Changed.Come(Above, 0.8f, Ease.OutQuart, token, SkipToken));
        windows.Time.StartGameResult(match.Model.PlayMode);
        // Held until the method ends, that is until ShowResult is done.
        using var pause = windows.Time.Pause(token);
        await windows.ShowResult(result, token, SkipToken);
    }
}
