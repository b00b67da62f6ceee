namespace GameScene;

/// <summary>
/// The course of a game, the same on every member: it tells the table what happens, waits for the next record where somebody must decide,
/// and lets the rules take it. It decides nothing itself.
/// </summary>
public abstract partial class InGameFlow<TInput, TView>(Match<TInput, TView> match)
    where TInput : class, IInGameEvent
    where TView : class
{
    private readonly ReactiveProperty<Decision?> awaited = new(null);
    private readonly Subject<TInput> taken = new();
    private readonly List<TInput> history = [];
    private Observer<InGameFlowEvent>? listener;
    private int waits;

    public ReadOnlyReactiveProperty<Decision?> Awaited => awaited;

    /// <summary>The records that the rules have taken, as they took them.</summary>
    public Observable<TInput> Taken => taken;

    public IReadOnlyList<TInput> History => history;

    protected CancellationToken Running { get; private set; }

    public async Task Run(Observer<InGameFlowEvent> inGameFlowEvent, CancellationToken cancellationToken)
    {
        (listener, Running) = (inGameFlowEvent, cancellationToken);
        await Begin();
        if (match.IsStarting)
        {
            await CatchUp(match.CreateMarker(match.Model.ConnectionId, match.Model.ConnectTime));
            await Frame.Delay(2, Running);
        }
        await Play();
        Running.ThrowIfCancellationRequested();
        if (!match.Outcome.IsCompleted)
            throw new InvalidOperationException("The game ended without having been decided.");
    }

    /// <summary>Somebody else plays a seat from now on: whoever follows what is awaited looks again.</summary>
    internal void AskAgain() => awaited.ForceNotify();

    /// <summary>What a person in this seat could do now.</summary>
    public abstract IEnumerable<TInput> ChoicesOf(PlayerId seat);

    /// <summary>What a simulated person lets the others see on the way to this choice.</summary>
    public virtual Task ActOut(TInput choice, CancellationToken cancellationToken) => Task.CompletedTask;

    /// <summary>Lets the table be set, before anybody plays.</summary>
    protected abstract Task Begin();

    /// <summary>From the start of the game to its closed result.</summary>
    protected abstract Task Play();

    /// <summary>Whether something that only passes by can happen now; it is not shown otherwise.</summary>
    protected virtual bool Fits(TView passing) => true;

    /// <summary>Tells the table, and goes on when it has been shown.</summary>
    protected Task Publish<T>(T viewEvent)
        where T : TView => match.ViewEventPublisher.PublishAsync(viewEvent, Running);

    /// <summary>Waits for one seat's move.</summary>
    protected Task<T> Wait<T>(PlayerId seat, Action<T> take)
        where T : class, TInput => Wait([seat], take);

    /// <summary>Waits for a move of one of these seats; the first counts.</summary>
    /// <param name="seats">Those who may move.</param>
    /// <param name="take">
    /// Lets the rules do the move. What they refuse with a <see cref="ForbiddenMoveException"/> has changed nothing and counts for nobody.
    /// </param>
    protected async Task<T> Wait<T>(IReadOnlyList<PlayerId> seats, Action<T> take)
        where T : class, TInput
    {
        var (number, answers) = (++waits, new List<(PlayerId, bool)>());
        while (true)
        {
            awaited.Value = new Decision(number, seats, [], [.. answers]);
            if (await Answer(seats, take, answers) is not { } move)
                continue;
            awaited.Value = null;
            return move;
        }
    }

    /// <summary>Waits until each of these seats has moved; they decide at once, and nobody waits for another.</summary>
    /// <param name="show">Tells the table of each move.</param>
    /// <param name="isLast">Whether its seat is done with this move; none where each moves once.</param>
    protected async Task WaitForAll<T>(IReadOnlyList<PlayerId> seats, Action<T> take, Func<T, Task> show, Func<T, bool>? isLast = null)
        where T : class, TInput, ISeatEvent
    {
        var (missing, number, answers) = (seats.ToList(), ++waits, new List<(PlayerId, bool)>());
        while (missing.Count > 0)
        {
            awaited.Value = new Decision(number, [.. missing], [], [.. answers]);
            if (await Answer<T>(missing, Take, answers) is { } move)
            {
                if (isLast?.Invoke(move) != false)
                    missing.Remove(move.Player);
                await show(move);
            }
        }
        awaited.Value = null;

        void Take(T move)
        {
            ForbiddenMoveException.Require(missing.Contains(move.Player));
            take(move);
        }
    }

    /// <summary>The next record that is a move or an answer; what only passes by goes to the table on the way.</summary>
    protected async Task<TInput> Read(CancellationToken cancellationToken)
    {
        while (true)
        {
            var record = await match.InputEvents.ReadAsync(cancellationToken);
            if (record is not ITemporaryInput<TView> passing)
                return record;
            if (passing.Event is ISyncedEvent && !match.Synced.Value)
                await CatchUp(record);
            else if (passing.Event is not (null or ISyncedEvent) && Fits(passing.Event))
                await Show(passing.Event);
        }
    }

    /// <summary>None when one of those who were asked answered what the rules refuse: then it is asked again.</summary>
    private async Task<T?> Answer<T>(IReadOnlyList<PlayerId> seats, Action<T> take, List<(PlayerId Seat, bool IsTaken)> answers)
        where T : class, TInput
    {
        while (true)
        {
            var record = await Read(Running);
            var isTaken = IsTaken(record, take);
            if (record is ISeatEvent { Player: var seat } && seats.Contains(seat))
            {
                answers.Add((seat, isTaken));
                if (!isTaken)
                    return null;
            }
            if (!isTaken)
                continue;
            var move = (T)record;
            history.Add(move);
            taken.OnNext(move);
            return move;
        }
    }

    /// <summary>Whatever the rules refuse or fail at counts for nobody, and the game goes on.</summary>
    private static bool IsTaken<T>(TInput record, Action<T> take)
        where T : class, TInput
    {
        try
        {
            take(record as T ?? throw new ForbiddenMoveException("nobody waits for it"));
            return true;
        }
        catch (ForbiddenMoveException refusal)
        {
            MainLoop.Current.Noted($"{record} was refused: {refusal.Message}");
        }
        catch (Exception fault)
        {
            MainLoop.Current.Report(new InvalidOperationException($"The rules failed at {record}.", fault));
        }
        return false;
    }

    /// <summary>The member has heard all that happened before: from now on it shows and plays what happens.</summary>
    private async Task CatchUp(TInput marker)
    {
        match.Synced.Value = true;
        listener!.OnNext(InGameFlowEvent.LoadingFinished);
        await Show(((ITemporaryInput<TView>)marker).Event!);
    }

    /// <summary>A table that fails to show something that only passes by goes on.</summary>
    private async Task Show(TView passing)
    {
        try
        {
            await AsyncAcceptor<TView>.GenerateFromBaseType(passing).Accept(new Visitor(match.ViewEventPublisher), Running);
        }
        catch (Exception failure) when (!Running.IsCancellationRequested)
        {
            MainLoop.Current.Report(failure);
        }
    }

    /// <summary>Brings an event to those who asked for exactly its kind.</summary>
    private sealed class Visitor(ITypedTaskMessagePublisher<TView> publisher) : IAsyncVisitor<TView>
    {
        public Task Visit<T>(T value, CancellationToken cancellationToken)
            where T : TView => publisher.PublishAsync(value, cancellationToken);
    }
}
