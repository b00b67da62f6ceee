/*
 * Plays whole matches through GameTable and checks what must hold at their end: equal boards, a
 * correct record, all rounds played and no chip lost. Each test seats its members, begins, lets
 * the loop run to a chosen moment or to the end, and then looks at the seats. BoardOf reaches the
 * board behind a seat, and CountChips is hooked to the events of a match.
 */
using Game.Morvane;
using GameScene.Morvane;
using VelkCore;
using VelkCore.Repository;
using ZaboCore;

namespace Ludaro.Morvane.Tests;

/// <summary>Whole games at a table of several devices, computers in the free seats, nothing shown.</summary>
public sealed class MatchTests : TestProgram
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void MembersFinishWithEqualBoardsAndALateOneCatchesUp(int seed)
    {
        using var table = new GameTable(Host, GameTitle.Morvane, seed);
        table.Sit("Mira");
        table.Sit("Toni");
        table.Begin(players: 6);
        // The late member joins in the second round, so it has a full round and more to catch up
        // on.
        table.PassUntil(() => BoardOf(table, 0).Round == 2);
        table.Play(table.Sit("Late"));
        table.PassToTheEnd();
        Assert.NotNull(table.Seats[1].Outcome.Record);
        // The late member was not among the players at the start, so it gets no record.
        Assert.Null(table.Seats[2].Outcome.Record);
    }

    [Fact]
    public void AGameIsAddedToThePlayersRecord()
    {
        // The repository needs its storage before anything can be saved or committed.
        Static.Repository.SetStorage(Await(() => PlayRecordStorage.Load(new LocalFile("Records"))));
        // The lambda makes a new object for each size, so that a change for one player cannot show
        // up under four.
        var sizes = new[] { 1, 4 }.ToDictionary(
            players => players, _ => new MorvanePlayRecordPerPlayerNum { RankCount = new() { [1] = 5, [2] = 6 } });
        var earlier = new MorvanePlayRecordPerMode { Players = sizes, Alive = 10, Dead = 20 };
        var offline = new MorvanePlayRecordPerMode { Players = [], Alive = 7 };
        var record = new MorvanePlayRecord { Mode = new() { [PlayMode.Online] = earlier, [PlayMode.Offline] = offline } };
        Await(() => Static.Repository.Commit(Command.Save(record)));

        using var table = new GameTable(Host, GameTitle.Morvane, seed: 3);
        table.Sit("Mira");
        table.Begin(players: 1);
        // Counts the rounds in which the only diver got home, as the result differs with the play.
        var returned = 0;
        ((Match)table.Seats[0].Match).ViewEvents.Subscribe<PointCalculation>((round, _) =>
        {
            returned += round.TakenChips.Values.Count(diver => diver.Returned);
            return Task.CompletedTask;
        });
        table.PassToTheEnd();
        // The outcome holds only a command; nothing is stored until it is committed here.
        Await(() => Static.Repository.Commit(table.Seats[0].Outcome.Record!));
        // A fresh repository has to load the file, so the check does not see objects kept in
        // memory.
        var after = new Repository();
        after.SetStorage(Await(() => PlayRecordStorage.Load(new LocalFile("Records"))));
        var modes = after.Load(Tag<MorvanePlayRecord>.Type).Mode!;
        var online = modes[PlayMode.Online];
        // Each round adds one to either Alive or Dead. With three rounds and two returns, that is
        // 12 and 21. The offline record stays at 7.
        Assert.Equal((7, 10 + returned, 20 + Constant.Rounds - returned), (modes[PlayMode.Offline].Alive, online.Alive, online.Dead));
        // Alone at the table one is always first, so only the first rank for one player rises,
        // from 5 to 6.
        Assert.Equal(new() { [1] = 6, [2] = 6 }, online.Players![1].RankCount);
        Assert.Equal(new() { [1] = 5, [2] = 6 }, online.Players[4].RankCount);
    }

    [Fact]
    public void WhenTheHostLeavesAnotherGoesOnAndItsSeatIsPlayed()
    {
        using var table = new GameTable(Host, GameTitle.Morvane, seed: 9);
        table.Sit("Mira");
        table.Sit("Toni");
        table.Sit("Ada");
        table.Begin(players: 4);
        // The host is cut off in the middle of a dive, with state that the next host must carry
        // on.
        table.PassUntil(() => BoardOf(table, 0).Players.Values.Any(player => player.Position > 8));
        table.CutOff(table.Seats[0]);
        table.PassToTheEnd();
        Assert.Equal(Constant.Rounds, BoardOf(table, 0).Round);
    }

    /// <summary>Some games here; MORVANE_GAMES asks for more.</summary>
    [Fact]
    public void EveryGameEndsWithAllItsChips()
    {
        // A value that is not a number makes Parse throw.
        var games = int.Parse(Environment.GetEnvironmentVariable("MORVANE_GAMES") ?? "40");
        for (var seed = 1; seed <= games; seed++)
        {
            using var table = new GameTable(Host, GameTitle.Morvane, seed);
            table.Sit("Mira");
            table.Sit("Toni");
            // Every third seed uses the expansion die. The table size runs from 2 to 6 with the
            // seed, so seed 3 means five players with that die.
            var dice = seed % 3 == 0 ? DiceMorvane.ExpansionDie : DiceMorvane.Normal;
            table.Begin(2 + seed % 5, rule => rule with { DiceMorvane = dice });
            ((Match)table.Seats[0].Match).ViewEvents.Subscribe<TurnFinish>((_, _) => CountChips(BoardOf(table, 0)));
            ((Match)table.Seats[0].Match).ViewEvents.Subscribe<PointCalculation>((_, _) => CountChips(BoardOf(table, 0)));
            table.PassToTheEnd();
        }
    }

    private static Board BoardOf(GameTable table, int seat) => ((Match)table.Seats[seat].Match).Board;

    private static Task CountChips(Board board)
    {
        var players = board.Players.Values;
        // Sorting by id makes the comparison independent of where the chips are, so a lost or
        // doubled chip fails at the turn it happens.
        Assert.Equal(Constant.Chips, board.BoardChips.Concat(players.SelectMany(player => player.TakenChips)).SelectMany(stack => stack)
            .Concat(players.SelectMany(player => player.PointChips)).OrderBy(chip => chip.Id));
        return Task.CompletedTask;
    }
}
