/*
 * Turns what the player presses and touches into the input that the game waits for: a whole move,
 * or the way up of the hand. AskMove looks at Turn, asks the question that fits it, and applies
 * the returned step with Try, which changes Turn and so decides the next question; null ends the
 * loop. Going back is a step like the others. Standard builds an input from the same Turn and from
 * isTurned, without asking. The fields only carry hints from one question to a later one, apart
 * from isTurned, which is an answer in progress.
 */
using GameScene.Halvex.Window;

namespace GameScene.Halvex;

/// <summary>
/// Asks the player of this device: which way up to hold the cards, and then for each move, step by step and back again. Everybody sees each
/// step. When time runs out, what has been tried out counts as far as it came.
/// </summary>
public sealed partial class ControllerRunner(Match match, CardPicking picking, HalvexWindows windows)
    : ControllerRunner<IGameInputEvent, IGameViewEvent>(match, windows.Time.CountdownFinished)
{
    private readonly Board board = match.Board;
    private readonly InGameWindow window = windows.InGame;
    /// <summary>
    /// The answer last gone back from. It only decides where the focus begins when the question
    /// comes again, as putBack does for the card.
    /// </summary>
    private NaviSelect? takenBack;
    private CardId? putBack;
    private bool isTurned;

    /// <summary>A card of the hand with which the player has begun to show.</summary>
    private int? touched;

    /// <summary>
    /// Read from the match at each use, since a step may change it. There has to be a turn, so this
    /// is for the play phase only.
    /// </summary>
    private TurnState Turn => match.Turn!;

    protected override async Task<IGameInputEvent?> Ask(Decision decision, CancellationToken cancellationToken)
    {
        // The result has a window of its own.
        if (decision.Seats is not [var seat])
            return null;
        // Outside of play the hand's orientation is what is asked for, and there Turn isn't
        // touched.
        return board.Phase == Phase.Play
            ? new InputMove(seat, await AskMove(cancellationToken))
            : new InputChangeCardsOrientation(seat, await AskOrientation(seat, cancellationToken));
    }

    /// <summary>
    /// Null for anything but exactly one seat, as in Ask. Otherwise it goes by what was tried out
    /// so far: the turn is finished from its present state, or the hand stays as last turned.
    /// </summary>
    protected override IGameInputEvent? Standard(Decision decision) => decision.Seats is not [var seat] ? null
        : board.Phase == Phase.Play ? new InputMove(seat, Turn.Finish(board))
        : new InputChangeCardsOrientation(seat, isTurned);

    /// <summary>What the player had chosen counts; only then the game decided nothing.</summary>
    protected override bool IsDecidedByGame(IGameInputEvent standard) => standard is InputMove { Move: var move } && move != Turn.ToMove();

    private async Task<bool> AskOrientation(PlayerId seat, CancellationToken cancellationToken)
    {
        // Standard reads this field too, and would otherwise give the answer to an earlier
        // question.
        isTurned = false;
        using var steps = window.Steps.Show(
            window.Text.Get(HalvexText.NaviChangeCardsOrientation), window.Text.Get(HalvexText.ButtonChangeCardsOrientation),
            window.Text.Get(HalvexText.ButtonFixCardsOrientation), back: null);
        // Each turn flips the preview, so two of them lead back to the start. Any other press
        // settles it; there is no way back from here.
        while (await window.Steps.Pressed.FirstAsync(cancellationToken) == StepInput.Turn)
        {
            isTurned = !isTurned;
            Pass(new InputViewTemporaryEvent(new PreviewOrientation(seat, isTurned)));
        }
        return isTurned;
    }

    /// <summary>
    /// Hints from an earlier move must not steer this one, so they are cleared first.
    /// </summary>
    private async Task<Move> AskMove(CancellationToken cancellationToken)
    {
        (takenBack, putBack, touched) = (null, null, null);
        while (true)
        {
            cancellationToken.ThrowIfCancellationRequested();
            // The order of the cases matters: showing comes before the missing card, because a
            // turn that only shows has taken none and would otherwise be asked for one.
            var step = Turn switch
            {
                { Select: null } => await AskSelect(Turn, cancellationToken),
                { IsShowing: true } => await AskShow(cancellationToken),
                { Taken: null } => await AskCard(Turn, cancellationToken),
                _ => await AskPlace(cancellationToken),
            };
            // Null says that nothing is left to ask, so the turn has to make a complete move by
            // now.
            if (step == null)
                return Turn.ToMove()!;
            // Both are read before Try, which undoes them.
            if (step is RevertSelectAction)
                takenBack = Turn.Select;
            else if (step is RevertHalvexDrawCardAction)
                putBack = Turn.Taken!.Id;
            Try(step);
        }
    }

    /// <summary>
    /// The step is applied to our own match before it is passed on, so callers find its result in
    /// Turn as soon as this returns.
    /// </summary>
    private void Try(ITurnAction step)
    {
        var passing = new InputViewTemporaryEvent(new UpdateTurnState(Turn.Player, step));
        match.Try(Turn.Player, step);
        if (step is IThinkingAction)
            PassLatest(passing);
        else
            Pass(passing);
    }

    /// <summary>Whoever touches the hand at once wants to show cards.</summary>
    private async Task<ITurnAction?> AskSelect(TurnState turn, CancellationToken cancellationToken)
    {
        var (player, owner) = (board.PlayerOf(turn.Player), window.NameOf(turn.Table.Owner));
        var (canTake, canShow) = (board.CanHalvex(player.Id), board.CanShow(player.Id));
        using var either = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken);
        using var offer = picking.Offer(player.Hand.Select(card => card.Id));
        // Touches count only if showing is allowed; otherwise this just waits until it is
        // cancelled.
        var touching = offer.Touched.Where(card => card >= 0 && canShow).FirstAsync(either.Token);
        List<Answer<NaviSelect>> answers =
        [
            Offer(NaviSelect.Halvex, Signs.Take, canTake ? null : HalvexText.MemoCannotSelectHalvex, HalvexText.HintHalvex, owner),
            Offer(
                NaviSelect.Show, Signs.Up, canShow ? null : HalvexText.MemoCannotSelectShow, HalvexText.HintShow, board.ActiveSet.Count),
        ];

        // Once in a round.
        if (player.CanUseHalvexAndShow)
        {
            // Barred for the first reason that applies: when no card can be taken, that is told,
            // even if showing would fail as well.
            answers.Add(Offer(
                NaviSelect.HalvexAndShow, Signs.Plus,
                !canTake ? HalvexText.MemoCannotSelectHalvex
                    : !board.CanHalvexAndShow(player.Id) ? HalvexText.MemoCannotSelectShow : null,
                HalvexText.HintHalvexAndShow));
        }
        // Begins at the answer just taken back, else at taking if possible, else at showing. The
        // enum's number is passed as the focus, so the order of NaviSelect and of the answers
        // matters here.
        var answering = window.Answers.Ask(
            match.Seats[player.Id], window.Tell(turn.Table), answers, either.Token,
            focus: (int)(takenBack ?? (canTake ? NaviSelect.Halvex : NaviSelect.Show)), DirectionalSelectorOption.Loop);

        // While the buttons sink, a touch doesn't change the answer.
        var isAnswered = await Task.WhenAny(answering, touching) == answering || window.Answers.IsAnswered;
        var select = isAnswered ? await answering : NaviSelect.Show;
        // Kept only with Show, even if the button came first and the touch while it sank. With
        // another answer the touch is dropped.
        touched = select == NaviSelect.Show && touching.IsCompletedSuccessfully ? await touching : null;
        // Ends whichever still waits. WhenAny then waits for the answers to close without throwing
        // their cancellation, as awaiting them directly would.
        either.Cancel();

        // Until then the keys belong to the answers.
        await Task.WhenAny(answering);
        return new SelectAction(select);

        // A hint about the single number 0 is left out, as for showing while no set lies there. A
        // hint without arguments still appears.
        Answer<NaviSelect> Offer(NaviSelect select, Sprite sign, HalvexText? barred, HalvexText hint, params object[] about) => new(
            window.Text.Get(select.ToText()), select, about is [0] ? "" : window.Text.Get(hint, about), Sign: sign,
            Barred: barred is { } reason ? window.Text.Get(reason) : null);
    }

    private async Task<ITurnAction?> AskCard(TurnState turn, CancellationToken cancellationToken)
    {
        // Only the ends can be taken: of five cards the first and the last, of a single card just
        // that one, so that it isn't offered twice. The set must not be empty.
        CardWithOrientation[] ends = turn.Table.ActiveSet is [var only] ? [only] : [turn.Table.ActiveSet[0], turn.Table.ActiveSet[^1]];
        using var either = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken);
        using var steps = window.Steps.Show(
            window.Text.Get(ends.Length > 1 ? HalvexText.NaviHalvexDrawCard : HalvexText.WordHalvex), turn: null, ok: null,
            window.Text.Get(HalvexText.ButtonBack));
        var back = window.Steps.Pressed.FirstAsync(either.Token);
        // The focus returns to the right end if that card was just put back, else it begins at the
        // left.
        var card = picking.Choose([.. ends.Select(end => end.Id)], focus: ends.Length > 1 && ends[1].Id == putBack ? 1 : 0, either.Token);
        try
        {
            if (await Task.WhenAny(back, card) == back)
            {
                // Throws if the wait was cancelled, so that this isn't taken for going back.
                await back;
                return new RevertSelectAction();
            }
            var chosen = await card;
            SoundHolder.Play(Se.Submit);
            return new HalvexDrawCardAction(ends.First(end => end.Id == chosen));
        }
        finally
        {
            // On each way out, the task that lost must stop listening.
            either.Cancel();
        }
    }
}
