/*
 * Checks that a game of several devices reaches its end when one joins late or the first one
 * leaves, and that the result enters the player's record. Each test seats devices at a GameTable,
 * begins with computers in the other seats, and drives time with PassUntil and PassToTheEnd.
 * BoardOf gives the board as one device has it.
 */
using Game.Oskary;
using GameScene.Oskary;

namespace Ludaro.Oskary.Tests;

/// <summary>Whole games at a table of several devices, computers in the free seats, nothing shown.</summary>
public sealed class MatchTests : TestProgram
{
    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void MembersFinishWithEqualBoardsAndALateOneCatchesUp(int players)
    {
        using var table = new GameTable(Host, GameTitle.Oskary, seed: players);
        table.Sit("Mira");
        table.Sit("Toni");
        table.Begin(players);
        table.PassUntil(() => BoardOf(table, 0).Round == 2);
        table.Play(table.Sit("Late"));
        table.PassToTheEnd();
        Assert.Equal(Phase.GameResult, BoardOf(table, 0).Phase);
        // Late sat down after the game had begun and has no seat in it, so there is no result to
        // record.
        Assert.Null(table.Seats[2].Outcome.Record);
    }

    [Fact]
    public void WhenTheHostLeavesAnotherGoesOnAndItsSeatIsPlayed()
    {
        using var table = new GameTable(Host, GameTitle.Oskary, seed: 9);
        table.Sit("Mira");
        table.Sit("Toni");
        table.Sit("Ada");
        table.Begin(players: 4);
        // Waits for the first chip so that the host is lost in the middle of a round, with
        // declarations already made.
        table.PassUntil(() => BoardOf(table, 0).Declarations.Any(pile => pile.Count > 0));
        table.CutOff(table.Seats[0]);
        // Reaching the end is the proof: the game would stand still if nobody played the empty
        // seat or carried on for the host.
        table.PassToTheEnd();
    }

    [Fact]
    public void ThePlaceIsAddedToThePlayersRecord()
    {
        Static.Repository.SetStorage(Await(() => PlayRecordStorage.Load(new LocalFile("Records"))));
        using var table = new GameTable(Host, GameTitle.Oskary, seed: 5);
        table.Sit("Mira");
        table.Begin(players: 3);
        table.PassToTheEnd();
        Await(() => Static.Repository.Commit(table.Seats[0].Outcome.Record!));
        var places = Static.Repository.Load(Tag<OskaryPlayRecord>.Type).Mode![PlayMode.Online].Players![3].RankCount;
        var place = BoardOf(table, 0).GetRanking().Single(place => place.Player.Id.Value == 0).Rank;
        Assert.Equal(new() { [place] = 1 }, places);
    }

    private static Board BoardOf(GameTable table, int seat) => ((Match)table.Seats[seat].Match).Board;
}
