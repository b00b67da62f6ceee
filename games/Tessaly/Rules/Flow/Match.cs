using VelkCore.Random;

namespace GameScene.Tessaly;

/// <summary>A game of Tessaly on this member, without its table.</summary>
public sealed class Match : Match<IGameInputEvent, IGameViewEvent>
{
    private readonly InGameFlow flow;

    public Match(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections)
        : base(setup, model, connections)
    {
        // The seed comes from the setup, so equal setups and equal moves in the same order lead to
        // the same cards and dice.
        Board = new Board(setup.Players.Length, setup.Rule.TessalyMissionDelta, new SystemRandom(new System.Random(setup.RandomSeed)));
        // Has to follow the board, since the flow's fields read it while being created.
        flow = new InGameFlow(this);
    }

    public Board Board { get; }

    /// <summary>
    /// Lines for turn, track and piles, then one for each player in order of play. The piles are
    /// written card by card, so two states that differ just in hidden order differ here, too. A
    /// gathered space with a route piece and the robot reads "-/route/robot".
    /// </summary>
    public override string State => string.Join('\n', [
        $"{Board.TurnCount} {Board.Phase} {Board.TurnPlayer.Id} {Board.RemainsAbandonCount}",
        string.Join(' ', Board.Track.Select(Describe)),
        $"{string.Join(' ', Board.DrawPile.Select(card => card.Id))} | {string.Join(' ', Board.DiscardPile.Select(card => card.Id))}",
        .. Board.PlayerOrder.Select(player => string.Join(' ', [
            player.Id, player.Role, player.ActionPoint, string.Join(',', player.OxygenCards.Select(card => card.Id)),
            string.Join(',', player.SupplyChips), player.IsReturned, player.IsRidingRover]))]);

    protected override InGameFlow<IGameInputEvent, IGameViewEvent> Flow => flow;

    /// <summary>
    /// Wrapped as a temporary input, which carries the volatile code instead of one of its own.
    /// </summary>
    public override IGameInputEvent CreateMarker(InRoomConnectionId connection, ulong connectTime) =>
        new InputViewTemporaryEvent(new Synced(connection, connectTime));

    protected override IDisposable CreateNpc(PlayerId seat) => new NpcController(seat, this);

    public override void Tell(TextWriter notes) => new Notes(this, notes).AddTo(this);

    /// <summary>Everybody of a game shares its end.</summary>
    internal void Count(TessalyPlayRecord record, PlayerId seat)
    {
        // The seat makes no difference to the outcome: one of the two counters goes up by one,
        // depending on the mission.
        var mode = record.In(Model.PlayMode);
        if (Board.CompletedMission)
            mode.Alive++;
        else
            mode.Dead++;
    }

    /// <summary>What a space is, and who is there.</summary>
    private static string Describe(Space space) => string.Concat([
        space switch
        {
            BaseSpace => "base",
            RoverSpace => "rover",
            SupplySpace supply => $"{supply.Chip}",
            OgsSpace generator => generator.IsBroken ? "broken" : "air",
            _ => "-",
        },
        .. space.Pieces.Select(piece => piece switch
        {
            PlayerPiece { Player: var player } => $"/{player.Id}",
            RoutePiece => "/route",
            _ => "/robot",
        })]);
}
