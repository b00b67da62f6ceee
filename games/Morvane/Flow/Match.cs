using R3;
using VelkCore.Random;

namespace GameScene.Morvane;

/// <summary>
/// Everything that one game needs on this member except the table: the board, who sits where, the flow and the computer players.
/// </summary>
public sealed class Match : DisposableDisposer
{
    private readonly GameSetupParams setup;
    private readonly IRoomModel model;
    private readonly TypedTaskMessageBroker<IGameViewEvent> viewEvents = new();
    private readonly ReactiveProperty<bool> synced = new(false);
    private readonly InGameFlow flow;
    private readonly IInGameConnection<IGameInputEvent> connection;
    private readonly TaskCompletionSource<(ICommitCommand<PlayRecordStorage>?, GameAchievement[])> outcome = new();

    public Match(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections)
    {
        (this.setup, this.model) = (setup, model);
        var isStarting = setup.StartingUsers.TryGetValue(model.UserId, out var connectTime) && connectTime == model.ConnectTime;
        connection = connections.GetInGameConnection<IGameInputEvent>(
            isStarting, new InputViewTemporaryEvent(new Synced(model.ConnectionId, model.ConnectTime)));
        InputEvents = new EventQueue<IGameInputEvent>(connection, record => record is InputViewTemporaryEvent { Event: Synced });
        Board = new Board(
            setup.Players.Length, setup.RandomSeed, UsesExpansionDie, setup.AdditionalParameters);

        // Everybody shuffles the seats with the same seed.
        var seats = Board.Players.Keys.Shuffle(new XorShiftRandom(unchecked((uint)setup.RandomSeed)));
        Seats = setup.Players.Zip(seats).ToDictionary(seat => seat.Second, seat => seat.First);
        Users = Seats.Where(seat => seat.Value is IUserOrGuestPlayer)
            .ToDictionary(seat => seat.Key, seat => ((IUserOrGuestPlayer)seat.Value).Id);
        MyPlayerIds = [.. Users.Where(seat => seat.Value == model.UserId).Select(seat => seat.Key)];
        flow = new InGameFlow(model, Board, setup, InputEvents, viewEvents, synced)
        {
            Decided = () => outcome.TrySetResult((SavePlayRecord(), [.. MyPlayerIds.SelectMany(Board.GetAchievements).Distinct()])),
        };
        viewEvents.AddTo(this);
        Disposable.Create(() => outcome.TrySetCanceled()).AddTo(this);
    }

    public Board Board { get; }

    public EventQueue<IGameInputEvent> InputEvents { get; }

    public ITypedTaskMessageReceiver<IGameViewEvent> ViewEvents => viewEvents;

    /// <summary>The player of each seat, in the order of the lobby.</summary>
    public IReadOnlyDictionary<PlayerId, IPlayer> Seats { get; }

    /// <summary>The seats of people.</summary>
    public IReadOnlyDictionary<PlayerId, UserId> Users { get; }

    /// <summary>The seats played on this device; none for somebody who watches.</summary>
    public IReadOnlyList<PlayerId> MyPlayerIds { get; }

    /// <summary>All seats in the order of play, this device's first seat in front.</summary>
    public PlayerId[] OrderedPlayers =>
        [.. Enumerable.Range(MyPlayerIds.FirstOrDefault().Value, Seats.Count).Select(seat => new PlayerId(seat % Seats.Count))];

    /// <summary>The seconds for a decision; 0 for as long as it takes.</summary>
    public int TimeLimit => GameTitleExtension.GetTimeLimitInt(setup.Rule, GameTitle.Morvane);

    public bool UsesExpansionDie => setup.Rule.DiceMorvane == DiceMorvane.ExpansionDie;

    /// <summary>The same on all members, for what they draw by themselves.</summary>
    public int RandomSeed => setup.RandomSeed;

    /// <summary>Seats the computer players. The table comes first, so that it hears of everything before them.</summary>
    public void SetupNpcs()
    {
        var storage = new NpcSharedStorage();
        foreach (var id in Board.Players.Keys)
        {
            var npc = (Seats[id] as NpcPlayer)?.InRoomUniquePlayerId;
            new NpcController(id, storage, model, npc, InputEvents, viewEvents, connection, Users, synced).AddTo(this);
        }
    }

    /// <summary>There when the game has been decided. Who only watched gets no record and no achievements.</summary>
    public Task<(ICommitCommand<PlayRecordStorage>? Record, GameAchievement[] Achievements)> Outcome => outcome.Task;

    /// <summary>Plays to the closed result.</summary>
    public Task Run(Observer<InGameFlowEvent> inGameFlowEvent, CancellationToken cancellationToken) =>
        flow.Run(inGameFlowEvent, cancellationToken);

    /// <summary>The place and the rounds of the user's own seat; guests don't count.</summary>
    private ICommitCommand<PlayRecordStorage>? SavePlayRecord()
    {
        if (MyPlayerIds.Count == 0)
            return null;
        var mine = MyPlayerIds[0];
        var record = Static.Repository.LoadOrDefault(Tag<MorvanePlayRecord>.Type, () => MorvanePlayRecord.Default);
        var modes = record.Mode ??= [];
        var mode = modes[model.PlayMode] = modes.GetValueOrDefault(model.PlayMode) ?? MorvanePlayRecordPerMode.Default;
        var sizes = mode.Players ??= [];
        var size = sizes[setup.Players.Length] = sizes.GetValueOrDefault(setup.Players.Length) ?? MorvanePlayRecordPerPlayerNum.Default;
        var ranks = size.RankCount ??= [];
        var rank = flow.RecordRank[mine];
        ranks[rank] = ranks.GetValueOrDefault(rank) + 1;
        var (returned, drowned) = flow.RecordAlive[mine];
        (mode.Alive, mode.Dead) = (mode.Alive + returned, mode.Dead + drowned);
        return Command.Save(record);
    }
}
