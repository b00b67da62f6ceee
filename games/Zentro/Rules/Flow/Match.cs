/*
 * Sets up one game from its parameters: a board for the number of seats, the chosen rounds and the
 * random seed, and the flow that plays on it. Flow, notes and computer players are all given this
 * match and so share its one board.
 */
namespace GameScene.Zentro;

/// <summary>A game of Zentro on this member, without its table.</summary>
public sealed class Match : Match<IGameInputEvent, IGameViewEvent>
{
    private readonly InGameFlow flow;

    public Match(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections)
        : base(setup, model, connections)
    {
        Board = new Board(setup.Players.Length, setup.Rule.ZentroRound, setup.RandomSeed);
        // The flow reads Board as it is created, so the board has to exist before it.
        flow = new InGameFlow(this);
    }

    public Board Board { get; }

    /// <summary>
    /// One line for the table, then one for each player. The chips are sorted because a set
    /// promises no order, while cards and points keep theirs, which is part of the position.
    /// </summary>
    public override string State => string.Join('\n', [
        $"{Board.FinishedRounds} {Board.TurnPlayer} {Board.Phase} {Board.Pile.Count} | {string.Join(' ', Board.Market)}",
        .. Board.Players.Select(player => string.Join(" | ", [
            $"{player.Id} {player.CapitalChip} {player.FlippedCapitalChip}", Text(player.RoundPoint), Text(player.AntiMonopolyChips.Order()),
            Text(player.Established.Select(card => card.Id)), Text(player.Hands.Select(card => card.Id))]))]);

    protected override InGameFlow<IGameInputEvent, IGameViewEvent> Flow => flow;

    public override IGameInputEvent CreateMarker(InRoomConnectionId connection, ulong connectTime) =>
        new InputViewTemporaryEvent(new Synced(connection, connectTime));

    protected override IDisposable CreateNpc(PlayerId seat) => new NpcController(seat, this);

    public override void Tell(TextWriter notes) => new Notes(this, notes).AddTo(this);

    /// <summary>The place of a seat, on top of the user's earlier games.</summary>
    internal void Count(ZentroPlayRecord record, PlayerId seat) =>
        record.In(Model.PlayMode).CountRank(Seats.Count, Board.GetGameRanking().Index().Single(place => place.Item == seat).Index + 1);

    private static string Text<T>(IEnumerable<T> values) => string.Join(' ', values);
}
