/*
 * Leads the players through the laying of the face, the guessing and the result. No votes are
 * stored here: IsThinking works out from board.Votes each time who still has to choose.
 * match.GuessesWhileMaking splits many of the steps in two, as guesses come in either while the
 * face grows or only after it. Viewer, which is null where several share the device, decides what
 * a single player is told and whose votes are shown. Prompts go through Say and stay until a later
 * step replaces or hides them, while the pictures of the voters go through the card row.
 */
namespace GameScene.Pindle.Window;

/// <content>One lays a face, and the others guess.</content>
public sealed partial class InGameWindow
{
    public async Task MakePhaseStart(Board board, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var maker = match.Seats[board.FaceMaker.Id];
        var isMaker = match.IsHere(board.FaceMaker.Id);
        await Describe(
            isMaker ? PindleText.DescMakeFaceStartMaker
            : match.GuessesWhileMaking ? PindleText.DescMakeFaceStartQuickAnswer
            : PindleText.DescMakeFaceStartOrderAnswer, cancellationToken, skipToken);
        Seats.ShowTurn([board.FaceMaker.Id]);
        // The maker is called by name, a single player who may guess already is asked to choose,
        // and anybody else only watches. Viewer is null at a shared device or without a player, so
        // neither gets the second prompt.
        await (isMaker ? CallInTurn(maker, PindleText.NaviMakeFaceSelf)
            : match.GuessesWhileMaking && Viewer != null ? Say(true, PindleText.NaviSelectCardQuick, maker.Name)
            : WatchMaker(board));
    }

    /// <param name="isSkipped">There is no face.</param>
    public async Task MakePhaseFinish(Board board, bool isSkipped, CancellationToken cancellationToken, SkipToken skipToken)
    {
        // The face maker has no vote, hence the one added: with four players, three votes are all.
        var isDecided = board.Votes.Count + 1 == board.Players.Count;
        // Such a player keeps the prompt to choose; for everybody else it is hidden below, and the
        // wait for the others is announced at the end.
        var isStillGuessing = match.GuessesWhileMaking && !isSkipped && Viewer is { } viewer && IsThinking(board, viewer);
        if (match.GuessesWhileMaking)
            ShowThinking(board);
        if (!isStillGuessing)
            ui.Navi.Navi!.Hide(default, skipToken).Detach();
        SoundHolder.Play(Se.PindleMakePhaseEnd, skipToken);
        await Describe(
            isSkipped ? PindleText.DescMakeFaceFinishSkip
            : match.IsAtOneDevice ? PindleText.DescMakeFaceFinishTurns
            : isDecided || !match.GuessesWhileMaking ? PindleText.DescMakeFaceFinishOrder
            : PindleText.DescMakeFaceFinishQuick, cancellationToken, skipToken);
        if (match.GuessesWhileMaking && !isSkipped && !isDecided && !isStillGuessing)
            await WaitForVotes();
    }

    /// <summary>Shows who has not yet chosen a card.</summary>
    /// <param name="only">At one device they choose one after the other.</param>
    public void ShowThinking(Board board, PlayerId? only = null)
    {
        // Without a value in only, each id is compared with itself, so nobody is filtered out.
        PlayerId[] thinking = [.. panels.Keys.Where(id => IsThinking(board, id) && (only ?? id) == id)];
        foreach (var (id, panel) in panels)
        {
            panel.Choice.Root.Active = thinking.Contains(id);
            // Whoever has to wait for an earlier voter keeps the guesser's label. With B and C
            // undecided and only set to B, B is shown as thinking, C as guesser, and those who
            // have voted as neither.
            panel.Responder.Root.Active = IsThinking(board, id) && !thinking.Contains(id);
        }
        // While the face is being laid, its maker is at work beside the guessers and stays marked
        // too.
        Seats.ShowTurn(board.Phase == Phase.MakeFace ? [.. thinking, board.FaceMaker.Id] : thinking);
    }

    /// <summary>Calls a player of this device to choose a card.</summary>
    public async Task CallVoter(PlayerId player, CancellationToken cancellationToken, SkipToken skipToken)
    {
        await Call(match.Seats[player], PindleText.NaviVoteCard, cancellationToken, skipToken);
        // Holds the call in the middle long enough to be read before it flies out and the lasting
        // prompt takes over.
        await Tween.Wait(1.2f, cancellationToken, skipToken);
        await EndCall(cancellationToken, skipToken);
        await CallInTurn(match.Seats[player], PindleText.NaviVoteCard);
    }

    /// <summary>For those who have nothing to choose.</summary>
    public Task WaitForVotes() => Say(false, PindleText.NaviWaitVote);

    /// <summary>Lets a player of this device choose a card.</summary>
    /// <returns>With the milliseconds that it took.</returns>
    public Task<(CardId Card, int Time)> Vote(PlayerId player, CancellationToken cancellationToken) =>
        voting.Choose(match.Seats[player], cancellationToken);

    /// <summary>There is nothing to guess: whoever is still choosing on this device is done.</summary>
    public void EndVote(CardId card) => voting.GiveUp(card);

    /// <summary>
    /// Called for each guess that comes in, also for a skipped one, which changes the prompts and
    /// labels but puts no picture on a card.
    /// </summary>
    public void VoteUpdate(Board board, InputGuess guess, bool isSkipped, SkipToken skipToken)
    {
        if (!match.IsAtOneDevice)
            ShowThinking(board);
        else if (!match.GuessesWhileMaking)
            ui.Navi.Navi!.Hide(default, skipToken).Detach();
        if (isSkipped)
            return;
        // The own choice is made, so the prompt to choose gives way to watching or waiting,
        // depending on whether the face is still being laid.
        if (guess.Player == Viewer)
            (board.Phase == Phase.MakeFace ? WatchMaker(board) : WaitForVotes()).Detach();
        SoundHolder.Play(Se.PindleAnswerChoseMe, skipToken);
        // With guesses during the making, all but the face maker see every vote at once; a null
        // Viewer counts as not the maker. With guesses afterwards, a single player sees only the
        // own vote until VoteResult.
        if (match.GuessesWhileMaking ? Viewer != board.FaceMaker.Id : match.IsAtOneDevice)
            ShowVotes(board, isResult: false, skipToken);
        else if (guess.Player == Viewer)
            cards.ShowVotes([(guess.Player, guess.Card)], areEqual: true, isResult: false, skipToken);
    }

    /// <summary>Now everybody sees what the others think.</summary>
    public async Task VoteResult(Board board, CancellationToken cancellationToken, SkipToken skipToken)
    {
        ShowThinking(board);
        // Waits for the slower of the two, so the pictures never come sooner than the pause, even
        // if the prompt is gone at once.
        await Task.WhenAll(ui.Navi.Navi!.Hide(cancellationToken, skipToken), Tween.Wait(0.4f, cancellationToken, skipToken));
        ShowVotes(board, isResult: true, skipToken);
    }

    /// <summary>Finds the right card, and tells whoever looks on what has come of it.</summary>
    public async Task ShowResult(Board board, CancellationToken cancellationToken, SkipToken skipToken)
    {
        await Announce(PindleText.PhaseGainPoints, cancellationToken, skipToken);
        // Has to come before the reveal: the pulse keeps setting the scale of the maker's card,
        // and ending it puts all cards back to their normal size.
        cards.EndPulse();
        await Tween.Wait(0.5f, cancellationToken, skipToken);
        await reveal.Show(board, cancellationToken, skipToken);
        await ui.PhaseTitle.Hide(cancellationToken, skipToken);
        var (viewer, isMaker) = (Viewer is { } own ? board.Players[own] : null, Viewer == board.FaceMaker.Id);
        await answer.Show(board, isMaker ? null : viewer, match.IsAtOneDevice, isMaker, cancellationToken, skipToken);
    }

    /// <summary>
    /// The pattern with "or" binds closer than &amp;&amp;, so both phases are subject to the checks
    /// on maker and votes.
    /// </summary>
    private static bool IsThinking(Board board, PlayerId player) =>
        board.Phase is Phase.MakeFace or Phase.Guess && player != board.FaceMaker.Id && board.Votes.All(vote => vote.Player.Id != player);

    /// <summary>For those who can only look on while the face grows.</summary>
    private Task WatchMaker(Board board) => Say(false, PindleText.NaviMakeFaceOther, match.Seats[board.FaceMaker.Id].Name);

    /// <summary>
    /// The order of board.Votes counts when guesses race the making: of three votes on one card,
    /// the first is drawn large and two small. Otherwise all three are large.
    /// </summary>
    private void ShowVotes(Board board, bool isResult, SkipToken skipToken) => cards.ShowVotes(
        [.. board.Votes.Select(vote => (vote.Player.Id, vote.Card))], areEqual: !match.GuessesWhileMaking, isResult, skipToken);

    private Task Describe(PindleText description, CancellationToken cancellationToken, SkipToken skipToken)
    {
        ui.PhaseDescription.Text.Text = text.Get(description);
        return ui.PhaseDescription.Show(cancellationToken, skipToken);
    }
}
