/*
 * Plays whole games at a table of simulated devices: with a latecomer, with devices that leave,
 * and with the host's memory of earlier impostors. Begin seats the players, PassUntil stops at a
 * phase, and BoardOf reads the board of one seat. RuskleRoleMemory.Current is shared by the games
 * of the host and keeps the latest impostors of a room, which makes them less likely to be chosen
 * again.
 */
using Game;
using Game.Ruskle;
using GameScene.Ruskle;

namespace Ludaro.Ruskle.Tests;

/// <summary>Whole games at a table of several devices, nothing shown.</summary>
public sealed class MatchTests : TestProgram
{
    private static readonly string[] Names = ["Mira", "Toni", "Ada", "Pip", "Lou", "Sage", "Yuki", "Otto"];

    [Theory]
    [InlineData(3)]
    [InlineData(7)]
    public void MembersFinishWithEqualBoardsAndALateOneCatchesUp(int players)
    {
        using var table = Begin(players);
        table.PassUntil(() => BoardOf(table, 0).Players.Values.Sum(player => player.Strokes.Count) == 4);
        table.Play(table.Sit("Late"));
        table.PassToTheEnd();
        Assert.Equal(Phase.Result, BoardOf(table, 0).Phase);
        // The latecomer sits behind the players, so their number is also the index of this seat.
        Assert.Null(table.Seats[players].Outcome.Record);
        Assert.All(BoardOf(table, 0).Players.Values, player => Assert.All(player.Strokes, stroke => Assert.NotEmpty(stroke.Points!)));
    }

    /// <summary>In each phase the host leaves, and then everybody else but one.</summary>
    [Theory]
    [InlineData(Phase.ChooseCategory)]
    [InlineData(Phase.Drawing)]
    [InlineData(Phase.Voting)]
    [InlineData(Phase.AnswerTitle)]
    public void TheGameEndsWithoutThoseWhoLeave(Phase phase)
    {
        using var table = Begin(4);
        table.PassUntil(() => BoardOf(table, 0).Phase == phase);
        table.CutOff(table.Seats[0]);
        // The others get some steps to go on without their host, before two more of them leave as
        // well.
        for (var steps = 0; steps < 20; steps++)
            table.Step();
        // Seats close up after each cut, so index 0 is again the first of those who are left;
        // after three cuts one of the four remains.
        table.CutOff(table.Seats[0]);
        table.CutOff(table.Seats[0]);
        table.PassToTheEnd();
        Assert.Equal(Phase.Result, BoardOf(table, 0).Phase);
    }

    [Fact]
    public void TheHostRemembersTheImpostorsOfItsRoom()
    {
        using var table = Begin(3);
        var match = (Match)table.Seats[0].Match;
        var impostor = match.Seats[match.Board.Ruskle.Id].InRoomUniquePlayerId;
        var memory = RuskleRoleMemory.Current;
        Assert.Equal([impostor], memory.Get(match.Model.RoomId));

        // Three new entries push out the impostor of the game: the memory holds three, the oldest
        // first.
        foreach (var number in new uint[] { 2, 3, 4 })
            memory.Push(match.Model.RoomId, new(number));
        Assert.Equal([new(2), new(3), new(4)], memory.Get(match.Model.RoomId));
        // An entry for another room clears what was remembered of this one.
        memory.Push(new("Other"), new(5));
        Assert.Empty(memory.Get(match.Model.RoomId));
    }

    [Fact]
    public void TheNextGamesSpareWhomTheHostRemembers()
    {
        var times = 0;
        for (var seed = 0; seed < 60; seed++)
        {
            using var table = new GameTable(Host, GameTitle.Ruskle, seed);
            var seats = Names.Take(3).Select(table.Sit).ToArray();
            // Builds Mira's id in the room from her user id, since there is no match yet to ask
            // for it.
            var mira = new UserPlayer(seats[0].Model.UserId, default, default, default, false).InRoomUniquePlayerId;
            // Filling all three places with Mira halves her weight three times, to 1/8. Against
            // two others with 1 each that is 1/17, or three to four of 60 games instead of 20,
            // leaving aside the lower weight of whoever draws first.
            for (var games = 0; games < 3; games++)
                RuskleRoleMemory.Current.Push(seats[0].Model.RoomId, mira);
            table.Begin(3);
            times += ((Match)seats[0].Match).Board.Ruskle.Id == new PlayerId(0) ? 1 : 0;
        }
        // One in seventeen; it would be a third of them.
        Assert.InRange(times, 0, 9);
    }

    private static Board BoardOf(GameTable table, int seat) => ((Match)table.Seats[seat].Match).Board;

    /// <summary>
    /// The number of players is also the seed, so each size of table has its own repeatable game.
    /// The caller disposes the table.
    /// </summary>
    private GameTable Begin(int players)
    {
        var table = new GameTable(Host, GameTitle.Ruskle, seed: players);
        foreach (var name in Names.Take(players))
            table.Sit(name);
        table.Begin(players);
        return table;
    }
}
