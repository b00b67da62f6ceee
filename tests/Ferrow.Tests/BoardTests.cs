/*
 * These tests drive the rules of the game directly: themes, tile sets and a board, without scene
 * or network. A round goes through SetUpRound, then one Finish or TimeUp for each player, then
 * RoundResult, which gives the points and moves the board to its next phase. Whether an answer is
 * right depends on the tiles the player holds, so the tests first sync the tiles of those who are
 * meant to be right. Random numbers have fixed seeds.
 */
using Game;
using Game.Ferrow;
using GameScene;
using VelkCore.Random;

namespace Ludaro.Ferrow.Tests;

public sealed class BoardTests
{
    [Fact]
    public void EveryPatternHasItsOwnDoublesAndChangesSixPlaces()
    {
        // A theme fills nine places with six patterns, three of them twice: 1+1+1+2+2+2 = 9.
        // Choosing three doubles out of six gives 20 combinations, and 400 rounds are enough to
        // meet them all.
        var random = new SystemRandom(new Random(1));
        var before = Theme.GenerateFirstTheme(random);
        var seen = new HashSet<string>();
        for (var round = 0; round < 400; round++)
        {
            var theme = Theme.GenerateNextTheme(before.Patterns, random);
            Assert.Equal([1, 1, 1, 2, 2, 2], theme.Patterns.CountBy(pattern => pattern).Select(count => count.Value).Order());
            // Sorting takes the places away, so this says that the doubles themselves differ from
            // the last theme's, while the next check compares place by place.
            Assert.NotEqual(before.Patterns.Order(), theme.Patterns.Order());
            Assert.InRange(theme.Patterns.Zip(before.Patterns).Count(place => place.First != place.Second), 6, 9);
            Assert.True(new TileSet(theme.SyncData).Shows(theme));
            seen.Add(string.Join(' ', theme.Patterns.Order()));
            before = theme;
        }
        Assert.Equal(20, seen.Count);
    }

    [Fact]
    public void ARoundIsWonByTheFirstAndTheOthersHaveTheExtraTime()
    {
        // Player 6 is left out of the syncing below and therefore answers wrongly. The calls come
        // out of time order on purpose: the result has to follow the times given, not the order in
        // which they arrive.
        var board = Begin(players: 7);
        foreach (var player in board.PlayerOrder.Take(6))
            player.TileSet.SyncFromData(board.CurrentTheme.SyncData);
        Finish(board, 3, 35000);
        Finish(board, 2, 20009);
        Finish(board, 4, 35010);
        // Times count in steps of 10 ms, so 20009 becomes 20000 and players 0 and 2 win together.
        // The 15 extra seconds run from there: 35000 is still in time, 35010 is too late.
        Finish(board, 0, 20000);
        board.TimeUp(new(5), 35017);
        Assert.Throws<ForbiddenMoveException>(() => board.Finish(new(0), 1));
        // Players 1 and 6 are still playing, so the round can't be settled yet.
        Assert.Throws<ForbiddenMoveException>(board.RoundResult);
        Finish(board, 6, 30000);
        Finish(board, 1, 25555);
        Assert.Throws<ForbiddenMoveException>(() => board.Finish(new(1), 1));

        var ranking = board.GetRoundRanking();
        Assert.Equal(
            ["0 2", "1 3", "5 4", "6"],
            new[] { PlayerRoundResult.Win, PlayerRoundResult.Lose, PlayerRoundResult.TimeUp, PlayerRoundResult.WrongAnswered }
                .Select(result => string.Join(' ', ranking[result].Select(player => player.Id))));
        board.RoundResult();
        Assert.Equal([3, 1, 3, 1, 0, 0, 0], board.PlayerOrder.Select(player => player.Score));
        // The average of 25550 puts player 1 ahead of player 3, who has the same single point but
        // took 35000. Equal players share a rank, and the next rank follows without a gap.
        Assert.Equal((25550, 1), (board.Players[new(1)].AverageTime, board.Players[new(6)].WrongThemes.Count));
        Assert.Equal(Phase.SetUpRound, board.Phase);

        // Equal in all but the wrong answer.
        Assert.Equal(
            ["1 0", "1 2", "2 1", "3 3", "4 4", "4 5", "5 6"], board.GetGameRanking().Select(place => $"{place.Rank} {place.Player.Id}"));
    }

    [Fact]
    public void ARoundWithoutARightAnswerGivesNothing()
    {
        // Player 0 finishes with tiles that were never synced to the new theme, so being first
        // earns nothing, and the average time stays 0.
        var board = Begin(players: 2);
        Finish(board, 0, 10);
        board.TimeUp(new(1), 99990);
        board.RoundResult();
        Assert.All(board.PlayerOrder, player => Assert.Equal((0, 0L), (player.Score, player.AverageTime)));
    }

    /// <summary>
    /// Only a person earns medals here. With two players the other's CpuLevel decides; alone, the
    /// time does: 15000 earns nothing and 14990 earns the fourth.
    /// </summary>
    [Theory]
    [InlineData(2, null, CpuLevel.Normal, 20000, "1 2")]
    [InlineData(2, null, CpuLevel.Amazing, 20000, "1 2 3")]
    [InlineData(2, null, null, 5000, "1")]
    [InlineData(2, CpuLevel.Normal, null, 5000, "")]
    [InlineData(1, null, null, 15000, "")]
    [InlineData(1, null, null, 14990, "4")]
    [InlineData(1, null, null, 8660, "4 5")]
    public void WhoWinsEveryRoundEarnsMedals(int players, CpuLevel? winner, CpuLevel? other, long time, string medals)
    {
        var board = Begin(players);
        board.PlayerOrder[0].CpuLevel = winner;
        // With one player, [0] and [^1] are the same player, so the winner's level must not be
        // overwritten.
        board.PlayerOrder[^1].CpuLevel = players == 1 ? winner : other;
        while (true)
        {
            board.PlayerOrder[0].TileSet.SyncFromData(board.CurrentTheme.SyncData);
            Finish(board, 0, time);
            if (players > 1)
                board.TimeUp(new(1), 1);
            board.RoundResult();
            if (board.Phase == Phase.GameResult)
                break;
            board.SetUpRound();
        }
        // A win gives 3 points, so 15 points take five rounds.
        Assert.Equal((5, 15), (board.ThemesHistory.Count, board.PlayerOrder[0].Score));
        var expected = medals.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(medal => Enum.Parse<GameAchievement>($"Ferrow{medal}"));
        Assert.Equal(expected, board.GetAchievements(new(0)));
    }

    [Theory]
    [InlineData("0 1 2 3 4 5 6 7")]
    [InlineData("0 1 2 3 4 5 6 7 7")]
    [InlineData("1 2 3 4 5 6 7 8 9")]
    public void WhatIsNoSquareChangesNothing(string tiles)
    {
        // Tile ids run from 0 to 8, each once. The rows have a tile too few, a second 7 in place
        // of 8, and a 9 out of range. One square takes all the bad data in turn, so a partial
        // change would show at the end.
        var square = new TileSet();
        var data = new TileSetSyncData([.. tiles.Split(' ').Select(id => new TileSyncData(new(int.Parse(id)), Side.Back))]);
        foreach (var wrong in (TileSetSyncData?[])[data, null, new(new TileSyncData[9])])
            Assert.Throws<ForbiddenMoveException>(() => square.SyncFromData(wrong));
        Assert.Equal(new TileSet().GetPatterns(), square.GetPatterns());
    }

    private static Board Begin(int players)
    {
        var board = new Board(players, new SystemRandom(new Random(players)), winPoints: 15, additionalTimeSec: 15);
        // This holds only before SetUpRound, which brings a new theme that the tiles don't show
        // yet.
        Assert.All(board.PlayerOrder, player => Assert.True(player.TileSet.Shows(board.CurrentTheme)));
        board.SetUpRound();
        return board;
    }

    private static void Finish(Board board, int player, long time) => board.Finish(new(player), time);
}
