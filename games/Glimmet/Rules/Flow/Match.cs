using VelkCore.Random;

namespace GameScene.Glimmet;

/// <summary>A game of Glimmet on this member, without its table.</summary>
public sealed class Match : Match<IGameInputEvent, IGameViewEvent>
{
    private readonly InGameFlow flow;

    public Match(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections)
        : base(setup, model, connections)
    {
        Board = new Board(
            setup.Players.Length, model.PlayMode == PlayMode.Offline ? ScreenMode.Share : ScreenMode.Exclusive, setup.Rule.GlimmetCount,
            new SystemRandom(new System.Random(setup.RandomSeed)), Constant.DistanceParameters, TimeLimit, setup.AdditionalParameters);
        Clock = new SearchClock(this, TimeLimit);
        flow = new InGameFlow(this);
        ViewEvents.Subscribe<SyncClock>(Clock.Correct).AddTo(this);
    }

    public Board Board { get; }

    /// <summary>Of the present search.</summary>
    public SearchClock Clock { get; }

    /// <summary>What seats are asked for now.</summary>
    public Moment Moment => flow.Moment;

    /// <summary>Who claimed to see a line and has yet to point at it.</summary>
    public InputSpotDifferenceChallenge? Answering => flow.Answering;

    /// <summary>How many claims have counted in this round.</summary>
    public int Claims => flow.Claims;

    /// <summary>One person alone only draws.</summary>
    public bool IsMakeOnly => Model.PlayMode == PlayMode.Offline && Seats.Count == 1;

    /// <summary>The seconds for hiding lines; 0 for as long as it takes.</summary>
    public int MakeTimeLimit =>
        Setup.Rule.GlimmetMakeTimeLimit is var limit and > GameTimeLimit.None ? GameTitleExtension.GlimmetMakeLimit[(int)limit - 1] : 0;

    public override string State => string.Join('\n', [
        $"{Board.Phase} {Board.MainPlayer?.Id} {Claims} {Answering}",
        .. Board.PlayerOrder.Select(player =>
            $"{player.Id} {player.SpotScore}+{player.FoundBonusScore}+{player.NotFoundBonusScore} {player.IllustId} {player.LastWrongAnswered} "
            + string.Join(' ', player.Differences.Select(difference => $"{difference.Center} {difference.DifferenceSize} {difference.Status}")))]);

    protected override InGameFlow<IGameInputEvent, IGameViewEvent> Flow => flow;

    public override IGameInputEvent CreateMarker(InRoomConnectionId connection, ulong connectTime) =>
        new InputViewTemporaryEvent(new Synced(connection, connectTime));

    /// <summary>Whether somebody who plays this seat is in the room.</summary>
    public bool IsPresent(PlayerId seat) =>
        Users.TryGetValue(seat, out var user) && Connection.Members.CurrentValue.Any(member => member.Profile.UserId == user);

    protected override IDisposable CreateNpc(PlayerId seat) => new NpcController(seat, this);

    public override void Tell(TextWriter notes) => new Notes(this, notes).AddTo(this);

    /// <summary>One more game of that many players.</summary>
    internal void Count(GlimmetPlayRecord record, PlayerId seat) => record.In(Model.PlayMode).Count(Seats.Count);
}
