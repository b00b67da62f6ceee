using R3;

namespace GameScene.Halvex;

/// <summary>A game of Halvex on this member, without its table.</summary>
public sealed class Match : Match<IGameInputEvent, IGameViewEvent>
{
    private readonly InGameFlow flow;
    private readonly Subject<ITurnAction> tried = new();

    public Match(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections)
        : base(setup, model, connections)
    {
        var players = setup.Players.Length;
        Board = new Board(players, setup.Rule.HalvexSingleRound ? 1 : players, setup.RandomSeed, setup.AdditionalParameters);
        flow = new InGameFlow(this);
        ViewEvents.Subscribe<UpdateTurnState>((update, _) =>
        {
            Try(update.Player, update.Action);
            return Task.CompletedTask;
        }).AddTo(this);
    }

    public Board Board { get; }

    /// <summary>What the turn player has tried out so far; none between turns.</summary>
    public TurnState? Turn { get; internal set; }

    /// <summary>Each step of the turn player, when it has been done.</summary>
    public Observable<ITurnAction> Tried => tried;

    /// <summary>As they sit around the table.</summary>
    public override PlayerId[] OrderedPlayers
    {
        get
        {
            PlayerId[] order = [.. Board.PlayerOrder.Select(player => player.Id)];
            var first = MyPlayerIds.Count > 0 ? Array.IndexOf(order, MyPlayerIds[0]) : 0;
            return [.. order[first..], .. order[..first]];
        }
    }

    public override string State => string.Join('\n', [
        $"{Board.CurrentRound} {Board.Phase} {Board.Turn} {Board.TurnPlayer.Id} {Board.ActiveSetOwner.Id}",
        string.Join(' ', Board.ActiveSet),
        .. Board.PlayerOrder.Select(player => string.Join(" | ", [
            $"{player.Id} {player.Score} {player.HalvexChips} {player.CanUseHalvexAndShow}",
            string.Join(' ', player.ScoreCards), string.Join(' ', player.Hand)]))]);

    protected override InGameFlow<IGameInputEvent, IGameViewEvent> Flow => flow;

    public override IGameInputEvent CreateMarker(InRoomConnectionId connection, ulong connectTime) =>
        new InputViewTemporaryEvent(new Synced(connection, connectTime));

    protected override IDisposable CreateNpc(PlayerId seat) => new NpcController(seat, this);

    public override void Tell(TextWriter notes) => new Notes(this, notes).AddTo(this);

    /// <summary>Does a step on the way to a move, or back. One that doesn't fit changes nothing, and nobody sees it.</summary>
    public void Try(PlayerId player, ITurnAction? step)
    {
        if (Turn is not { } turn || turn.Player != player || turn.Apply(step) is var next && next == turn)
            return;
        Turn = next;
        tried.OnNext(step!);
    }

    /// <summary>The rank of a seat, on top of the user's earlier games.</summary>
    internal void Count(HalvexPlayRecord record, PlayerId seat) =>
        record.In(Model.PlayMode).CountRank(Seats.Count, Board.GetRanking().Single(place => place.Player.Id == seat).Rank);
}
