namespace GameScene;

/// <summary>
/// Plays one seat on the host: a computer's always, a user's while that user is away. There is one for every seat on every member,
/// so that another can go on at once when the host leaves.
/// </summary>
public abstract class NpcController<TInput, TView> : DisposableDisposer
    where TInput : class, IInGameEvent
    where TView : class
{
    /// <summary>All computer players together say no more than one emote in so many seconds.</summary>
    private const double SecondsBetweenEmotes = 60;

    private readonly Match<TInput, TView> match;
    private readonly bool isGhost;

    protected NpcController(PlayerId id, Match<TInput, TView> match)
    {
        (Id, this.match) = (id, match);
        isGhost = Static.Repository.TryLoad(Tag<GhostClient>.Type, out var ghost) && match.Users.GetValueOrDefault(id) == ghost.UserId;
        Observable.Merge(
                match.Awaited.AsUnitObservable(), match.Connection.IsHost.AsUnitObservable(), match.Connection.Members.AsUnitObservable(),
                match.Synced.AsUnitObservable())
            .Select(_ => Due())
            .DistinctUntilChanged()
            .SubscribeToTask((question, token) => question is { } asked ? Play(asked.WasRefused, token) : Task.CompletedTask)
            .AddTo(this);
    }

    public PlayerId Id { get; }

    /// <summary>Who plays this seat when they are there; none: a computer.</summary>
    private UserId? User => isGhost ? null : (match.Seats[Id] as IUserOrGuestPlayer)?.Id;

    /// <summary>At most one emote a minute from all computer players together; people who are away say nothing.</summary>
    public void SendChat(int emote)
    {
        if (match.Seats[Id] is not NpcPlayer npc || GameTime.Time - match.LastChatSend <= SecondsBetweenEmotes)
            return;
        match.LastChatSend = GameTime.Time;
        match.Model.SendChat(new NpcEmoteChatBody(npc.InRoomUniquePlayerId, emote));
    }

    /// <summary>A computer player's move.</summary>
    protected abstract Task<TInput> Think(CancellationToken cancellationToken);

    /// <summary>The move that takes no thinking.</summary>
    protected abstract TInput QuickThink();

    /// <summary>The move of somebody who is away.</summary>
    protected virtual Task<TInput> ThinkForUser(CancellationToken cancellationToken) => Task.FromResult(QuickThink());

    /// <summary>What this seat must answer now; something new after each of its moves, where a wait takes several.</summary>
    private (int Number, int Answered, bool WasRefused)? Due() =>
        match.Awaited.CurrentValue is { } decision && decision.Seats.Contains(Id)
        && match.Synced.Value && match.Connection.IsHost.CurrentValue
        && !match.Connection.Members.CurrentValue.Any(member => member.Profile.UserId == User)
            ? decision.NextMoveOf(Id)
            : null;

    /// <param name="ended">Nobody waits for the answer any more.</param>
    private async Task Play(bool wasRefused, CancellationToken ended)
    {
        // What somebody decided just before leaving arrives first.
        await Frame.Next(ended);
        if (isGhost)
            await Frame.Delay(VelkCore.Random.RandomExtensions.NextRange(VelkCore.Random.LinqExtensions.DefaultRandom, 1.5f, 4f), ended);
        var move = await Decide(wasRefused, ended);
        await Frame.Until(() => match.InputEvents.IsEmpty && !GameTime.IsResting, ended);
        match.InputEvents.Queue(move);
    }

    /// <summary>A player who fails to think, or whose move was refused, takes the quick move: the others shall not wait for ever.</summary>
    private async Task<TInput> Decide(bool wasRefused, CancellationToken ended)
    {
        if (match.Repetition is { } earlier)
            return await earlier.Next(Id, ended);
        if (wasRefused)
            return QuickThink();
        try
        {
            if (User == null && match.Simulation is { } simulate)
                return await simulate(Id, ended);
            return await (User == null ? Think(ended) : ThinkForUser(ended));
        }
        catch (Exception failure) when (!ended.IsCancellationRequested)
        {
            MainLoop.Current.Report(failure);
            return QuickThink();
        }
    }
}
