using R3;
using VelkCore.Random;

namespace GameScene.Ferrow;

/// <summary>A game of Ferrow on this member, without its table.</summary>
public sealed class Match : Match<IGameInputEvent, IGameViewEvent>
{
    private readonly InGameFlow flow;

    /// <summary>In this round, and newer than what the board knows.</summary>
    private readonly Dictionary<PlayerId, SyncTileState> seen = [];

    /// <summary>This member only heard of the round's beginning: its clock stands still until the host tells the time.</summary>
    private bool isClockUnknown;

    public Match(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections)
        : base(setup, model, connections)
    {
        Board = new Board(
            setup.Players.Length, new SystemRandom(new System.Random(setup.RandomSeed)), setup.Rule.FerrowPointsForGameEnd,
            setup.Rule.FerrowAdditionalTime, setup.AdditionalParameters);
        foreach (var (id, player) in Seats)
            Board.Players[id].CpuLevel = player is NpcPlayer ? setup.Rule.CpuLevel : null;
        flow = new InGameFlow(this);
        ViewEvents.Subscribe<SyncClock>(Correct).AddTo(this);
        ViewEvents.Subscribe<SyncTileState>((state, _) =>
        {
            seen[state.Player] = state;
            return Task.CompletedTask;
        }).AddTo(this);
    }

    public Board Board { get; }

    /// <summary>Of the present round. It ends for everybody when the clock reaches its limit.</summary>
    public GameStopWatch Clock { get; private set; } = new();

    /// <summary>Of the present round, in milliseconds.</summary>
    public long Time => ToMilliseconds(Clock.Time.CurrentValue);

    /// <summary>One person against the clock, without anybody else.</summary>
    public bool IsTimeAttack => Model.PlayMode == PlayMode.Offline && Seats.Count == 1 && MyPlayerIds.Count == 1;

    public override string State => string.Join('\n', [
        $"{Board.Rounds} {Board.Phase} {string.Join(' ', Board.CurrentTheme.Patterns)}",
        .. Board.PlayerOrder.Select(player =>
            $"{player.Id} {player.State} {player.Score} {player.AverageTime} {string.Join(' ', player.TileSet.GetPatterns())}")]);

    protected override InGameFlow<IGameInputEvent, IGameViewEvent> Flow => flow;

    /// <summary>Nothing before a round begins.</summary>
    public static long ToMilliseconds(double seconds) => (long)(Math.Max(seconds, 0) * 1000 + 0.001);

    public override IGameInputEvent CreateMarker(InRoomConnectionId connection, ulong connectTime) =>
        new InputViewTemporaryEvent(new Synced(connection, connectTime));

    protected override IDisposable CreateNpc(PlayerId seat) => new NpcController(seat, this);

    public override void Tell(TextWriter notes) => new Notes(this, notes).AddTo(this);

    /// <summary>A seat's tiles as they were seen last.</summary>
    public TileSet TilesOf(PlayerId seat) =>
        seen.TryGetValue(seat, out var state) ? new(state.TileSetSyncData!) : Board.Players[seat].TileSet.Copy();

    /// <summary>Shows everybody something that needn't be kept.</summary>
    public void Pass(IGameViewTemporaryEvent passing) => InputEvents.Queue(new InputViewTemporaryEvent(passing));

    /// <summary>This play of one person against the clock.</summary>
    /// <param name="playDate">When it ended, in seconds since 1970.</param>
    public FerrowPlayRecordHighScore CreateHighScore(long playDate)
    {
        var (player, person) = (Board.PlayerOrder[0], Seats[MyPlayerIds[0]]);
        return new(
            person.Name, person.Icon, person.Color, player.AverageTime, player.WonThemes.Count, player.LoseThemes.Count,
            player.WrongThemes.Count, playDate);
    }

    /// <summary>Damaged squares and those of players who are done would only confuse the table.</summary>
    internal bool Fits(SyncTileState? state) => state != null && Board.Players.TryGetValue(state.Player, out var player) && player.IsInPlay
        && TileSet.Check(state.TileSetSyncData) == null;

    /// <summary>Gives the round a clock that stands still until the players begin.</summary>
    /// <returns>Ends the round's clock.</returns>
    internal IDisposable BeginRound()
    {
        seen.Clear();
        return Clock = new GameStopWatch { Limit = Model.PlayMode == PlayMode.Offline ? 999.99 : 99.99 };
    }

    /// <summary>The players begin now. The table may have started the clock before.</summary>
    internal void StartRound()
    {
        if (!Clock.IsStarted)
            Clock.Start(0);
        isClockUnknown = !IsSynced;
        if (isClockUnknown)
            Clock.Pause();
        TellTime(Clock.CreateCancellationToken()).Detach();
    }

    /// <summary>Saved before the result is shown, which lists the best times.</summary>
    internal Task SaveHighScore(long playDate) => Save(Command.Change(Tag<FerrowPlayRecord5>.Type, record =>
    {
        var (scores, points) = (record.HighScore ??= [], Board.WinPoints);
        scores[points] = FerrowPlayRecordHighScore.Sort([.. scores.GetValueOrDefault(points) ?? [], CreateHighScore(playDate)]);
    }));

    /// <summary>A full disk is no reason to keep the result from the players. Tools that play have no place for records.</summary>
    public static async Task Save<TStorage>(ICommitCommand<TStorage> change)
        where TStorage : ICommitModifiableStorage
    {
        if (!Static.Repository.TryGetStorage<TStorage>(out _))
            return;
        try
        {
            await Static.Repository.Commit(change);
        }
        catch (Exception failure)
        {
            MainLoop.Current.Report(failure);
        }
    }

    /// <summary>While a round runs, the host tells the time once a second.</summary>
    private async Task TellTime(CancellationToken ended)
    {
        while (true)
        {
            if (IsSynced && Model.IsHost.CurrentValue)
                Pass(new SyncClock(Board.Rounds, Time, [.. seen.Values.Where(state => Board.Players[state.Player].IsInPlay)]));
            await Frame.Delay(1, ended);
        }
    }

    /// <summary>What the host tells has always been on its way for a while: the latest time is the best.</summary>
    private Task Correct(SyncClock told, CancellationToken cancellationToken)
    {
        if (!isClockUnknown || told.Round != Board.Rounds || told.Time < Time)
            return Task.CompletedTask;
        foreach (var state in (told.Tiles ?? []).Where(Fits))
            seen.TryAdd(state.Player, state);
        Clock.SetTime(told.Time / 1000.0);
        Clock.Resume();
        return Task.CompletedTask;
    }
}
