/*
 * These tests check the computer players: Expert plans timed moves from a tile set towards a
 * theme, and FlipMemory limits what it still knows of hidden sides. Play works as the game loop
 * does, asking for moves, applying them and asking again with the same memory until a Finish
 * comes.
 */
using Game.Ferrow;
using GameScene.Ferrow;
using VelkCore.Random;

namespace Ludaro.Ferrow.Tests;

public sealed class ExpertTests
{
    /// <summary>How long a round takes them: the faster half of all games lies around the middle number.</summary>
    [Theory]
    [InlineData(CpuLevel.Normal, 19, 41, 107)]
    [InlineData(CpuLevel.Hard, 9, 20, 46)]
    [InlineData(CpuLevel.Amazing, 6, 8, 10)]
    public void ComputersAreAsFastAsPeopleOfTheirStrength(CpuLevel level, int fast, int usual, int slow)
    {
        var random = new SystemRandom(new Random(1));
        var before = Theme.GenerateFirstTheme(random);
        var times = new List<double>();
        for (var round = 0; round < 1500; round++)
        {
            var theme = Theme.GenerateNextTheme(before.Patterns, random);
            // Each round starts from the tiles of the last theme, as for a player who got it
            // right. Play changes the tiles, so it gets a new set.
            times.Add(Play(new TileSet(before.SyncData), theme, level, random) / 1000.0);
            before = theme;
        }
        times.Sort();
        // The list is sorted, so these are the values at 10, 50 and 90 percent, each with 15
        // percent tolerance: 41 may be off by 6.15 seconds.
        Assert.Equal(fast, times[times.Count / 10], fast * 0.15);
        Assert.Equal(usual, times[times.Count / 2], usual * 0.15);
        Assert.Equal(slow, times[times.Count * 9 / 10], slow * 0.15);
    }

    [Theory]
    [InlineData(CpuLevel.Normal, 1000, 1000)]
    [InlineData(CpuLevel.Amazing, 1400, 1998)]
    public void WhoseTilesAreRightSaysSo(CpuLevel level, long earliest, long latest)
    {
        var random = new SystemRandom(new Random(2));
        var theme = Theme.GenerateFirstTheme(random);
        var finish = Assert.IsType<Move.Finish>(
            Assert.Single(Expert.SolveSolemnly(new TileSet(theme.SyncData), theme.SyncData, level, new MemoryStorage(), random)));
        Assert.InRange(finish.Timing, earliest, latest);
    }

    [Fact]
    public void ASquareFollowsAnotherTileByTile()
    {
        var (from, to) = (new TileSet(), new TileSet());
        to[new TileId(0)].Flip();
        to.Swap(new TileId(0), new TileId(4));
        // The flipped tile has moved to place 4, so after the swap the flip is aimed at 4, not 0.
        // Steps are 1000 ms apart.
        Assert.Equal(
            [new Move.Swap(1000, new(4), new(0)), new Move.Flip(2000, new(4)), new Move.Finish(3000)],
            Expert.SolveWithCheating(from, to.GetSyncData()));
        // Planning leaves the starting tiles alone; the caller has to apply the moves.
        Assert.Equal(new TileSet().GetSyncData().Tiles, from.GetSyncData().Tiles);
    }

    [Theory]
    [InlineData(4)]
    [InlineData(8)]
    public void WhatLiesBelowIsForgottenAfterSomeActions(int period)
    {
        var memory = new FlipMemory(period);
        Assert.False(memory.TryGetHiddenPattern(new(3), out _));
        memory.Flip(new(3), Pattern.Pink);
        // What is known moves along with the tile, from 3 to 5. This swap is the first action
        // after the flip, which is why the loop counts from 2. With a period of 4, two more flips
        // keep the pattern known, and the swap after them, the fourth action, loses it.
        memory.Swap(new(3), new(5));
        for (var action = 2; action < period; action++)
            memory.Flip(new(0), Pattern.Blue);
        Assert.True(memory.TryGetHiddenPattern(new(5), out var hidden));
        Assert.Equal(Pattern.Pink, hidden);
        memory.Swap(new(0), new(1));
        Assert.False(memory.TryGetHiddenPattern(new(5), out _));
    }

    /// <summary>As the game lets them play; gives the moment in which they finish.</summary>
    private static long Play(TileSet tiles, Theme theme, CpuLevel level, IRandom random)
    {
        // The memory has to outlive each call, or the computer would forget between two batches of
        // moves what it has seen.
        var memory = new MemoryStorage();
        while (true)
        {
            foreach (var move in Expert.SolveSolemnly(tiles, theme.SyncData, level, memory, random))
            {
                if (move is Move.Finish)
                {
                    Assert.True(tiles.Shows(theme));
                    return move.Timing;
                }
                Expert.ApplyMove(tiles, move);
            }
        }
    }
}
