/*
 * Builds the board from the setup and the flow that plays on it, and offers both to the base class
 * and to helpers such as the notes and the NPCs. The flow reads Board as it is constructed, so the
 * board has to be assigned first.
 */
using VelkCore.Random;

namespace GameScene.Ombrel;

/// <summary>A game of Ombrel on this member, without its table.</summary>
public sealed class Match : Match<IGameInputEvent, IGameViewEvent>
{
    private readonly InGameFlow flow;

    public Match(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections)
        : base(setup, model, connections)
    {
        // The seating and each round's deck are drawn from this one generator. One extra draw
        // anywhere would change every later deal on this member.
        var random = new SystemRandom(new System.Random(setup.RandomSeed));
        Board = new Board(setup.Players.Length, random, setup.Rule.OmbrelPointsForGameEnd);
        flow = new InGameFlow(this);
    }

    public Board Board { get; }

    /// <summary>
    /// Depends on the order of the stones in prize, trash, bag and hands, not just on which are
    /// there. Bids already made in a running auction don't appear, since they stay in the hand
    /// until it is won.
    /// </summary>
    public override string State => string.Join('\n', [
        $"{Board.Round} {Board.AuctionCountInRound} {Board.Phase} {Board.CaretakerIndex} {Board.LastWinnerIndex}",
        $"{string.Join(' ', Board.PrizeStones)} | {string.Join(' ', Board.Trash)} | {string.Join(' ', Board.StonesInBag)}",
        .. Board.PlayerOrder.Select(player => $"{player.Id} {player.Point} {player.RoundAuctionWins} {string.Join(' ', player.Stones)}")]);

    protected override InGameFlow<IGameInputEvent, IGameViewEvent> Flow => flow;

    public override IGameInputEvent CreateMarker(InRoomConnectionId connection, ulong connectTime) =>
        new InputViewTemporaryEvent(new Synced(connection, connectTime));

    protected override IDisposable CreateNpc(PlayerId seat) => new NpcController(seat, this);

    public override void Tell(TextWriter notes) => new Notes(this, notes).AddTo(this);

    /// <summary>The place of a seat, on top of the user's earlier games.</summary>
    internal void Count(OmbrelPlayRecord record, PlayerId seat) =>
        record.In(Model.PlayMode).CountRank(Seats.Count, Board.GetRanking().Single(place => place.Player.Id == seat).Rank);
}
