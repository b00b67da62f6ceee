/*
 * Checks the area measurement twice: on outlines drawn straight into a table, and on rafts through
 * the calculator.
 */
using System.Numerics;
using Game.Tumbrix;
using GameScene.Tumbrix;

namespace Ludaro.Tumbrix.Tests;

public sealed class AreaTests
{
    /// <summary>Also where outlines meet in a row, and turned by any angle.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.3f)]
    [InlineData(0.8f)]
    [InlineData(2.5f)]
    public void AFilledOutlineCountsItsSquaresAndNothingLeaks(float angle)
    {
        var table = new AreaTable(128, 64);
        var turn = (MathF.Cos(angle), MathF.Sin(angle));
        table.DrawConvex(AreaTable.ConvexHull(new(3, 0, -2), Quaternion.Identity, new(14, 1, 2)), turn, 1);
        // Drawn with 100, so a square tells which bars cover it: 1 or 100 alone, 101 where they
        // cross. Any other number fails below.
        table.DrawConvex(AreaTable.ConvexHull(new(3, 0, -2), Quaternion.Identity, new(2, 1, 14)), turn, 100);
        Assert.True(table.FillTable());
        Assert.Equal([0, 1, 100, 101], table.Table.Distinct().Order());

        // Its edge is a square wider on each side.
        Assert.InRange(table.Table.Count(cell => cell % 100 == 1), 29 * 5 - 25, 29 * 5 + 45);
    }

    [Fact]
    public void TheRaftIsAsLargeAsItIsAndAPlankOverItsEdgeAdds()
    {
        var pile = new SimulatorWrapper(Raft.ForMany, 1);
        var area = new AreaCalculator(pile);
        var alone = area.Calculate();
        // Allows about 48.3 to 52.1.
        Assert.InRange(alone, 13 * 13 * 2 / 7.0, 13.5 * 13.5 * 2 / 7.0);
        Assert.True(new AreaCalculator(new SimulatorWrapper(Raft.ForOne, 1)).Calculate() > alone);
    }
}
