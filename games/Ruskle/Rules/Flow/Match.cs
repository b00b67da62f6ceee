using VelkCore.Random;

namespace GameScene.Ruskle;

/// <summary>A game of Ruskle on this member, without its table.</summary>
public sealed class Match : Match<IGameInputEvent, IGameViewEvent>
{
    private readonly InGameFlow flow;

    public Match(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections)
        : base(setup, model, connections)
    {
        ITitleMaster words = Static.Repository.TryLoad(Tag<ITranslator>.Type, out var texts) ? new TitleMaster(texts) : new WordNumbers();
        Board = new Board(setup.Players.Length, new SystemRandom(new System.Random(setup.RandomSeed)), words, setup.AdditionalParameters);
        // Each listing halves a seat's weight: listed twice it has 0.25 against 1 for an unlisted
        // one, or 0.125 if it also draws first.
        Board.AssignRole(FindRecentRuskles(setup));
        if (model.IsHost.CurrentValue)
            RuskleRoleMemory.Current.Push(model.RoomId, Seats[Board.Ruskle.Id].InRoomUniquePlayerId);
        // Comes after Board is assigned, because the flow's field initializers read match.Board
        // and its play order.
        flow = new InGameFlow(this);
    }

    public Board Board { get; }

    public override string State => string.Join('\n', [
        $"{Board.Phase} {Board.Category} {Board.Title} of {string.Join(' ', Board.TitleOptions)}, won: {Board.WonRuskle}",
        .. Board.PlayerOrder.Select(player =>
            $"{player.Id} {player.Role} votes {Board.CategoryVotes.GetValueOrDefault(player.Id)} {Board.ArtistVotes.GetValueOrDefault(player.Id)}"
            + $" draws {string.Join(' ', player.Strokes.Select(stroke => stroke.Points!.Sum(point => point.Position.X)))}")]);

    protected override InGameFlow<IGameInputEvent, IGameViewEvent> Flow => flow;

    public override IGameInputEvent CreateMarker(InRoomConnectionId connection, ulong connectTime) =>
        new InputViewTemporaryEvent(new Synced(connection, connectTime));

    protected override IDisposable CreateNpc(PlayerId seat) => new NpcController(seat, this);

    public override void Tell(TextWriter notes) => new Notes(this, notes).AddTo(this);

    /// <summary>One more game with so many players.</summary>
    internal void Count(RusklePlayRecord record, PlayerId seat) => record.In(Model.PlayMode).Count(Seats.Count);

    /// <summary>Those of the room's latest impostors who play again.</summary>
    private PlayerId[] FindRecentRuskles(GameSetupParams setup)
    {
        var memory = (setup.TitleSpecificParameter as RuskleTitleSpecificParameter)?.RuskleMemory ?? [];
        // Whoever has no seat in this game drops out, while somebody remembered twice is listed
        // twice, which AssignRole counts.
        return [.. memory.SelectMany(recent => Seats.Where(seat => seat.Value.InRoomUniquePlayerId == recent).Select(seat => seat.Key).Take(1))];
    }
}
