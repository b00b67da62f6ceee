/*
 * Measures the pile from above by flooding the sea around it. Raft and planks are drawn into a
 * table, the flood starts at a corner, and whatever it can't reach counts as covered, enclosed
 * gaps included.
 */
namespace GameScene.Tumbrix;

/// <summary>How much of the sea the pile covers, with the gaps that it closes in.</summary>
public sealed class AreaCalculator(SimulatorWrapper pile)
{
    private const int Resolution = 256;
    private const float RegionSize = 64;

    /// <summary>Not units but what sounds like a raft.</summary>
    private const double Scale = 2.0 / 7;

    /// <summary>
    /// Marks a square the flood has visited. Drawn squares are positive and untouched ones 0, so it
    /// can't be mistaken for either.
    /// </summary>
    private const long Open = int.MinValue;

    private readonly AreaTable table = new(Resolution, RegionSize);
    private readonly Stack<int> openIndices = new();

    public double Calculate()
    {
        table.ResetTable();
        table.DrawConvex(AreaTable.ConvexHull(pile.Raft.Position, Quaternion.Identity, pile.Raft.Size), (1, 0), 1);
        foreach (var lumber in pile.Lumbers)
            table.DrawConvex(AreaTable.ConvexHull(lumber.Position, lumber.Rotation, lumber.Shape.Size), (1, 0), 1);
        // Until this runs only the edges of outlines are marked, and their insides would pass for
        // sea.
        table.FillTable();
        // With 1024 of 65536 squares not reached, that is 1/64 of 4096, so 64 square units, times
        // 2/7 about 18.3.
        return (1 - CountOpenSea() / (double)(Resolution * Resolution)) * RegionSize * RegionSize * Scale;
    }

    /// <summary>All that can be reached from a corner.</summary>
    private int CountOpenSea()
    {
        var count = 0;
        table.Table[0] = 0;
        Reach(0);
        while (openIndices.TryPop(out var cell))
        {
            count++;
            // These four checks keep the flood inside the table and stop it from running from the
            // end of one row into the next.
            if (cell >= Resolution)
                Reach(cell - Resolution);
            if (cell < Resolution * (Resolution - 1))
                Reach(cell + Resolution);
            if (cell % Resolution > 0)
                Reach(cell - 1);
            if (cell % Resolution < Resolution - 1)
                Reach(cell + 1);
        }
        return count;
    }

    private void Reach(int cell)
    {
        if (table.Table[cell] != 0)
            return;
        table.Table[cell] = Open;
        openIndices.Push(cell);
    }
}
