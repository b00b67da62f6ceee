namespace GameScene;

/// <summary>
/// Answers for the people of this device: when the game waits for one of their seats, it asks them and sends the answer. When their time
/// is over, it decides by itself. A question that nobody waits for any more ends.
/// </summary>
public abstract class ControllerRunner<TInput, TView> : DisposableDisposer
    where TInput : class, IInGameEvent
    where TView : class
{
    private readonly Match<TInput, TView> match;
    private readonly ReadOnlyReactiveProperty<bool> timeOver;
    private readonly ReusableCancellationToken question = new();
    private readonly CancellationToken ended;
    private (int Number, string Seats) asked;
    private TInput? latest;
    private bool isPassingOn;

    /// <param name="timeOver">Whether the time for a decision has run out.</param>
    protected ControllerRunner(Match<TInput, TView> match, ReadOnlyReactiveProperty<bool> timeOver)
    {
        (this.match, this.timeOver, ended) = (match, timeOver, this.CreateCancellationToken());
        Disposable.Create(question.Cancel).AddTo(this);

        // The match ends first: nobody asks on while table and windows go.
        Disposable.Create(question.Cancel).AddTo(match);
        match.Awaited.Subscribe(Follow).AddTo(this);
    }

    /// <summary>Asks until there is an answer; none when nothing is to be decided. Of several own seats the first is asked first.</summary>
    protected abstract Task<TInput?> Ask(Decision decision, CancellationToken cancellationToken);

    /// <summary>The answer that changes least; none when nothing is to be decided.</summary>
    protected abstract TInput? Standard(Decision decision);

    /// <summary>Whether people have to be told that the game decided for them; what they did themselves counts as far as it came.</summary>
    protected virtual bool IsDecidedByGame(TInput standard) => true;

    /// <summary>Shows the others what this device's people do while they decide. What is still on its way is of no interest any more.</summary>
    protected void Pass(TInput passing)
    {
        latest = null;
        if (match.Synced.Value)
            match.InputEvents.Queue(passing);
    }

    /// <summary>For what changes all the time: the others see it a few times a second, and the last change always arrives.</summary>
    protected void PassLatest(TInput passing, float seconds = 0.15f)
    {
        latest = passing;
        if (!isPassingOn)
            PassOn().Detach();

        async Task PassOn()
        {
            for (isPassingOn = true; latest is { } last;)
            {
                Pass(last);
                await Frame.Delay(seconds, ended);
            }
            isPassingOn = false;
        }
    }

    private void Follow(Decision? decision)
    {
        // What others decide meanwhile changes nothing here.
        PlayerId[] own = [.. decision?.Seats.Where(match.IsHere) ?? []];
        var isAsked = decision?.Asks(own, match.Model.UserId) == true;
        var question = isAsked ? (decision!.Number, string.Join(' ', own.Select(seat => (seat, decision.QuestionTo(seat))))) : default;
        if (question == asked)
            return;
        this.question.Cancel();
        asked = question;
        if (isAsked)
            Decide(decision! with { Seats = own }, this.question.Token).Detach();
    }

    /// <summary>The people or the clock: whichever is first.</summary>
    private async Task Decide(Decision decision, CancellationToken token)
    {
        // Where everybody answers, a window asks, which has been there for a while.
        if (decision.Seats.Count > 0)
            Core.Host.Presses.NoteQuestion();
        var answer = AskOrFail(decision, token);
        var over = timeOver.FirstAsync(isOver => isOver, token);
        var isOver = await Task.WhenAny(answer, over) == over;
        if (isOver)
        {
            answer.Detach();
            await over;
        }
        if ((isOver ? Standard(decision) : await answer) is not { } record)
            return;
        latest = null;
        match.InputEvents.Queue(record);
        match.TellAnswered(token);
        if (!isOver)
            Core.Host.Presses.NoteMove();
        else if (IsDecidedByGame(record))
            match.TellTimeRanOut((record as ISeatEvent)?.Player);
    }

    /// <summary>A question that fails shall not stop the game for everybody.</summary>
    private async Task<TInput?> AskOrFail(Decision decision, CancellationToken token)
    {
        try
        {
            return await Ask(decision, token);
        }
        catch (Exception failure) when (!token.IsCancellationRequested)
        {
            MainLoop.Current.Report(failure);
            return Standard(decision);
        }
    }
}
