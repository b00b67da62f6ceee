/*
 * Holds together the board and the flow of one game and gives the shared match code what is
 * particular to this game: its state as text, computer players, notes and statistics. The flow
 * changes the board and keeps the records; Count later adds those records to a user's statistics.
 */
namespace GameScene.Morvane;

/// <summary>A game of Morvane on this member, without its table.</summary>
public sealed class Match : Match<IGameInputEvent, IGameViewEvent>
{
    private readonly InGameFlow flow;

    public Match(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections)
        : base(setup, model, connections)
    {
        // The board has to exist before the flow, whose field initializer reads it from this
        // match.
        Board = new Board(setup.Players.Length, setup.RandomSeed, UsesExpansionDie, setup.AdditionalParameters);
        flow = new InGameFlow(this);
    }

    public Board Board { get; }

    public bool UsesExpansionDie => Setup.Rule.DiceMorvane == DiceMorvane.ExpansionDie;

    public override string State => string.Join('\n', [
        $"{Board.Round} {Board.Air} {Board.TurnPlayer}", .. Board.BoardChips.Select(stack => string.Join(' ', stack)),
        .. Board.Players.Values.Select(player => $"{player.Position} {player.LookForward} {string.Join(' ', player.PointChips)}")]);

    protected override InGameFlow<IGameInputEvent, IGameViewEvent> Flow => flow;

    public override IGameInputEvent CreateMarker(InRoomConnectionId connection, ulong connectTime) =>
        new InputViewTemporaryEvent(new Synced(connection, connectTime));

    protected override IDisposable CreateNpc(PlayerId seat) => new NpcController(seat, this);

    public override void Tell(TextWriter notes) => new Notes(this, notes).AddTo(this);

    /// <summary>The place and the rounds of a seat, on top of the user's earlier games.</summary>
    internal void Count(MorvanePlayRecord record, PlayerId seat)
    {
        // Works only when the flow has recorded both rounds and places for the seat, as the
        // indexers throw otherwise. Totals of 5 alive and 3 dead with a game of 2 returns and 1
        // loss become 7 and 4.
        var (mode, (returned, drowned)) = (record.In(Model.PlayMode), flow.RecordAlive[seat]);
        mode.CountRank(Seats.Count, flow.RecordRank[seat]);
        (mode.Alive, mode.Dead) = (mode.Alive + returned, mode.Dead + drowned);
    }
}
