/*
 * Plays whole matches between several devices, each with its own Match and Board, and disturbs
 * them: someone joins late, loses the line, leaves for good or sends nonsense. Begin seats the
 * members and starts the game, PassUntil brings it to the moment in question, and PassToTheEnd
 * must then still reach an end. The first seat serves as the host whose board and clock the others
 * are measured by.
 */
using Game;
using Game.Glimmet;
using GameScene.Glimmet;
using VelkCore;

namespace Ludaro.Glimmet.Tests;

/// <summary>Whole games at a table of several devices, nothing shown.</summary>
public sealed class MatchTests : TestProgram
{
    private static readonly string[] Names = ["Mira", "Toni", "Ada", "Pip", "Lou", "Sage", "Yuki", "Otto"];

    [Theory]
    [InlineData(2)]
    [InlineData(6)]
    public void MembersFinishWithEqualBoardsAndALateOneCatchesUp(int players)
    {
        using var table = Begin(players);
        // The second player's turn has come, so the late one has a finished round to catch up
        // with.
        table.PassUntil(() => BoardOf(table, 0).PlayerOrder[1].IsMainPlayer && BoardOf(table, 0).Phase == Phase.SpotDifferences);
        table.Play(table.Sit("Late"));
        table.PassToTheEnd();
        Assert.Equal(Phase.GameResult, BoardOf(table, 0).Phase);
        // The late one sits behind the players, at the index that equals their number, and gets no
        // record for a game without a seat in it.
        Assert.Null(table.Seats[players].Outcome.Record);
    }

    /// <summary>That device hears of a claim that was long ago, and must not take it for the present.</summary>
    [Fact]
    public void WhoComesBackInASearchHasTheTimeOfTheOthers()
    {
        using var table = Begin(3, secondsToThink: 25);
        var host = (Match)table.Seats[0].Match;
        // The one claim has been made and answered and the search goes on, so it is already past
        // when the device returns. The long time to think keeps a second claim away.
        table.PassUntil(() => host.Claims == 1 && host.Answering == null && host.Board.Phase == Phase.SpotDifferences);
        table.CutOff(table.Seats[2]);
        var claimed = host.Clock.Time;
        table.PassUntil(() => host.Clock.Time > claimed + 5000);
        table.Play(table.Sit(Names[2]));
        for (var steps = 0; steps < 30; steps++)
            table.Step();
        // Still one claim: the clocks are compared with the old claim as the last thing the
        // returning device could have heard of.
        Assert.Equal(1, host.Claims);
        Assert.InRange(((Match)table.Seats[2].Match).Clock.Time - host.Clock.Time, -1500, 1500);
    }

    /// <summary>In each phase the host leaves, and then everybody else but one.</summary>
    [Theory]
    [InlineData(Phase.MakeDifferences)]
    [InlineData(Phase.SpotDifferences)]
    public void TheGameEndsWithoutThoseWhoLeave(Phase phase)
    {
        using var table = Begin(4);
        table.PassUntil(() => BoardOf(table, 0).Phase == phase);
        table.CutOff(table.Seats[0]);
        for (var steps = 0; steps < 20; steps++)
            table.Step();
        // Whoever is cut off drops out of the list, so index 0 names another member each time.
        // With the host that makes three of four, and the board read at the end belongs to the
        // last one.
        table.CutOff(table.Seats[0]);
        table.CutOff(table.Seats[0]);
        table.PassToTheEnd();
        Assert.Equal(Phase.GameResult, BoardOf(table, 0).Phase);
    }

    [Fact]
    public void WhoLeavesWhileAnsweringStopsNobody()
    {
        using var table = Begin(3);
        var host = (Match)table.Seats[0].Match;
        // Waits for an answer from another device than the host's, so that the host stays and has
        // to get over the loss. Reaching the end is the whole check.
        table.PassUntil(() => host.Answering is { Player: var seat } && !host.IsHere(seat));
        table.CutOff(table.Seats.Single(member => member.Match.MyPlayerIds.Contains(host.Answering!.Player)));
        table.PassToTheEnd();
    }

    /// <summary>A device that sends nonsense stops nobody, and all boards have the same lines in its place.</summary>
    [Fact]
    public void LinesThatNobodyCouldDrawAreReplacedOnAllBoards()
    {
        using var table = Begin(3);
        table.PassUntil(() => BoardOf(table, 0).Phase == Phase.MakeDifferences);
        var match = (Match)table.Seats[1].Match;
        var seat = match.MyPlayerIds[0];
        // Goes straight into the queue of the device, with two lines that can't be drawn. The
        // boards must still come to count this seat as done, with lines that can be.
        match.InputEvents.Queue(new InputMakeDifference(seat, match.Board.Players[seat].IllustOptions[0], [null, new LineStroke(null)]));
        table.PassUntil(() => table.Seats.All(member => ((Match)member.Match).Board.Players[seat].FinishMaking));
        Assert.All(BoardOf(table, 0).Players[seat].Differences, difference => Assert.True(difference.LineStroke.IsDrawable()));
        table.PassToTheEnd();
    }

    private static Board BoardOf(GameTable table, int seat) => ((Match)table.Seats[seat].Match).Board;

    /// <summary>
    /// The number of players is the seed as well. There are eight names, so no more than eight can
    /// be seated.
    /// </summary>
    private GameTable Begin(int players, float secondsToThink = 1)
    {
        var table = new GameTable(Host, GameTitle.Glimmet, seed: players) { SecondsToThink = secondsToThink };
        foreach (var name in Names.Take(players))
            table.Sit(name);
        table.Begin(players);
        return table;
    }
}
