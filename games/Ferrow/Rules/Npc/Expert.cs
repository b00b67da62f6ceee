using VelkCore.Random;

namespace GameScene.Ferrow;

/// <summary>Finds moves that lead to a pattern, each with the moment in which a player of that strength would do it.</summary>
public static class Expert
{
    /// <summary>Plays as somebody does who sees only what lies up. When the moves run out without a finish, ask again.</summary>
    /// <param name="tileSet">Stays as it is.</param>
    /// <param name="theme">One way to lay what is wanted; only its looks are used.</param>
    /// <param name="storage">The player's own, a new one in each round.</param>
    public static IReadOnlyList<Move> SolveSolemnly(
        TileSet tileSet, TileSetSyncData theme, CpuLevel cpuLevel, MemoryStorage storage, IRandom random)
    {
        var patterns = new TileSet(theme).GetPatterns();
        return cpuLevel > CpuLevel.Hard
            ? CleverExpert.Solve(tileSet, patterns, random, storage)
            : SolemnExpert.Solve(tileSet, patterns, cpuLevel, storage, random);
    }

    /// <summary>Knows where every tile is to lie, and lays one after the other: this is how others' squares follow their players.</summary>
    public static IReadOnlyList<Move> SolveWithCheating(TileSet tileSet, TileSetSyncData target)
    {
        var (tiles, moves) = (tileSet.Copy(), new List<Move>());
        foreach (var (place, (id, side)) in target.Tiles.Index())
        {
            var tile = tiles[id];
            if (tile.Side != side)
                Do(new Move.Flip(Next(), tile.Position));
            if (tile.Position.Index != place)
                Do(new Move.Swap(Next(), tile.Position, new Position(place)));
        }
        return [.. moves, new Move.Finish(Next())];

        long Next() => 1000 * (moves.Count + 1);

        void Do(Move move)
        {
            moves.Add(move);
            ApplyMove(tiles, move);
        }
    }

    public static void ApplyMove(TileSet tileSet, Move move)
    {
        if (move is Move.Flip(_, var position))
            tileSet.Flip(tileSet[position]);
        else if (move is Move.Swap(_, var position1, var position2))
            tileSet.Swap(tileSet[position1], tileSet[position2]);
    }

    /// <summary>A length of time around a mean, in milliseconds.</summary>
    internal static long RandomTiming(IRandom random, long mean, float low, float high) => mean + (long)random.NextRange(low, high);

    /// <summary>How many more places would be right after a swap.</summary>
    internal static int GetSwapScore(IReadOnlyList<Pattern> shown, IReadOnlyList<Pattern> theme, int a, int b)
    {
        return Count(shown[a], theme[b]) + Count(shown[b], theme[a]) - Count(shown[a], theme[a]) - Count(shown[b], theme[b]);

        static int Count(Pattern one, Pattern other) => one == other ? 1 : 0;
    }
}

/// <param name="Timing">In milliseconds since the player began.</param>
public abstract record Move(long Timing)
{
    public sealed record Flip(long Timing, Position Position) : Move(Timing);

    public sealed record Swap(long Timing, Position Position1, Position Position2) : Move(Timing);

    /// <summary>The player says that the tiles are right.</summary>
    public sealed record Finish(long Timing) : Move(Timing);
}

/// <summary>What a computer player keeps in mind during one round.</summary>
public sealed class MemoryStorage
{
    public IMemory? Memory { get; set; }
}

public interface IMemory;
