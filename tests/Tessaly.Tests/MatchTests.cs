/*
 * Plays matches between several devices and checks that they agree, whoever comes late or leaves.
 * People sit down at a GameTable, Begin starts the match, PassUntil lets it run until a condition
 * holds, and PassToTheEnd finishes it. Every seat has a Match of its own, whose State, History and
 * Awaited decision are what the tests compare. Inputs of a test are queued inside Host.Loop.Do.
 * CutOff takes a seat out of table.Seats, so the same index means somebody else afterwards.
 */
using Game;
using Game.Tessaly;
using GameScene.Tessaly;
using R3;
using VelkCore;
using VelkCore.Repository;
using ZaboCore;

namespace Ludaro.Tessaly.Tests;

/// <summary>Whole games at a table of several devices, nothing shown.</summary>
public sealed class MatchTests : TestProgram
{
    /// <summary>Some think twice: what they took back, nobody hears of who comes later.</summary>
    [Fact]
    public void WhoComesLateHearsNothingOfWhatWasTakenBack()
    {
        var (reverted, heard) = (0, 0);
        for (var seed = 1; seed <= 4; seed++)
        {
            using var table = new GameTable(Host, GameTitle.Tessaly, seed);
            table.Sit("Mira");
            table.Sit("Toni");
            table.Begin(players: 2);
            var match = (Match)table.Seats[0].Match;
            // Counted at the first seat, which is there from the beginning and so sees the reverts
            // that the latecomer must not find.
            match.ViewEvents.Subscribe<TakeActionRevert>((_, _) =>
            {
                reverted++;
                return Task.CompletedTask;
            });
            table.PassUntil(() => match.Board.TurnCount > 8 || match.Board.IsEndingPhase);
            var late = table.Sit("Late");
            table.Play(late);
            // The history is read only once the latecomer is synced and has the same state; an
            // empty one would otherwise count as a success.
            table.PassUntil(() => late.Match.IsSynced && late.Match.State == match.State);
            heard += late.Match.History.OfType<InputRevertAction>().Count();
            table.PassToTheEnd();
        }
        // Shows that something was taken back at all, without which the zero below would mean
        // nothing.
        Assert.True(reverted > 3, $"{reverted}");
        Assert.Equal(0, heard);
    }

    /// <summary>The moves of these roles come before any action. Whoever has to make one may also leave.</summary>
    [Theory]
    [InlineData(Role.Rookie, Phase.ReRollDice, false)]
    [InlineData(Role.Rookie, Phase.ReRollDice, true)]
    [InlineData(Role.Engineer, Phase.MoveRobot, false)]
    [InlineData(Role.Engineer, Phase.MoveRobot, true)]
    public void ARoleIsPlayedAlikeOnAllDevices(Role role, Phase phase, bool leaves)
    {
        using var table = new GameTable(Host, GameTitle.Tessaly, seed: 3);
        foreach (var name in (string[])["Mira", "Toni", "Ada"])
            table.Sit(name);
        table.Begin(players: 3);
        var match = (Match)table.Seats[2].Match;
        var seat = match.MyPlayerIds[0];
        // Waits for a decision that asks this seat alone, so that the role queued next is the
        // answer to it.
        table.PassUntil(() => match.Awaited.CurrentValue is { Seats: [var asked] } && asked == seat);
        Host.Loop.Do(() => match.InputEvents.Queue(new InputAssignRole(seat, role)));
        table.PassUntil(() => match.Board.Phase == phase);
        if (leaves)
        {
            // No more is asserted on this path: the game has to reach its end although the one who
            // owed the move is gone.
            table.CutOff(table.Seats[2]);
        }
        else
        {
            Host.Loop.Do(() => match.InputEvents.Queue(role == Role.Rookie ? new InputReRollDice(seat, true) : new InputMoveRobot(seat, 1)));
            // Compares by the order of the Phase values: every device must have got past the phase
            // of the role before their states are compared.
            table.PassUntil(() => table.Seats.All(member => ((Match)member.Match).Board.Phase > phase));
            Assert.Single(table.Seats.Select(member => member.Match.State).Distinct());
        }
        table.PassToTheEnd();
    }

    /// <summary>All need everybody: whoever leaves is played by the people of the host, and by nobody else after coming back.</summary>
    [Fact]
    public void SomebodyPlaysOnForWhoeverIsAway()
    {
        using var table = new GameTable(Host, GameTitle.Tessaly, seed: 3);
        foreach (var name in (string[])["Mira", "Toni", "Ada"])
            table.Sit(name);
        table.Begin(players: 3);
        // Taken before anybody leaves, as the places in table.Seats shift with each CutOff.
        PlayerId[] seats = [.. table.Seats.Select(member => member.Match.MyPlayerIds[0])];
        table.PassUntil(() => ((Match)table.Seats[0].Match).Board.TurnCount > 3);
        table.CutOff(table.Seats[2]);
        PassUntilPlayedByHost(seats[2]);

        // The next host goes on for both.
        table.CutOff(table.Seats[0]);
        PassUntilPlayedByHost(seats[2]);
        PassUntilPlayedByHost(seats[0]);

        // Also in the middle of a decision.
        var match = (Match)table.Seats[0].Match;
        table.PassUntil(() => match.Board.TurnPlayer.Id == seats[2] && match.Awaited.CurrentValue != null);
        var told = 0;
        // A subscription to a reactive property is told the current value at once, so told is 1
        // from here. More than 1 means that the decision was announced again when Ada came back.
        using var following = match.Awaited.Subscribe(_ => told++);
        var ada = table.Sit("Ada");
        // From the moment she sits down, even before she plays, the host no longer answers for
        // her.
        Assert.False(match.IsHere(seats[2]));
        Assert.True(told > 1);
        table.Play(ada);
        table.PassToTheEnd();

        void PassUntilPlayedByHost(PlayerId away)
        {
            // Looked up on each call, because the first seat belongs to another person once the
            // host has left.
            var host = (Match)table.Seats[0].Match;
            table.PassUntil(() => host.IsHere(away));
            // Only actions added from now on count; those she took herself before leaving are in
            // the history too.
            var before = host.History.Count;
            table.PassUntil(() => host.History.Skip(before).OfType<InputTakeAction>().Any(action => action.Player == away));
        }
    }

    /// <summary>There is nobody else whom the result could wait for.</summary>
    [Fact]
    public void WhoWatchedAndPlayedOnForAllClosesTheResult()
    {
        using var table = new GameTable(Host, GameTitle.Tessaly, seed: 3);
        table.Sit("Mira");
        table.Sit("Toni");
        table.Begin(players: 2);
        // Comes after a game for two has begun, and so only watches.
        var friend = table.Sit("Ada");
        table.Play(friend);
        table.PassUntil(() => friend.HasCaughtUp);
        table.CutOff(table.Seats[0]);
        // The same index again: Toni has moved up to the first place after Mira was cut off.
        table.CutOff(table.Seats[0]);
        table.PassUntil(() => friend.Match.Outcome.IsCompleted);
        table.PassUntil(() => friend.IsOver || friend.Match.Awaited.CurrentValue != null);
        Assert.Equal([friend.Model.UserId], friend.Match.Awaited.CurrentValue?.Users);
        table.PassToTheEnd();
    }

    [Fact]
    public void EverybodyOfAGameSharesItsEnd()
    {
        // The storage is replaced first, so that the totals read at the end come from the commits
        // of this test.
        Static.Repository.SetStorage(Await(() => PlayRecordStorage.Load(new LocalFile("Records"))));
        using var table = new GameTable(Host, GameTitle.Tessaly, seed: 2);
        table.Sit("Mira");
        table.Sit("Toni");
        table.Begin(players: 2);
        table.PassToTheEnd();
        foreach (var seat in table.Seats)
            Await(() => Static.Repository.Commit(seat.Outcome.Record!));
        var record = Static.Repository.Load(Tag<TessalyPlayRecord>.Type).Mode![PlayMode.Online];
        var hasWon = ((Match)table.Seats[0].Match).Board.CompletedMission;
        // Both seats commit to the same repository, so one shared result counts twice: (2, 0) or
        // (0, 2), and never one of each.
        Assert.Equal(hasWon ? (2, 0) : (0, 2), (record.Alive, record.Dead));
    }
}
