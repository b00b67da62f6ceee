using VelkCore.Random;

namespace GameScene.Krandel;

/// <summary>A game of Krandel on this member, without its table.</summary>
public sealed class Match : Match<IGameInputEvent, IGameViewEvent>
{
    private readonly InGameFlow flow;

    public Match(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections)
        : base(setup, model, connections)
    {
        Board = new Board(setup.Players.Length, new SystemRandom(new System.Random(setup.RandomSeed)), setup.Rule.KrandelRound);
        flow = new InGameFlow(this);
    }

    public Board Board { get; }

    /// <summary>Whoever wins a round begins the next one, but everybody keeps their neighbors.</summary>
    public override PlayerId[] OrderedPlayers
    {
        get
        {
            PlayerId[] order = [.. Board.PlayerOrder.Select(player => player.Id)];
            var own = Math.Max(Array.FindIndex(order, MyPlayerIds.Take(1).Contains), 0);
            return [.. order[own..], .. order[..own]];
        }
    }

    public override string State => string.Join('\n', [
        $"{Board.CurrentRound} {Board.Phase} {Board.TurnPlayer.Id} {Board.CallMedals} | {string.Join(' ', Board.Krandel)} | {string.Join(' ', Board.Pile)}",
        .. Board.PlayerOrder.Select(player =>
            $"{player.Id} {player.Medals} {player.Bet} {player.Passed} {player.BetOnPlayer?.Target.Id} {player.BetOnPlayer?.Bet}"
            + $" {player.BetOnPlayerWinCount} | {string.Join(' ', player.Hands)} | {string.Join(' ', player.DiscardPile)}")]);

    /// <summary>One computer player after the other, so that no frame has to wait for all of them.</summary>
    internal bool IsThinking { get; set; }

    protected override InGameFlow<IGameInputEvent, IGameViewEvent> Flow => flow;

    public override IGameInputEvent CreateMarker(InRoomConnectionId connection, ulong connectTime) =>
        new InputViewTemporaryEvent(new Synced(connection, connectTime));

    protected override IDisposable CreateNpc(PlayerId seat) => new NpcController(seat, this);

    public override void Tell(TextWriter notes) => new Notes(this, notes).AddTo(this);

    /// <summary>One more game of so many players.</summary>
    internal void Count(KrandelPlayRecord record, PlayerId seat) => record.In(Model.PlayMode).Count(Seats.Count);
}
