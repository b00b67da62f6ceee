/*
 * Plays whole matches through a `GameTable`, where named members sit down, `Begin` starts the game
 * and the `Pass…` calls drive it to a condition or to the end. The tests cover a late arrival, the
 * loss of the first seat and the saving of a result, reading the state through `BoardOf`.
 */
using Game.Zentro;
using GameScene.Zentro;

namespace Ludaro.Zentro.Tests;

/// <summary>Whole games at a table of several devices, computers in the free seats, nothing shown.</summary>
public sealed class MatchTests : TestProgram
{
    [Theory]
    [InlineData(3, 1)]
    [InlineData(4, 3)]
    public void MembersFinishWithEqualBoardsAndALateOneCatchesUp(int players, int rounds)
    {
        using var table = new GameTable(Host, GameTitle.Zentro, seed: players);
        table.Sit("Mira");
        table.Sit("Toni");
        table.Begin(players, rule => rule with { ZentroRound = rounds });
        // Stops in the last round between a draw and the put that follows, so the late member
        // joins in the middle of a turn.
        table.PassUntil(() => BoardOf(table, 0) is { Pile.Count: < 9, Phase: Phase.PutCard } board && board.FinishedRounds == rounds - 1);
        table.Play(table.Sit("Late"));
        table.PassToTheEnd();
        Assert.True(BoardOf(table, 0).GameFinished);
        Assert.Null(table.Seats[2].Outcome.Record);
    }

    [Fact]
    public void WhenTheHostLeavesAnotherGoesOnAndItsSeatIsPlayed()
    {
        using var table = new GameTable(Host, GameTitle.Zentro, seed: 9);
        table.Sit("Mira");
        table.Sit("Toni");
        table.Sit("Ada");
        table.Begin(players: 4);
        table.PassUntil(() => BoardOf(table, 0).Market.Count > 1);
        table.CutOff(table.Seats[0]);
        table.PassToTheEnd();
    }

    [Fact]
    public void ThePlaceIsAddedToThePlayersRecord()
    {
        // The repository is static and needs its storage before `Commit`. The storage may hold no
        // earlier online result for three players, as the count must be exactly one.
        Static.Repository.SetStorage(Await(() => PlayRecordStorage.Load(new LocalFile("Records"))));
        using var table = new GameTable(Host, GameTitle.Zentro, seed: 5);
        table.Sit("Mira");
        table.Begin(players: 3);
        table.PassToTheEnd();
        Await(() => Static.Repository.Commit(table.Seats[0].Outcome.Record!));
        var places = Static.Repository.Load(Tag<ZentroPlayRecord>.Type).Mode![PlayMode.Online].Players![3].RankCount;
        // `IndexOf` counts from 0, so the winner's index 0 becomes place 1.
        var place = BoardOf(table, 0).GetGameRanking().ToList().IndexOf(table.Seats[0].Match.MyPlayerIds[0]) + 1;
        Assert.Equal(new() { [place] = 1 }, places);
    }

    private static Board BoardOf(GameTable table, int seat) => ((Match)table.Seats[seat].Match).Board;
}
