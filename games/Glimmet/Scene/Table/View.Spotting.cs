/*
 * Runs one search, from the announcement to the last answer. SpotDifferences takes the hider's
 * lines and lays both pictures, the second still folded; SpotDifferencesSynced opens it, starts
 * the clock and creates the search for those here who may look. A claim then passes through
 * SpotDifferenceAccept, which quietens the music and lets the finder point, and Answer, which
 * shows the outcome and restores the volume. EndSearch releases what is held meanwhile: the
 * search, the wait for half time and the lowered music.
 */
namespace GameScene.Glimmet;

/// <content>A picture lies there twice, and all but one look for the lines that only the second has.</content>
public sealed partial class View
{
    /// <summary>
    /// Null outside a search, in a simulation, and where the hider is the only player of this
    /// device; calls to it are then skipped.
    /// </summary>
    private Search? search;
    private IDisposable halfTime = Disposable.Empty;
    /// <summary>
    /// The music stays low as long as this is held, from an accepted claim until its answer has
    /// been shown.
    /// </summary>
    private IDisposable quiet = Disposable.Empty;

    private async Task SpotDifferences(SpotDifferences start, CancellationToken token)
    {
        var (board, hider, player) = (start.Board, start.MainPlayer, match.Seats[start.MainPlayer.Id]);
        // Loaded before anything is laid, since both sheets and all later handlers of the round
        // need these lines.
        var shown = await Take(hider);
        windows.Common.Round.Current = RoundOf(hider);
        windows.Common.ShowRound(true);
        Play(Music.Interval);
        await ShowUntilPressed(async () =>
        {
            window.ShowDrawing([]);
            window.Spotting.ShowHeader(hider);
            desk.Left.Lay(window.Place("Left"), shown.Plain, shown.Illustration.Orientation);
            // The place must have the picture's orientation before the announcements appear in it,
            // and Update applies it while no sheet lies there yet. Bend 1 keeps the second picture
            // folded until SpotDifferencesSynced.
            var empty = window.Place("Right");
            (empty.Orientation, desk.Right.Sheet.Bend) = (shown.Illustration.Orientation, 1);
            empty.Update();
            await Task.WhenAll(
                desk.Left.Come(Above, 0.8f, Ease.OutQuart, token, SkipToken), window.SortPlayerOrder(board, hider.Id, token, SkipToken),
                desk.Color.ChangeColor(TableColor.FirstHalfColor, token, SkipToken));
            await window.Spotting.Announce(
                Get(GlimmetText.HeaderCreator, player.Name), Get(GlimmetText.NaviSpotDifferenceDescription, board.Differences), player, empty,
                Se.GlimmetExplainFindDiff, 4.8f, token, SkipToken);
            await window.Spotting.AnnounceFirstHalf(empty, token, SkipToken);
            desk.Right.Lay(empty, shown.Texture, shown.Illustration.Orientation);
            await desk.Right.Come(Above, 0.8f, Ease.OutQuart, token, SkipToken);
        });
    }

    /// <summary>The second picture opens, and the clock runs.</summary>
    private async Task SpotDifferencesSynced(SpotDifferencesSynced start, CancellationToken token)
    {
        Play(Se.GlimmetPictureSpread);
        Play(Se.GlimmetJglAnswerPhaseStart);
        var sheet = desk.Right.Sheet;
        // The sheet unfolds from 1 to 0 before the clock is shown and the search begins, so nobody
        // here can claim a line on a picture that is still folded.
        await Tween.Run(1, 0, 0.9f, Ease.OutBounce, bend => sheet.Bend = bend, token, SkipToken);
        Play(Music.FirstHalf);
        var clock = match.Clock;
        windows.Time.Start(clock.Watch);
        window.Spotting.Begin(start.MainPlayer);
        // Take(1) lets only the first moment of the second half through, so it is announced once.
        // If the round ends earlier, EndSearch cancels the wait.
        halfTime = clock.Watch.Time.Where(_ => clock.IsSecondHalf(clock.Time)).Take(1).Subscribe(_ => BeginSecondHalf(token).Detach());
        // One seat besides the hider's is enough: a device shared by the hider and a finder gets a
        // search, one with the hider alone doesn't.
        if (match.SimulatedSeconds == null && match.MyPlayerIds.Any(seat => seat != start.MainPlayer.Id))
            search = new Search(match, window, cursor, lines!.Illustration, start.MainPlayer);
    }

    /// <summary>
    /// Runs at the result and again from Dispose, so it must bear being called twice; search is
    /// null the second time.
    /// </summary>
    private void EndSearch()
    {
        search?.Dispose();
        search = null;
        halfTime.Dispose();
        quiet.Dispose();
    }

    private async Task BeginSecondHalf(CancellationToken token)
    {
        Play(Music.SecondHalf);
        window.Spotting.ShowHalf(isSecond: true);
        await Task.WhenAll(
            window.Spotting.AnnounceSecondHalf(token, SkipToken), desk.Color.ChangeColor(TableColor.SecondHalfColor, token, SkipToken));
    }

    /// <summary>The clock stands, and somebody points.</summary>
    private void SpotDifferenceAccept(SpotDifferenceAccept accept)
    {
        var seat = accept.Challenge.Player;
        // Compared with true because search may be null. The sound is left out only if the search
        // says that this very claim was heard already.
        if (search?.IsHeard(accept.Challenge) != true)
            Play(Se.GlimmetAnswerStart);
        window.Spotting.HideSecondHalf();
        // Releases the former hold before taking a new one, or the music would stay low after the
        // answer.
        quiet.Dispose();
        quiet = InGameSoundPlayer.BgmVolumeDown();
        var isHere = match.IsHere(seat);
        window.Guide.Say(Get(isHere ? GlimmetText.NaviAnswer : GlimmetText.NaviAnswerOther, match.Seats[seat].Name), isHere);
        window.Seats.ShowTurn([seat]);
        if (!isHere)
            window.Spotting.ShowPointer(match.Seats[seat], OnScreen(lines!.Illustration.Middle));
        // While events are still being caught up the claim may long be answered; CaughtUp then
        // asks for the one that is really open.
        if (match.IsSynced)
            search?.Answer(seat);
    }

    /// <summary>Who comes back in the middle of an own answer points again.</summary>
    private void CaughtUp()
    {
        if (match.Answering is { } claim)
            search?.Answer(claim.Player);
    }

    private async Task Answer(Answer answer, CancellationToken token)
    {
        // The finder is read from the board that comes with the answer, so the score shown is the
        // one after it.
        var (board, finder) = (answer.Board, answer.Board.Players[answer.Input.Player]);
        var (middle, place) = (OnScreen(lines!.Illustration.Middle), OnScreen(answer.Input.Position));
        Play(Se.GlimmetAnswerChooseDiffPoint);
        // Wrong is asked first; the bonus only tells the two colours of a right answer apart.
        var color = !answer.Correct ? ViewConstant.ThemeColorIncorrect
            : answer.Bonus ? ViewConstant.ThemeColorSecondHalf : ViewConstant.ThemeColorFirstHalf;
        // For a finder at this device both points are the same, so nothing has to travel. For
        // others it goes from the middle, where ShowPointer put it, to the answer.
        await window.Spotting.ShowPointed(match.IsHere(finder.Id) ? place : middle, place, color, token, SkipToken);
        if (answer.Correct)
        {
            window.Guide.Hide();
            lines.Show();
            // The hider is passed along only with a bonus, otherwise null.
            await window.Scores.SpotUpdateScore(finder, answer.Bonus ? lines.Hider : null, place, token, SkipToken);
            window.Spotting.ShowFound(lines.Hider);
        }
        else
        {
            window.Guide.Say(Get(GlimmetText.NaviWrong, match.Seats[finder.Id].Name, board.WrongFreezeDuration), isCall: false);
            await window.Scores.IncorrectAnimation(() => window.Spotting.ShowWait(finder.Id), place, token, SkipToken);
        }
        window.Spotting.HidePointed();
        window.Seats.ShowTurn([]);

        // After the last line there is nothing more to earn.
        if (board.Phase == Phase.SpotDifferences)
            window.Spotting.ShowRule();
        quiet.Dispose();
    }

    /// <summary>
    /// Turns a point of the illustration into one on the screen, by way of the place named Right.
    /// It needs lines, and fits only what lies in the right picture.
    /// </summary>
    private Vector2 OnScreen(Vector2 place) => CursorSelector.CalcScreenPosition(
        window.Place("Right").Object.Rect, ViewConstant.BoardToCanvasPoint(place, lines!.Illustration));
}
