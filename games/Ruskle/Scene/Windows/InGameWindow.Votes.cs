/*
 * Carries the vote from its title to the crowns, on the plates that SetPlayer has put into panels
 * and with the voting made in Fill. CallVoter announces whose turn it is, and AskVote turns a
 * press on another player's plate into that player's id. The collected votes come back in the
 * board: ShowVotes counts them in bars and enlarges whoever stands alone at the top, and KeepVotes
 * takes the bars away, brings the icons back to size and leaves small pictures of the accusers.
 * ShowResult then crowns the winners on the same plates.
 */
using Ui.Window;

namespace GameScene.Ruskle.Window;

/// <content>Everybody accuses somebody, beside that player's plate; then the votes are counted there.</content>
public sealed partial class InGameWindow
{
    private const float Seconds = 0.4f;
    /// <summary>
    /// How far to the right of its home the balloon starts, and how far to the left it leaves.
    /// </summary>
    private const float CallWay = 750;

    /// <summary>
    /// Made in Fill, so nobody can be asked before the window is filled.
    /// </summary>
    private Choices voting = null!;

    /// <summary>All that becomes dark while a light looks for the impostor.</summary>
    public SceneObject LightPlace => Ui.Light;

    public async Task ShowVoteTitle(RuskleText title, CancellationToken cancellationToken, SkipToken skipToken)
    {
        SoundHolder.Play(Se.RusklePhaseTitle, skipToken);
        await Ui.PhaseTitle.Show(Text.Get(title), cancellationToken, skipToken);
    }

    public Task HideVoteTitle(CancellationToken cancellationToken, SkipToken skipToken) => Ui.PhaseTitle.Hide(cancellationToken, skipToken);

    /// <summary>Calls a player of this device.</summary>
    /// <param name="isShared">It is handed on from one to the next.</param>
    public async Task CallVoter(IPlayer voter, bool isShared, CancellationToken cancellationToken)
    {
        Ui.Voter.SetText(voter, Text, isShared ? RuskleText.NaviVotePlayerOffline : RuskleText.NaviVotePlayerOnline, voter.Name);
        // The home is read before anything moves, because the flight is reckoned from it and the
        // end puts the balloon back there.
        var (balloon, home) = (Ui.Voter.Root.Transform, Ui.Voter.RectTransform.AnchoredPosition);
        // Flying only moves the balloon and never scales it, so its size has to be set beforehand.
        balloon.LocalScale = Vector3.One;
        Ui.Voter.Root.Active = true;
        try
        {
            // On a shared device the balloon flies in from the right, so that each call is seen as
            // a new one; otherwise it pops up in its place.
            await (isShared ? Fly(CallWay, 0, Ease.OutBack) : Ui.Voter.Root.PopIn(Seconds, Ease.OutBack, cancellationToken, default));
            CommonInGameWindow.ControllerVibration(Model, voter, default);
            SoundHolder.Play(Se.CommonTurnMe);
            await Tween.Wait(1.2f, cancellationToken);
            await (isShared ? Fly(0, -CallWay, Ease.InBack) : Ui.Voter.Root.PopOut(Seconds, cancellationToken, default));
        }
        finally
        {
            // Runs after a cancellation too, so that a call broken off in mid-flight doesn't shift
            // the next one. The window may be gone by then, and its elements with it.
            if (!Ui.Root.IsDestroyed)
                (Ui.Voter.RectTransform.AnchoredPosition, Ui.Voter.Root.Active) = (home, false);
        }

        Task Fly(float from, float to, Ease ease) => Tween.Run(
            from, to, 0.33f, ease, way => Ui.Voter.RectTransform.AnchoredPosition = home + new Vector2(way, 0), cancellationToken);
    }

    /// <summary>Lets a player accuse any other.</summary>
    public async Task<PlayerId> AskVote(PlayerId voter, CancellationToken cancellationToken)
    {
        // The cells are reckoned for everybody, and only then is the voter left out. The other way
        // round, those seated after the voter would move up and no longer match their plates.
        var others = Common.CalcPlayerUiPosition([.. panels.Keys]).Where(seat => seat.Player != voter).ToArray();
        Choice<PlayerId>[] choices = [.. others.Select(other => new Choice<PlayerId>(panels[other.Player].VoteButton.Button, other.Player))];
        panels[voter].Choice.SetActive(!players[voter].IsOwnAlone(Model));
        try
        {
            // Nobody waits for the buttons to finish popping in; the question is open at once.
            foreach (var choice in choices)
                choice.Button.Object.PopIn(Seconds, Ease.OutBack, cancellationToken, default).Detach();
            // Grid and choices both come from others, so they have the same length and order; a
            // change to one has to be made to the other.
            return await voting.Ask(
                Choices.Grid(others.Select(other => new Vector2Int(other.Cell.X, other.Cell.Y))), choices, players[voter], cancellationToken);
        }
        finally
        {
            if (!Ui.Root.IsDestroyed)
            {
                // Hides the buttons of all plates, whether the vote was cast or cancelled.
                HideVoteButtons();
                panels[voter].Choice.SetActive(false);
            }
        }
    }

    /// <summary>Everybody sees who is suspected by whom; who stands alone at the top stands out.</summary>
    public async Task ShowVotes(Board board, CancellationToken cancellationToken, SkipToken skipToken)
    {
        HideVoteButtons();
        // Everybody gets an entry, even with no votes at all: their bar says 0, and the maximum
        // below has something to compare.
        var votes = board.PlayerOrder.ToDictionary(player => player.Id, player => GetVoters(board, player.Id));
        SoundHolder.Play(Se.RuskleVoteResult, skipToken);
        await Task.WhenAll(votes.Select(vote =>
        {
            panels[vote.Key].Bar.Set(vote.Value);
            return panels[vote.Key].Bar.Root.PopIn(Seconds, Ease.OutBack, cancellationToken, skipToken);
        }).ToArray());
        // Everybody who reaches the highest count. Votes of 2, 1, 1 and 0 give one player; 2, 2
        // and 0 give two, and then nobody is enlarged.
        PlayerId[] most = [.. votes.Where(vote => vote.Value.Length == votes.Values.Max(voters => voters.Length)).Select(vote => vote.Key)];
        if (most is [var top])
        {
            await Tween.Wait(0.2f, cancellationToken, skipToken);
            // The icon stays at 1.2 until KeepVotes brings it back to 1.
            await Task.WhenAll(
                panels[top].Bar.Root.Transform.ScaleTo(1.2f, Seconds, Ease.OutBack, cancellationToken, skipToken),
                panels[top].Icon.Root.Transform.ScaleTo(1.2f, Seconds, Ease.OutBack, cancellationToken, skipToken));
        }
        await Tween.Wait(1, cancellationToken, skipToken);
    }

    /// <summary>Over a player in the studio.</summary>
    public Task ShowRole(Role role, CrayonObject player, CancellationToken cancellationToken, SkipToken skipToken)
    {
        Ui.FoundText.Text = GetName(role);
        Ui.Found.Rect.Set3dObjectPosition(player.Top);
        return Ui.Found.PopIn(1.3f, Ease.OutElastic, cancellationToken, skipToken);
    }

    public Task HideRole(CancellationToken cancellationToken, SkipToken skipToken) => Ui.Found.PopOut(0.3f, cancellationToken, skipToken);

    /// <summary>The bars go, and each plate keeps the pictures of those who suspect its player.</summary>
    public async Task KeepVotes(Board board, CancellationToken cancellationToken, SkipToken skipToken)
    {
        await Task.WhenAll(panels.Values.Select(panel => panel.Bar.Root.PopOut(Seconds, cancellationToken, skipToken)).ToArray());
        // Starts once the bars are gone. Every icon is scaled to 1, so that nobody has to remember
        // who stood out; for the others it changes nothing.
        await Task.WhenAll(panels.Select(panel => Task.WhenAll(
            panel.Value.Icon.Root.Transform.ScaleTo(1, Seconds, Ease.OutQuart, cancellationToken, skipToken),
            panel.Value.ShowVotes(GetVoters(board, panel.Key), cancellationToken, skipToken))).ToArray());
    }

    /// <summary>Crowns the winners, and marks who is done with looking.</summary>
    public Task ShowResult(
        Board board, ReadOnlyReactiveProperty<UserId[]> closed, ReactiveProperty<int[]> closedByLocal, CancellationToken cancellationToken,
        SkipToken skipToken)
    {
        // The result has an eye of its own.
        Receiver.Set(buttons: null);
        foreach (var (id, panel) in panels)
            ResultWindowUtil.SetupCheckMark(Model, players[id], panel.LayoutRect, panel.Check, closed, closedByLocal);
        // Who has won is read from the board now, so its result must be settled before this call.
        return UiAnimation.CrownAnimation(
            panels.Select(panel => (panel.Value.Crown, board.HasWon(board.Players[panel.Key]))), cancellationToken, skipToken);
    }

    /// <summary>
    /// Takes in plates whose button was never shown, so it can be called at any time and more than
    /// once.
    /// </summary>
    private void HideVoteButtons()
    {
        foreach (var panel in panels.Values)
            panel.VoteButton.Root.Active = false;
    }

    /// <summary>Their pictures, on the colours of their crayons.</summary>
    private (Sprite? Picture, Color32 Color)[] GetVoters(Board board, PlayerId suspect) =>
        [.. board.ArtistVotes.Where(vote => vote.Value == suspect).Select(vote => panels[vote.Key].Icon.Icon)];
}
