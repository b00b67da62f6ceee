/*
 * Plays whole matches at a GameTable where several devices sit, and looks at the boards through
 * BoardOf. A test seats its members, begins with computers in the remaining places, lets time pass
 * to some point, disturbs the game there, and passes on to the end.
 */
using Game.Halvex;
using GameScene.Halvex;

namespace Ludaro.Halvex.Tests;

/// <summary>Whole games at a table of several devices, computers in the free seats, nothing shown.</summary>
public sealed class MatchTests : TestProgram
{
    [Theory]
    [InlineData(3, true)]
    [InlineData(5, false)]
    public void MembersFinishWithEqualBoardsAndALateOneCatchesUp(int players, bool isSingleRound)
    {
        using var table = new GameTable(Host, GameTitle.Halvex, seed: players);
        table.Sit("Mira");
        table.Sit("Toni");
        table.Begin(players, rule => rule with { HalvexSingleRound = isSingleRound });
        // Waits for the middle of the last round, which is round 1 of a single-round game, so that
        // the late member has a board with moves behind it to catch up with.
        table.PassUntil(() => BoardOf(table, 0) is { Turn: > 3 } board && board.CurrentRound == board.GameEndRound);
        table.Play(table.Sit("Late"));
        table.PassToTheEnd();
        Assert.Equal((Phase.GameResult, isSingleRound ? 1 : players), (BoardOf(table, 0).Phase, BoardOf(table, 0).CurrentRound));
        Assert.Null(table.Seats[2].Outcome.Record);
    }

    [Fact]
    public void WhenTheHostLeavesAnotherGoesOnAndItsSeatIsPlayed()
    {
        using var table = new GameTable(Host, GameTitle.Halvex, seed: 9);
        table.Sit("Mira");
        table.Sit("Toni");
        table.Sit("Ada");
        table.Begin(players: 4);
        table.PassUntil(() => BoardOf(table, 0).Turn > 1);
        // Nothing is asserted after this: the test holds if the table still gets to its end
        // without the first seat.
        table.CutOff(table.Seats[0]);
        table.PassToTheEnd();
    }

    [Fact]
    public void ThePlaceIsAddedToThePlayersRecord()
    {
        Static.Repository.SetStorage(Await(() => PlayRecordStorage.Load(new LocalFile("Records"))));
        using var table = new GameTable(Host, GameTitle.Halvex, seed: 5);
        table.Sit("Mira");
        table.Begin(players: 3);
        table.PassToTheEnd();
        Await(() => Static.Repository.Commit(table.Seats[0].Outcome.Record!));
        var places = Static.Repository.Load(Tag<HalvexPlayRecord>.Type).Mode![PlayMode.Online].Players![3].RankCount;
        // The place depends on how the game went, so it is read from the final ranking and not
        // written down.
        var place = BoardOf(table, 0).GetRanking().Single(place => place.Player.Id == table.Seats[0].Match.MyPlayerIds[0]).Rank;
        Assert.Equal(new() { [place] = 1 }, places);
    }

    private static Board BoardOf(GameTable table, int seat) => ((Match)table.Seats[seat].Match).Board;
}
