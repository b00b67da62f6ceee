/*
 * Plans a computer player's moves towards the theme on a copy of the tiles. Each call of the
 * static Solve makes a new instance, but its Memory stays in the caller's storage, so places,
 * remembered backs and the clock carry on. A pass takes places out of Future, tries to settle
 * each, and sorts them into Completed or back into Future. The caller must apply the returned
 * moves to its tiles before it asks again, or the memory no longer fits them.
 */
using VelkCore.Random;

namespace GameScene.Ferrow;

/// <summary>
/// Works on up to three places at a time, turns tiles over to see what is below, and forgets that again after some actions.
/// </summary>
internal sealed class SolemnExpert
{
    private const int PlacesAtOnce = 3;
    private const int PassesAtOnce = 3;

    private readonly IRandom random;
    private readonly TileSet tileSet;
    private readonly IReadOnlyList<Pattern> themePatterns;
    private readonly bool isNormal;
    private readonly Memory memory;
    private readonly List<Position> work = [];
    private readonly List<Move> moves = [];

    private SolemnExpert(
        TileSet tileSet, IReadOnlyList<Pattern> themePatterns, CpuLevel cpuLevel, MemoryStorage storage, IRandom random)
    {
        (this.tileSet, this.themePatterns, this.random, isNormal) = (tileSet.Copy(), themePatterns, random, cpuLevel == CpuLevel.Normal);
        // Goes on with the memory of an earlier call if the storage holds one of this kind. The
        // level sets the span only when a new one is made: 4 actions for Normal, otherwise 8.
        memory = storage.Memory as Memory ?? new Memory(new FlipMemory(isNormal ? 4 : 8));
        storage.Memory = memory;
        memory.Future.ShuffleInPlace(random);
    }

    public static IReadOnlyList<Move> Solve(
        TileSet tileSet, IReadOnlyList<Pattern> themePatterns, CpuLevel cpuLevel, MemoryStorage storage, IRandom random) =>
        new SolemnExpert(tileSet, themePatterns, cpuLevel, storage, random).Solve();

    private List<Move> Solve()
    {
        var (future, completed) = (memory.Future, memory.Completed);
        for (var pass = 1; !tileSet.GetPatterns().SequenceEqual(themePatterns); pass++)
        {
            for (var i = 0; i < PlacesAtOnce && i < future.Count; i++)
                work.Add(future.SwapLastAndRemove(0));
            work.ShuffleInPlace(random);
            for (var index = 0; index < work.Count;)
            {
                if (Settle(work[index]))
                    completed.Add(work.SwapLastAndRemove(index));
                else
                    index++;
            }
            completed.ShuffleInPlace(random);
            // A guess may have turned over a completed tile, so each is checked again and goes
            // back to Future if it is wrong now.
            for (var index = 0; index < completed.Count;)
            {
                if (IsRight(completed[index]))
                    index++;
                else
                    future.Add(completed.SwapLastAndRemove(index));
            }
            future.AddRange(work);
            future.ShuffleInPlace(random);
            work.Clear();
            // Gives the moves back without a Finish, even if this pass has just made the pattern;
            // the next call then skips the loop and adds it.
            if (pass == PassesAtOnce)
                return moves;
        }
        moves.Add(new Move.Finish(memory.LastMoveTiming + 1000));
        return moves;
    }

    /// <summary>
    /// The cheapest way comes first, since || stops at the first success: a tile that shows the
    /// pattern, a remembered back, a guess among unfinished places, and last a guess among
    /// completed ones, which can spoil them.
    /// </summary>
    private bool Settle(Position p) =>
        SwapToWork(p) || FlipRememberedTileAndSwapToWork(p) || FlipForgottenTileAndSwapToWork(p, [.. work, .. memory.Future])
        || FlipForgottenTileAndSwapToWork(p, [.. memory.Completed]);

    private bool SwapToWork(Position p)
    {
        if (IsRight(p))
            return true;
        foreach (var b in Candidates(p))
        {
            // If p and b both want the same pattern and only b shows it, the score is 1 + 0 - 0 -
            // 1 = 0: the swap would just move the wrong place. The face is checked too, as a score
            // of 1 can also come from b's gain alone.
            if (FaceAt(b) == ThemeAt(p) && Score(p, b) > 0)
                return Swap(p, b);
        }
        return false;
    }

    private bool FlipRememberedTileAndSwapToWork(Position p)
    {
        if (IsRight(p))
            return true;
        if (Remembers(p, ThemeAt(p)))
        {
            Flip(p);
            return true;
        }
        foreach (var b in Candidates(p))
        {
            if (!Remembers(b, ThemeAt(p)))
                continue;
            // Turned before scoring, because the score counts only faces that are up. If the swap
            // gains nothing, b stays turned.
            Flip(b);
            if (Score(p, b) > 0)
                return Swap(p, b);
        }
        return false;
    }

    /// <summary>Turns over what it has to, in the hope for the right pattern.</summary>
    private bool FlipForgottenTileAndSwapToWork(Position p, IReadOnlyList<Position> candidates)
    {
        if (IsRight(p))
            return true;
        // A back remembered as another pattern is not worth a turn; an unknown or forgotten one
        // is.
        if (MayHide(p, ThemeAt(p)))
        {
            Flip(p);
            if (IsRight(p))
                return true;
        }
        foreach (var b in candidates)
        {
            if (b == p || !MayHide(b, ThemeAt(p)))
                continue;
            Flip(b);
            if (FaceAt(b) == ThemeAt(p) && Score(p, b) > 0)
                return Swap(p, b);
        }
        return false;
    }

    private IEnumerable<Position> Candidates(Position p) => work.Concat(memory.Future).Where(b => b != p);

    private Pattern FaceAt(Position position) => tileSet[position].Pattern;

    private Pattern ThemeAt(Position position) => themePatterns[position.Index];

    private bool IsRight(Position position) => FaceAt(position) == ThemeAt(position);

    private int Score(Position a, Position b) => Expert.GetSwapScore(tileSet.GetPatterns(), themePatterns, a.Index, b.Index);

    private bool Remembers(Position position, Pattern pattern) =>
        memory.FlipMemory.TryGetHiddenPattern(position, out var hidden) && hidden == pattern;

    private bool MayHide(Position position, Pattern pattern) =>
        !memory.FlipMemory.TryGetHiddenPattern(position, out var hidden) || hidden == pattern;

    private void Flip(Position p)
    {
        tileSet[p].Flip();
        memory.FlipMemory.Flip(p, tileSet[p].HiddenPattern);
        // A turn takes Normal about 1500 to 2500 ms, other levels 800 to 1400, added to a clock
        // that runs on through later calls.
        memory.LastMoveTiming += isNormal ? RandomTiming(2000, 500) : RandomTiming(1100, 300);
        moves.Add(new Move.Flip(memory.LastMoveTiming, p));
    }

    /// <summary>Always true: the place is settled.</summary>
    private bool Swap(Position a, Position b)
    {
        tileSet[a].Swap(tileSet[b]);
        memory.FlipMemory.Swap(a, b);
        memory.LastMoveTiming += isNormal ? RandomTiming(2300, 600) : RandomTiming(1100, 300);
        moves.Add(new Move.Swap(memory.LastMoveTiming, a, b));
        return true;
    }

    private long RandomTiming(long mean, float range) => Expert.RandomTiming(random, mean, -range, range);

    private sealed class Memory(FlipMemory flipMemory) : IMemory
    {
        public FlipMemory FlipMemory { get; } = flipMemory;

        /// <summary>Not yet worked on.</summary>
        public List<Position> Future { get; } = [.. Position.All];

        /// <summary>Right at last sight.</summary>
        public List<Position> Completed { get; } = [];

        public long LastMoveTiming { get; set; }
    }
}

/// <summary>What lies below the tiles that were turned over lately. <paramref name="period"/> actions later it is forgotten.</summary>
internal sealed class FlipMemory(int period)
{
    private readonly Pattern[] hiddenPatterns = new Pattern[Constant.Tiles];
    /// <summary>
    /// MinValue makes every back unknown at the start; with 0 each would pass for remembered until
    /// the period is over. Adding a small positive period to it cannot overflow.
    /// </summary>
    private readonly int[] timestamps = [.. Enumerable.Repeat(int.MinValue, Constant.Tiles)];
    private int currentTime;

    public bool TryGetHiddenPattern(Position position, out Pattern pattern)
    {
        pattern = hiddenPatterns[position.Index];
        // With a period of 4, a tile turned at time 0 is known while the time is at most 4, so
        // through three more actions, and forgotten with the fourth. The pattern is set even when
        // the answer is false, and then must not be relied on.
        return timestamps[position.Index] + period >= currentTime;
    }

    public void Flip(Position position, Pattern hidden) =>
        (hiddenPatterns[position.Index], timestamps[position.Index]) = (hidden, currentTime++);

    /// <summary>
    /// Backs and their times move along with the tiles. A swap does not refresh what is remembered,
    /// but it counts as an action and so ages it.
    /// </summary>
    public void Swap(Position position1, Position position2)
    {
        var (a, b) = (position1.Index, position2.Index);
        (hiddenPatterns[a], hiddenPatterns[b]) = (hiddenPatterns[b], hiddenPatterns[a]);
        (timestamps[a], timestamps[b]) = (timestamps[b], timestamps[a]);
        currentTime++;
    }
}
