/*
 * Runs a small game of 20 rounds to test how a match asks, takes and saves moves. Play starts
 * PickMatch and steps the loop by hand until its PickFlow has ended. In each round the flow waits
 * for a Pick from each seat; these come from PickNpc for computers, and from Runner or
 * SimulatePeople for the person. Take notes each accepted pick in match.Picks, which most checks
 * read. A Pick carries the round in which it was thought of, so an answer that arrives too late
 * shows.
 */
using Game;
using MessagePack;
using R3;
using VelkMultiplay;
using VelkCore.Random;

namespace Ludaro.GameScene.Tests;

/// <summary>The course of a game in which all seats choose at once, and a room that the test holds in its hands.</summary>
public sealed class CourseTests : IDisposable
{
    private const int Rounds = 20;

    private readonly TestProgram program = new();
    private readonly Room room = new();

    public void Dispose() => program.Dispose();

    [Fact]
    public void EverybodyChoosesOnceARoundWhoeverIsFirst()
    {
        var match = program.Do(() => new PickMatch(room, computers: 3));
        program.Do(match.SetupNpcs);
        var surprises = 0;
        // The controller takes three frames for each answer. Whether a press would come as a
        // surprise is noted each time a question arrives.
        var runner = program.Do(() => new Runner(match, _ =>
        {
            surprises += program.Host.Presses.IsSurprise ? 1 : 0;
            return Frame.Delay(3);
        }));
        var answers = new List<CancellationToken>();
        match.Answered.Subscribe(answers.Add);
        Play(match);
        // Three computers and one person make four picks a round, and the rounds must follow one
        // another without mixing.
        Assert.Equal(Enumerable.Range(0, Rounds).SelectMany(round => Enumerable.Repeat(round, 4)), match.Picks.Select(pick => pick.Round));
        Assert.All(match.Picks, pick => Assert.Equal(pick.Round, pick.Input.Number));
        Assert.Equal(Rounds, runner.Questions);

        // A clock that stands still for an answer goes on.
        Assert.Equal(Rounds, answers.Count(arrived => arrived.IsCancellationRequested));

        // Whose answer was the last awaits the next round.
        Assert.Equal(1, surprises);
    }

    [Fact]
    public void AQuestionThatFailsStopsNobody()
    {
        // The handler swallows the failure that is thrown on purpose, so that it doesn't end the
        // test.
        program.Host.Loop.Failed = _ => { };
        var match = program.Do(() => new PickMatch(room, computers: 0));
        _ = program.Do(() => new Runner(match, _ => throw new InvalidOperationException("As the test wants it.")));
        Play(match);
        // The only seat belongs to the person whose questions fail, so each pick has to come
        // without an answer from Ask.
        Assert.Equal(Rounds, match.Picks.Count);
    }

    [Fact]
    public void WhatChangesAllTheTimeIsSeenAFewTimesASecondAndAtLast()
    {
        var match = program.Do(() => new PickMatch(room, computers: 0));
        var seen = new List<int>();
        match.ViewEvents.Subscribe<Step>((step, _) =>
        {
            seen.Add(step.Number);
            return Task.CompletedTask;
        });
        // The variable is declared first because the function given to the constructor uses the
        // runner itself.
        Runner runner = null!;
        runner = program.Do(() => new Runner(match, async _ =>
        {
            for (var step = 0; step < 60; step++)
            {
                runner.Show(step);
                await Frame.Next();
            }
            // The second of waiting gives the last step, 59, time to arrive before anything newer
            // replaces it.
            await Frame.Delay(1);

            // What changes once overtakes nothing.
            runner.Show(60);
            runner.Show(61);
            runner.Tell(62);
            await Frame.Delay(1);
        }));
        Play(match);
        // Step by step it would be at least 60 × 20 = 1200 events. The bounds of 40 and 800 ask
        // for fewer, but for more than one a round.
        Assert.InRange(seen.Count, 2 * Rounds, 40 * Rounds);
        Assert.Equal(Rounds, seen.Count(step => step == 59));
        // Show(61) is still held back when Tell(62) goes out at once. The older step must then be
        // dropped, as it would otherwise arrive after the newer one.
        Assert.Equal((62, false), (seen[^1], seen.Contains(61)));
    }

    /// <summary>People who play by themselves, computers that think and some that play like people.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoHasSeveralMovesInAWaitIsAskedAfterEach(bool simulatesComputers)
    {
        var match = program.Do(() => new PickMatch(room, computers: 2) { MovesARound = 3 });
        if (simulatesComputers)
            match.SimulateOthers(new SystemRandom(new Random(1)), secondsToThink: 1);
        program.Do(() => match.SimulatePeople(new SystemRandom(new Random(1)), secondsToThink: 1));
        program.Do(match.SetupNpcs);
        Play(match);
        Assert.All(match.Picks.CountBy(pick => (pick.Round, pick.Input.Player)), moves => Assert.Equal(3, moves.Value));
        // 20 rounds with three seats and three moves each make 180 picks.
        Assert.Equal(Rounds * 3 * 3, match.Picks.Count);
    }

    /// <summary>Both count for nobody, but only one of them is a fault of the program.</summary>
    [Fact]
    public void WhatTheRulesFailAtIsReportedAndWhatTheyForbidIsNoted()
    {
        var (reported, noted) = (new List<Exception>(), new List<string>());
        (program.Host.Loop.Failed, program.Host.Loop.Noted) = (reported.Add, noted.Add);
        var match = program.Do(() => new PickMatch(room, computers: 1));
        var tries = 0;
        // The first pick fails with an ordinary exception, the second with a forbidden move, and
        // from the third on all pass.
        match.Check = pick => _ = tries++ switch
        {
            0 => throw new KeyNotFoundException("no such card"),
            1 => throw new ForbiddenMoveException("not now"),
            _ => pick,
        };
        program.Do(match.SetupNpcs);
        _ = program.Do(() => new Runner(match, _ => Task.CompletedTask));
        Play(match);
        // Neither failed pick was counted, because Check runs before the pick is noted. Still both
        // seats have one in each of the 20 rounds, so they were able to move again.
        Assert.Equal(2 * Rounds, match.Picks.Count);
        // The report still carries the stack trace, which names this method because the exception
        // was thrown in its lambda.
        Assert.Contains(nameof(WhatTheRulesFailAtIsReportedAndWhatTheyForbidIsNoted), Assert.Single(reported).ToString());
        Assert.EndsWith("not now", Assert.Single(noted));
    }

    /// <summary>Who leaves at the result and comes back sees the same game end again, and saves it once.</summary>
    [Fact]
    public void AGameCountsOnlyWhenItIsSaved()
    {
        Static.Repository.SetStorage(program.Await(() => PlayRecordStorage.Load(new LocalFile("Records"))));
        program.Await(() => Static.Repository.Commit(Command.Save(PindlePlayRecord.Default)));
        // Three games are played to the end, but only the first and third outcomes are committed.
        // The count for two players must be 2.
        foreach (var isSaved in (bool[])[true, false, true])
        {
            var match = program.Do(() => new PickMatch(room, computers: 1));
            program.Do(match.SetupNpcs);
            program.Do(() => match.SimulatePeople(new SystemRandom(new Random(1)), secondsToThink: 1));
            Play(match);
            if (isSaved)
                program.Await(() => Static.Repository.Commit(match.Outcome.Result.Record));
        }
        Assert.Equal(2, Static.Repository.Load(Tag<PindlePlayRecord>.Type).In(PlayMode.Offline).Players![2]);
    }

    /// <summary>With a second copy of the program an opponent could watch as well.</summary>
    [Theory]
    [InlineData(PlayMode.Online, RoomType.WithFriendsAllGames, 2)]
    [InlineData(PlayMode.Online, RoomType.WithAnyone, 0)]
    [InlineData(PlayMode.Local, RoomType.WithAnyone, 2)]
    public void WhoWatchesSeesSecretsOnlyAmongFriends(PlayMode mode, RoomType type, int seen)
    {
        var (watching, playing) = program.Do(() => (Sit(isPlaying: false), Sit(isPlaying: true)));
        Assert.Equal(seen, watching.Seats.Keys.Count(watching.MaySee));
        // Who plays sees the secrets of the own seats only, whatever the room is.
        Assert.Equal(playing.MyPlayerIds, playing.Seats.Keys.Where(playing.MaySee));

        PickMatch Sit(bool isPlaying) => new(
            new Room { PlayMode = mode, RoomType = new ReactiveProperty<RoomType>(type), IsPlaying = isPlaying }, computers: 2);
    }

    /// <summary>One would delete the other's record by it.</summary>
    [Fact]
    public void MembersNeverDrawTheSameCode()
    {
        // The ids include one near the top of int, where codes derived from a member's number
        // could run out of their range.
        uint[] members = [1, 2, int.MaxValue - 1];
        var codes = members.SelectMany(id =>
        {
            var events = program.Do(() => new PickMatch(new Room { ConnectionId = new(id) }, computers: 0)).InputEvents;
            return Enumerable.Range(0, 100).Select(_ => events.GetUniqueCommandCode().Value);
        }).ToArray();
        Assert.Distinct(codes);
        Assert.All(codes, code => Assert.InRange(code, 10_001u, EventCode.Max.Value - 1));
    }

    private void Play(PickMatch match)
    {
        // The game is only started here. It can't be awaited yet, because it moves on only when
        // the loop is stepped.
        var game = program.Do(() => match.Run(new Subject<InGameFlowEvent>().AsObserver(), default));
        for (var steps = 0; !game.IsCompleted; steps++)
        {
            // 5000 steps of 0.1 are 500 seconds of game time; past that the test fails and doesn't
            // hang.
            Assert.True(steps < 5000, "The game does not end.");
            program.Host.Loop.Step(0.1);
        }
        // A failed task counts as completed as well, so it is awaited once more to bring its
        // failure to light.
        program.Await(() => game);
    }

    private sealed class PickMatch : Match<IPick, object>
    {
        private readonly PickFlow flow;

        public PickMatch(Room room, int computers)
            : base(room.Setup(computers), room, room) => flow = new PickFlow(this);

        public int Round { get; set; }

        public int MovesARound { get; init; } = 1;

        public Action<Pick> Check { get; set; } = _ => { };

        public List<(int Round, Pick Input)> Picks { get; } = [];

        public override string State => "";

        protected override InGameFlow<IPick, object> Flow => flow;

        public override IPick CreateMarker(InRoomConnectionId connection, ulong connectTime) => new Passing(new Marker(connection, connectTime));

        protected override IDisposable CreateNpc(PlayerId seat) => new PickNpc(seat, this);
    }

    private sealed class PickFlow(PickMatch match) : InGameFlow<IPick, object>(match)
    {
        public override IEnumerable<IPick> ChoicesOf(PlayerId seat) => [new Pick(seat, match.Round)];

        protected override Task Begin() => Task.CompletedTask;

        protected override async Task Play()
        {
            for (; match.Round < Rounds; match.Round++)
                await WaitForAll<Pick>([.. match.Seats.Keys], Take, _ => Frame.Delay(0.2), IsLast);
            // The outcome is decided only after the last round. It holds the change to the record,
            // which isn't saved until somebody commits it.
            match.Decide<PindlePlayRecord>((record, _) => record.In(PlayMode.Offline).Count(match.Seats.Count), _ => []);
        }

        private void Take(Pick pick)
        {
            match.Check(pick);
            match.Picks.Add((match.Round, pick));
        }

        /// <summary>
        /// Counts the picks already noted for this seat and round, so it relies on Take having run
        /// for the same pick. With one move a round the first pick gives 1 and is the last.
        /// </summary>
        private bool IsLast(Pick pick) =>
            match.Picks.Count(taken => taken.Round == match.Round && taken.Input.Player == pick.Player) == match.MovesARound;
    }

    private sealed class PickNpc(PlayerId id, PickMatch match) : NpcController<IPick, object>(id, match)
    {
        protected override async Task<IPick> Think(CancellationToken cancellationToken)
        {
            // The round is read before the wait, so a thought that outlasts its round would carry
            // the old number and be noticed.
            var round = match.Round;
            await Frame.Delay(LinqExtensions.DefaultRandom.Next(), cancellationToken);
            return new Pick(Id, round);
        }

        protected override IPick QuickThink() => new Pick(Id, match.Round);
    }

    private sealed class Runner(PickMatch match, Func<Decision, Task> think)
        : ControllerRunner<IPick, object>(match, new ReactiveProperty<bool>(false))
    {
        public int Questions { get; private set; }

        /// <summary>
        /// PassLatest may leave out steps that a newer one has replaced, while Tell below uses Pass
        /// for what must arrive.
        /// </summary>
        public void Show(int step) => PassLatest(new Passing(new Step(step)));

        public void Tell(int step) => Pass(new Passing(new Step(step)));

        protected override async Task<IPick?> Ask(Decision decision, CancellationToken cancellationToken)
        {
            Questions++;
            // Kept from before the wait for the same reason as in PickNpc.
            var round = match.Round;
            await think(decision);
            return new Pick(decision.Seats[0], round);
        }

        protected override IPick Standard(Decision decision) => new Pick(decision.Seats[0], match.Round);
    }

    private interface IPick : IInGameEvent;

    private sealed record Pick(PlayerId Player, int Number) : IPick, ISeatEvent;

    private sealed record Passing(object? Event) : IPick, ITemporaryInput<object>
    {
        public CommandCode Code => EventCode.Volatile;
    }

    private sealed record Step(int Number);

    private sealed record Marker(InRoomConnectionId Connection, ulong ConnectTime) : ISyncedEvent;
}
