/*
 * Joins the board, the flow that plays on it and the players without a person behind them. The
 * constructor builds the board from the setup and then the flow around it; the flow later calls
 * back into Count to record each seat's rank. Notes and NpcController both work on this same
 * match.
 */
using VelkCore.Random;

namespace GameScene.Oskary;

/// <summary>A game of Oskary on this member, without its table.</summary>
public sealed class Match : Match<IGameInputEvent, IGameViewEvent>
{
    private readonly InGameFlow flow;

    public Match(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections)
        : base(setup, model, connections)
    {
        // The seed comes from the setup, so an equal setup gives the board an equal sequence of
        // random numbers.
        Board = new Board(setup.Players.Length, new SystemRandom(new System.Random(setup.RandomSeed)));
        // Needs Board to be set already, since InGameFlow copies it into a field while it is
        // constructed.
        flow = new InGameFlow(this);
    }

    public Board Board { get; }

    public override string State => string.Join('\n', [
        $"{Board.Round} {Board.Phase} {Board.DeadBody} | {string.Join(' ', Board.Suspects)} | {string.Join(' ', Board.Alibis)}",
        .. Board.Declarations.Select(pile => string.Join(' ', pile)),
        .. Board.PlayerOrder.Select(player => $"{player.Id} {player.CorrectAnsweredCount} {string.Join(' ', player.IneptChips)}")]);

    /// <summary>
    /// Still null while the base constructor runs, as the field is assigned after it.
    /// </summary>
    protected override InGameFlow<IGameInputEvent, IGameViewEvent> Flow => flow;

    public override IGameInputEvent CreateMarker(InRoomConnectionId connection, ulong connectTime) =>
        new InputViewTemporaryEvent(new Synced(connection, connectTime));

    protected override IDisposable CreateNpc(PlayerId seat) => new NpcController(seat, this);

    public override void Tell(TextWriter notes) => new Notes(this, notes).AddTo(this);

    /// <summary>The place of a seat, on top of the user's earlier games.</summary>
    internal void Count(OskaryPlayRecord record, PlayerId seat) =>
        record.In(Model.PlayMode).CountRank(Seats.Count, Board.GetRanking().Single(place => place.Player.Id == seat).Rank);
}
