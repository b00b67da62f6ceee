using VelkCore.Random;

namespace GameScene.Pindle;

/// <summary>A game of Pindle on this member, without its table.</summary>
public sealed class Match : Match<IGameInputEvent, IGameViewEvent>
{
    private readonly InGameFlow flow;

    public Match(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections)
        : base(setup, model, connections)
    {
        var random = new SystemRandom(new System.Random(setup.RandomSeed));
        Board = new Board(
            setup.Players.Length, random, GuessesWhileMaking ? ScreenMode.Exclusive : ScreenMode.Share, setup.AdditionalParameters);
        flow = new InGameFlow(this);
    }

    public Board Board { get; }

    /// <summary>The chips on the face of this round, in the order in which they were laid.</summary>
    public IReadOnlyList<ChipLayout> Face => flow.Face;

    /// <inheritdoc cref="InGameFlow.LongestGuess"/>
    public int LongestGuess => flow.LongestGuess;

    public bool GuessesWhileMaking => Setup.Rule.PindleGameMode == PindleGameMode.QuickAnswer;

    /// <summary>All sit at this one device, and take turns.</summary>
    public bool IsAtOneDevice => Model.PlayMode == PlayMode.Offline;

    public override string State => string.Join('\n', [
        $"{Board.Round} {Board.Phase} {string.Join(' ', Board.Options)} | {string.Join(' ', Board.CorrectCardHistory)}",
        $"{string.Join(' ', Board.Votes.Select(vote => $"{vote.Player.Id}:{vote.Card}"))} | {string.Join(' ', Face)}",
        .. Board.PlayerOrder.Select(player => $"{player.Id} {player.Point} {player.CorrectAnsweredCount}")]);

    protected override InGameFlow<IGameInputEvent, IGameViewEvent> Flow => flow;

    public override IGameInputEvent CreateMarker(InRoomConnectionId connection, ulong connectTime) =>
        new InputViewTemporaryEvent(new Synced(connection, connectTime));

    protected override IDisposable CreateNpc(PlayerId seat) => new NpcController(seat, this);

    public override void Tell(TextWriter notes) => new Notes(this, notes).AddTo(this);

    /// <summary>One more game of that many players.</summary>
    internal void Count(PindlePlayRecord record, PlayerId seat) => record.In(Model.PlayMode).Count(Seats.Count);
}
