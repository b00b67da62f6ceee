/*
 * Here whole matches run at a GameTable, where each seated device has its own Match and computers
 * fill up the players. Time moves only when the table is stepped, by Step, PassUntil or
 * PassToTheEnd, so a test queues something through Do and then lets frames pass before it looks at
 * the outcome. The tests cover late arrivals, a host who drops out, and input records that must be
 * ignored.
 */
using Game.Ferrow;
using GameScene.Ferrow;
using R3;

namespace Ludaro.Ferrow.Tests;

/// <summary>Whole games at a table of several devices, computers in the free seats, nothing shown.</summary>
public sealed class MatchTests : TestProgram
{
    [Theory]
    [InlineData(2)]
    [InlineData(5)]
    [InlineData(8)]
    public void MembersFinishWithEqualBoardsAndALateOneCatchesUp(int players)
    {
        using var table = new GameTable(Host, GameTitle.Ferrow, seed: players) { SecondsToThink = 20 };
        table.Sit("Mira");
        table.Sit("Toni");
        table.Begin(players);
        // In the second round, a late device has to take over both a finished round and a running
        // clock.
        table.PassUntil(() => Of(table, 0).Board.Rounds == 2 && Of(table, 0).Time > 3000);

        // People who play by themselves show their tiles only when they are done.
        var (own, tiles) = (Of(table, 0).MyPlayerIds[0], new TileSet(Of(table, 0).Board.CurrentTheme.SyncData));
        // These tiles already show the current theme, but no Finish is sent, so the player stays
        // in play. The state is passed before Late sits down, who must still end up with it.
        Do(() => Of(table, 0).Pass(new SyncTileState(own, tiles.GetSyncData())));
        table.Step();
        table.Play(table.Sit("Late"));
        table.PassUntil(() => table.Seats[2].HasCaughtUp);

        // The host tells the time once a second, and now and then the way takes longer than that.
        table.PassUntil(() => Math.Abs(Of(table, 0).Time - Of(table, 2).Time) < 1500);
        Assert.Equal(2, Of(table, 2).Board.Rounds);
        Assert.Equal(tiles.GetPatterns(), Of(table, 2).TilesOf(own).GetPatterns());
        table.PassToTheEnd();
        Assert.Equal(Phase.GameResult, Of(table, 0).Board.Phase);
    }

    [Fact]
    public void WhoComesWhileTheOthersLookAtThePatternBeginsWithThem()
    {
        using var table = new GameTable(Host, GameTitle.Ferrow, seed: 3) { SecondsToThink = 60 };
        table.Sit("Mira");
        table.Begin(players: 2);
        var (host, isShown) = (Of(table, 0), false);
        // The delay holds the showing of the pattern open, so that Late can arrive in the middle
        // of it.
        Do(() => host.ViewEvents.Subscribe<ReadyGo>((_, token) =>
        {
            isShown = true;
            return Frame.Delay(30, token);
        }));
        table.PassUntil(() => isShown);
        table.Play(table.Sit("Late"));
        table.PassUntil(() => host.Time > 3000);
        // Near the host's 3000, Late's clock may lag by up to about two seconds, but must have
        // started with this round.
        Assert.InRange(Of(table, 1).Time, 1000, 3500);
    }

    [Fact]
    public void AnotherHostsComputersBeginAtTheTimeThatItIsAndWhoLeftIsDone()
    {
        using var table = new GameTable(Host, GameTitle.Ferrow, seed: 9) { SecondsToThink = 150 };
        table.Sit("Mira");
        table.Sit("Toni");
        // With 1000 extra seconds, the first right answer doesn't cut the others short, so the
        // computers finish by their own speed.
        table.Begin(players: 4, rule => rule with { CpuLevel = CpuLevel.Amazing, FerrowAdditionalTime = 1000 });
        table.PassUntil(() => Of(table, 0).Time > 4000);
        table.CutOff(table.Seats[0]);
        var match = Of(table, 0);
        // The one still in play is the remaining person, who never answers. The person cut off
        // counts as done, with 99990 as the time.
        table.PassUntil(() => match.Board.PlayerOrder.Count(player => player.IsInPlay) == 1);

        // From the beginning they need from six to ten seconds.
        Assert.Equal(99990, match.Board.PlayerOrder[0].Timestamp);
        // The first two in order are the people. Computers starting from zero would be done by
        // about 10000; starting after 4000, they come out above 10500.
        Assert.All(match.Board.PlayerOrder.Skip(2), player => Assert.True(player.Timestamp > 10500, $"{player.Timestamp} {player.State}"));
    }

    /// <summary>Each of them would end the game for everybody, or win it, if it counted.</summary>
    [Fact]
    public void DamagedRecordsCountForNobody()
    {
        using var table = new GameTable(Host, GameTitle.Ferrow, seed: 4) { SecondsToThink = 60 };
        table.Sit("Mira");
        table.Begin(players: 2, rule => rule with { FerrowAdditionalTime = 5 });
        var match = Of(table, 0);
        table.PassUntil(() => match.Time > 100);
        var right = match.Board.CurrentTheme.SyncData;
        // In turn: a player who doesn't exist, a negative time, a time far too large, missing
        // tiles, two records that don't belong to a running round, and tile states without tiles
        // or for an unknown player.
        foreach (var record in new IGameInputEvent[]
        {
            new InputFinish(new(7), 1, right, FinishType.Correct), new InputFinish(new(0), -1, right, FinishType.Correct),
            new InputFinish(new(0), long.MaxValue, right, FinishType.Correct), new InputFinish(new(0), 1, null, FinishType.Correct),
            new InputResultClose(match.Model.UserId), new InputRoundStartSync(match.Model.UserId),
            new InputViewTemporaryEvent(new SyncTileState(new(0), null)), new InputViewTemporaryEvent(new SyncTileState(new(9), right)),
        })
        {
            Do(() => match.InputEvents.Queue(record));
        }
        // The queue is worked off as frames pass, so checking at once would prove nothing.
        for (var frame = 0; frame < 10; frame++)
            table.Step();
        Assert.All(match.Board.PlayerOrder, player => Assert.True(player.IsInPlay));

        // What the sender says of its own tiles doesn't count.
        Do(() => match.InputEvents.Queue(new InputFinish(new(0), 1005, right, FinishType.Wrong)));
        table.PassUntil(() => !match.Board.PlayerOrder[0].IsInPlay);
        // The sender said Wrong, but the tiles match the theme, so the answer is correct. The
        // timestamp is cut to 10 ms, from 1005 to 1000.
        Assert.Equal((PlayerState.FinishCorrect, 1000), (match.Board.PlayerOrder[0].State, match.Board.PlayerOrder[0].Timestamp));
        // The limit is reckoned from the uncut time: 1.005 seconds plus the 5 extra seconds of the
        // rule.
        Assert.Equal(6.005, match.Clock.Limit);
        table.PassUntil(() => match.Board.Rounds == 2);
        Assert.Equal([3, 0], match.Board.PlayerOrder.Select(player => player.Score));
    }

    /// <summary>
    /// Looks the seat up at each call, so the index means whoever sits there at that moment.
    /// </summary>
    private static Match Of(GameTable table, int seat) => (Match)table.Seats[seat].Match;
}
