using VelkCore.Random;

namespace GameScene;

/// <summary>
/// Everything that a game needs on this member except the table: who sits where, the way to the others, and what came of it. A game adds
/// its board, its course and its computer players.
/// </summary>
/// <typeparam name="TInput">What members send each other.</typeparam>
/// <typeparam name="TView">What the course tells the table.</typeparam>
public abstract partial class Match<TInput, TView> : DisposableDisposer, IMatch
    where TInput : class, IInGameEvent
    where TView : class
{
    private readonly TypedTaskMessageBroker<TView> viewEvents = new();
    private readonly Subject<PlayerId?> timeRanOut = new();
    private readonly Subject<CancellationToken> answered = new();
    private readonly TaskCompletionSource<(ICommitCommand<PlayRecordStorage>?, GameAchievement[])> outcome = new();
    private readonly Dictionary<PlayerId, IPlayer> seats;

    protected Match(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections)
    {
        (Setup, Model, seats) = (setup, model, SeatOrder.Of(setup).ToDictionary());
        Users = Seats.Where(seat => seat.Value is IUserOrGuestPlayer)
            .ToDictionary(seat => seat.Key, seat => ((IUserOrGuestPlayer)seat.Value).Id);
        MyPlayerIds = [.. Users.Where(seat => seat.Value == model.UserId).Select(seat => seat.Key)];
        IsStarting = setup.StartingUsers.TryGetValue(model.UserId, out var connectTime) && connectTime == model.ConnectTime;
        Connection = connections.GetInGameConnection(IsStarting, CreateMarker(model.ConnectionId, model.ConnectTime)).AddTo(this);
        Connection.Members.Subscribe(_ => GiveBack()).AddTo(this);
        InputEvents = new EventQueue<TInput>(Connection, record => record is ITemporaryInput<TView> { Event: ISyncedEvent }).AddTo(this);
        viewEvents.AddTo(this);
        Disposable.Create(() => outcome.TrySetCanceled()).AddTo(this);
    }

    public GameSetupParams Setup { get; }

    public IRoomModel Model { get; }

    public IInGameConnection<TInput> Connection { get; }

    public EventQueue<TInput> InputEvents { get; }

    public ITypedTaskMessageReceiver<TView> ViewEvents => viewEvents;

    public IReadOnlyDictionary<PlayerId, IPlayer> Seats => seats;

    /// <summary>The seats of people.</summary>
    public IReadOnlyDictionary<PlayerId, UserId> Users { get; }

    public IReadOnlyList<PlayerId> MyPlayerIds { get; }

    public virtual PlayerId[] OrderedPlayers =>
        [.. Enumerable.Range(MyPlayerIds.FirstOrDefault().Value, Seats.Count).Select(seat => new PlayerId(seat % Seats.Count))];

    /// <summary>Whether somebody at this device plays that seat.</summary>
    public bool IsHere(PlayerId seat) => seats.GetValueOrDefault(seat) is IUserOrGuestPlayer player && player.Id == Model.UserId;

    /// <summary>
    /// Whether this device may show what a seat keeps secret: to players their own, and to those who watch friends everything. Where strangers
    /// can come to watch they see nothing, for whoever plays could watch as well.
    /// </summary>
    public bool MaySee(PlayerId seat) => MyPlayerIds.Count > 0
        ? IsHere(seat)
        : Model.PlayMode != PlayMode.Online || Model.RoomType.CurrentValue != RoomType.WithAnyone;

    /// <summary>Whether this member was there when the game began.</summary>
    public bool IsStarting { get; }

    public ReactiveProperty<bool> Synced { get; } = new(false);

    public bool IsSynced => Synced.Value;

    /// <summary>When a computer player last sent an emote; they share their patience.</summary>
    public double LastChatSend { get; set; } = double.MinValue;

    /// <summary>The seconds for a decision; 0 for as long as it takes.</summary>
    public int TimeLimit => GameTitleExtension.GetTimeLimitInt(Setup.Rule, Setup.Rule.Title);

    /// <summary>How long simulated people look at what only has to be read; none where real people do.</summary>
    public float? SimulatedSeconds { get; private set; }

    /// <summary>The same on all members, for what they draw by themselves.</summary>
    public int RandomSeed => Setup.RandomSeed;

    public ReadOnlyReactiveProperty<Decision?> Awaited => Flow.Awaited;

    /// <inheritdoc cref="InGameFlow{TInput, TView}.Taken"/>
    public Observable<TInput> Taken => Flow.Taken;

    public Observable<PlayerId?> TimeRanOut => timeRanOut;

    public Observable<CancellationToken> Answered => answered;

    public Task<(ICommitCommand<PlayRecordStorage>? Record, GameAchievement[] Achievements)> Outcome => outcome.Task;

    public abstract string State { get; }

    public IReadOnlyList<IInGameEvent> History => Flow.History;

    protected abstract InGameFlow<TInput, TView> Flow { get; }

    /// <summary>What everybody does, if the game repeats another.</summary>
    internal Repetition<TInput>? Repetition { get; private set; }

    /// <summary>How computers play instead of thinking, if they are to play like people.</summary>
    internal Func<PlayerId, CancellationToken, Task<TInput>>? Simulation { get; private set; }

    internal void TellTimeRanOut(PlayerId? late) => timeRanOut.OnNext(late);

    internal void TellAnswered(CancellationToken arrived) => answered.OnNext(arrived);

    internal ITypedTaskMessagePublisher<TView> ViewEventPublisher => viewEvents;

    /// <summary>The record by which this member knows that it has caught up.</summary>
    public abstract TInput CreateMarker(InRoomConnectionId connection, ulong connectTime);

    public void SetupNpcs()
    {
        foreach (var seat in Seats.Keys)
            CreateNpc(seat).AddTo(this);
    }

    public IDisposable SimulatePeople(IRandom random, float secondsToThink)
    {
        SimulatedSeconds = secondsToThink;
        var people = new SimulatedPeople<TInput, TView>(this, Flow, random, secondsToThink).AddTo(this);
        return Disposable.Create(() =>
        {
            SimulatedSeconds = null;
            people.Dispose();
        });
    }

    public void SimulateOthers(IRandom random, float secondsToThink) => Simulation = async (seat, ended) =>
    {
        await Frame.Delay(secondsToThink * (0.5 + random.Next()), ended);
        var choice = Flow.ChoicesOf(seat).ToArray().Sample(random);
        await Flow.ActOut(choice, ended);
        return choice;
    };

    public void Repeat(IReadOnlyList<IInGameEvent> history, float secondsToThink) =>
        Repetition = new Repetition<TInput>(history.Cast<TInput>(), secondsToThink);

    public void Answer()
    {
        if (Flow.AnswerOf(Model.UserId) is { } answer)
            InputEvents.Queue(answer);
    }

    public virtual void Tell(TextWriter notes) => Taken.Subscribe(record => notes.WriteLine(record)).AddTo(this);

    public Task Run(Observer<InGameFlowEvent> inGameFlowEvent, CancellationToken cancellationToken) =>
        Flow.Run(inGameFlowEvent, cancellationToken);

    /// <summary>The game has been decided: from now on nobody loses its record by leaving.</summary>
    /// <param name="count">
    /// Adds what the seat has reached to the earlier games of its user. That happens when it is saved: who saw the same game end before
    /// never does so.
    /// </param>
    /// <param name="achievements">Of a seat.</param>
    public void Decide<TRecord>(Action<TRecord, PlayerId> count, Func<PlayerId, IEnumerable<GameAchievement>> achievements)
        where TRecord : class, IStorable<TRecord, PlayRecordStorage>, new() => outcome.TrySetResult(MyPlayerIds is not [var own, ..]
            ? (null, [])
            : (Command.Change(Tag<TRecord>.Type, record => count(record, own)), [.. MyPlayerIds.SelectMany(achievements).Distinct()]));

    /// <summary>Plays this seat while nobody else does.</summary>
    protected abstract IDisposable CreateNpc(PlayerId seat);
}
