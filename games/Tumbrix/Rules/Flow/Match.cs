/*
 * Sets up one game and answers questions about it. The constructor builds the board and the pile
 * from the setup, gives both to the service that thinks for computer players, and hands the
 * finished match to the flow. Pieces put down during a turn are read through from the flow. Once a
 * game has ended, Count enters it in a player's record.
 */
using VelkCore.Random;

namespace GameScene.Tumbrix;

/// <summary>A game of Tumbrix on this member, without its table.</summary>
public sealed class Match : Match<IGameInputEvent, IGameViewEvent>
{
    private readonly InGameFlow flow;

    public Match(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections)
        : base(setup, model, connections)
    {
        Board = new Board(setup.Players.Length, new SystemRandom(new Random(setup.RandomSeed)), setup.Rule.TumbrixPenaltyChestLimit);
        Pile = new SimulatorWrapper(Raft.Of(setup.Players.Length), setup.RandomSeed);
        Npc = new NpcService(Board, Pile);
        // Comes after the others because it is handed this match, whose Board, Pile and Npc are
        // null until they are set above.
        flow = new InGameFlow(this);
    }

    public Board Board { get; }

    public SimulatorWrapper Pile { get; }

    public NpcService Npc { get; }

    /// <summary>Where the pieces of this turn were put so far.</summary>
    public IReadOnlyDictionary<PutObjectState, IPlacement> Placements => flow.Placements;

    /// <summary>Who plays alone has all the time in the world.</summary>
    public int SecondsToDecide => Board.IsSolo ? 0 : TimeLimit;

    public override PlayerId[] OrderedPlayers
    {
        get
        {
            PlayerId[] order = [.. Board.PlayerOrder.Select(player => player.Id)];
            // FindIndex gives -1 when nobody at this member plays, and Max makes that 0, so the
            // order stays as it is. With A B C D and C as the own player, the index is 2 and the
            // result C D A B.
            var own = Math.Max(Array.FindIndex(order, MyPlayerIds.Contains), 0);
            return [.. order[own..], .. order[..own]];
        }
    }

    /// <summary>
    /// One line for the board, one for each player in playing order and one for each piece in the
    /// pile, so two states can be compared as text.
    /// </summary>
    public override string State => string.Join('\n', [
        $"{Board.Phase} {Board.TurnPlayerIndex} {Board.NextLumber.Id} {Board.HumanLastRemoved?.Id} {Board.GameEndReason}",
        .. Board.PlayerOrder.Select(player =>
            $"{player.Id}: {string.Join(' ', player.OwnedChests.Select(chest => chest.Placed ? "up" : chest.IsLost ? "lost" : "in hand"))}"
            + $" | {string.Join(' ', player.PenaltyChests.Select(chest => chest.Id))} | {string.Join(' ', player.UseCount.Values)}"),
        .. Pile.Objects.Select(piece => $"{piece.PhysicsObjectId} {piece.GetType().Name} {piece.Position} {piece.Rotation}")]);

    protected override InGameFlow<IGameInputEvent, IGameViewEvent> Flow => flow;

    public override IGameInputEvent CreateMarker(InRoomConnectionId connection, ulong connectTime) =>
        new InputViewTemporaryEvent(new Synced(connection, connectTime));

    protected override IDisposable CreateNpc(PlayerId seat) => new NpcController(seat, this);

    public override void Tell(TextWriter notes) => new Notes(this, notes).AddTo(this);

    /// <summary>One more game of that many players; who played alone may be among the best.</summary>
    internal void Count(TumbrixPlayRecord record, PlayerId seat, GameRecord game)
    {
        // Counted for a game of several players too; only a solo game by a user or guest goes on
        // to the high scores.
        record.In(Model.PlayMode).Count(Seats.Count);
        if (!Board.IsSolo || Seats[seat] is not IUserOrGuestPlayer player)
            return;
        // A record without scores yet holds null, which counts as an empty list.
        record.HighScore = TumbrixPlayRecordHighScore.Sort([.. record.HighScore ?? [], ScoreOf(player, game)]);
    }

    /// <summary>This game as one of the best alone.</summary>
    public TumbrixPlayRecordHighScore ScoreOf(IPlayer player, GameRecord game) =>
        new(player.Name, player.Icon, player.Color, Board.SoloPlayScore, game.PlayDate, game.PlayTime);
}
