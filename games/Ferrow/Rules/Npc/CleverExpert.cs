/*
 * Plans timed moves that turn a square into the theme. Solve works on a copy of the tiles and goes
 * through the stages turn over, deduce and arrange, as far as it gets in one call. The stage, the
 * hypotheses and the last timing stay in the storage's Memory, so the next call goes on from
 * there. That memory already counts the planned flips as done, so the caller has to carry them out
 * on the real square before calling again.
 */
using System.Numerics;
using VelkCore.Random;

namespace GameScene.Ferrow;

/// <summary>
/// Sees only what lies up, but keeps every hypothesis about all sides that agrees with what it saw. It turns the right tiles over first,
/// and then swaps as few as it can.
/// </summary>
internal sealed partial class CleverExpert
{
    /// <summary>
    /// The most flips that one call spends on finding out more; after them it returns what it has
    /// and stays in the Deduce stage.
    /// </summary>
    private const int FlipsAtOnce = 5;

    private readonly IRandom random;
    private readonly TileSet tileSet;
    private readonly IReadOnlyList<Pattern> themePatterns;
    /// <summary>
    /// By place, and kept equal to what the plan has done so far: Flip and Exchange both write to
    /// it.
    /// </summary>
    private readonly Pattern[] currentPatterns;
    private readonly int[] themeSideSets;

    /// <summary>How many more places show a pattern than are to show it.</summary>
    private readonly int[] currentPatternCountDiff = new int[Constant.Patterns];
    private readonly Memory memory;
    private readonly List<Step> moves = [];

    private CleverExpert(TileSet tileSet, IReadOnlyList<Pattern> themePatterns, IRandom random, MemoryStorage storage)
    {
        (this.tileSet, this.themePatterns, this.random) = (tileSet.Copy(), themePatterns, random);
        currentPatterns = tileSet.GetPatterns();
        themeSideSets = SideMap.GetSidePatters(themePatterns).Shuffle(random);
        // Nine are added and nine taken away, so the differences sum to zero. Three blue places
        // where the theme wants one leave 2 for blue.
        foreach (var (current, theme) in currentPatterns.Zip(themePatterns))
        {
            currentPatternCountDiff[(int)current]++;
            currentPatternCountDiff[(int)theme]--;
        }
        memory = storage.Memory as Memory ?? new Memory([.. SideMap.GetSidePatters(currentPatterns).Shuffle(random)]);
        storage.Memory = memory;
    }

    private enum State
    {
        TurnOver,
        Deduce,
        Arrange,
        Finished,
    }

    public static IReadOnlyList<Move> Solve(TileSet tileSet, IReadOnlyList<Pattern> themePatterns, IRandom random, MemoryStorage storage) =>
        new CleverExpert(tileSet, themePatterns, random, storage).Solve();

    private List<Move> Solve()
    {
        var (turned, deduced) = (0, 0);
        // These are separate conditions and no else chain, so one call can run through several
        // stages.
        if (memory.State == State.TurnOver)
        {
            FlipOverPatterns();
            (memory.State, turned) = (State.Deduce, moves.Count);
        }
        if (memory.State == State.Deduce)
        {
            if (FlipAndDeduce(FlipsAtOnce))
                memory.State = State.Arrange;
            deduced = moves.Count - turned;
        }
        if (memory.State == State.Arrange)
        {
            // Swaps never change how often a pattern shows, so unless the counts agree no path
            // exists and FindPath would throw. The stage stays Arrange.
            if (!currentPatterns.Order().SequenceEqual(themePatterns.Order()))
                return [];
            FindPath();
            memory.State = State.Finished;
        }
        return Time(turned, deduced);
    }

    private List<Move> Time(int turned, int deduced)
    {
        if (memory.LastMoveTiming == 0)
            memory.LastMoveTiming = RandomTiming(500, 0, 300);
        var timed = new List<Move>();
        // With two flips turned and one deduced, moves 0 and 1 take the first pace, move 2 the
        // second, and the swaps after them the third. Times add up across calls.
        foreach (var (k, move) in moves.Index())
        {
            memory.LastMoveTiming += k < turned ? RandomTiming(600, -30, 150)
                : k < turned + deduced ? RandomTiming(750, -50, 250)
                : RandomTiming(650, -40, 200);
            timed.Add(move.IsFlip
                ? new Move.Flip(memory.LastMoveTiming, move.Target)
                : new Move.Swap(memory.LastMoveTiming, move.Target, move.Another));
        }
        if (memory.State == State.Finished)
            timed.Add(new Move.Finish(memory.LastMoveTiming + RandomTiming(900, 0, 300)));
        return timed;
    }

    private long RandomTiming(long mean, float low, float high) => Expert.RandomTiming(random, mean, low, high);

    /// <summary>Turns one over for each place too many that shows a pattern.</summary>
    private void FlipOverPatterns()
    {
        // All places are chosen before the first flip, because Flip changes the very patterns and
        // counts that the choice reads. An excess is never more than the places that show the
        // pattern, so there is one left to sample.
        Deduce();
        var chosen = new List<Position>();
        foreach (var pattern in Enum.GetValues<Pattern>().Where(pattern => currentPatternCountDiff[(int)pattern] > 0).Shuffle(random))
        {
            for (var excess = currentPatternCountDiff[(int)pattern]; excess > 0; excess--)
                chosen.Add(Position.All.Where(place => currentPatterns[place.Index] == pattern && !chosen.Contains(place)).Sample(random));
        }
        foreach (var place in chosen)
            Flip(place);
    }

    /// <summary>Turns tiles over until the sides can be right.</summary>
    private bool FlipAndDeduce(int limit)
    {
        for (var flips = 0; flips < limit; flips++)
        {
            Deduce();
            var known = (uint)memory.KnownTilesFlag;
            // Takes the pair that differs in the fewest unknown tiles, then in the fewest known
            // ones. Masks 41 and 13 differ in 36, which is tiles 2 and 5; if 5 is known, that
            // counts as one unknown and one known.
            var (current, theme, unknown) = Product()
                .Select(pair => (pair.Current, pair.Theme, Unknown: BitOperations.PopCount((uint)(pair.Current ^ pair.Theme) & ~known)))
                .MinBy(pair => (pair.Unknown, BitOperations.PopCount((uint)(pair.Current ^ pair.Theme) & known)));
            var diff = TilesIn(current ^ theme).ToArray();
            // Each tile still to turn is known, so its place is certain. There may be none, which
            // is a success too.
            if (unknown == 0)
            {
                foreach (var place in diff.Select(tile => tileSet[tile].Position).Shuffle(LinqExtensions.DefaultRandom))
                    Flip(place);
                return true;
            }
            // Where an unknown tile lies can't be told, only which pattern it would show. So the
            // differing tiles vote by pattern, and a place with the winning one is turned, leaving
            // out known tiles. There is at least one vote, as unknown isn't 0 here.
            var votes = diff.Where(tile => !IsKnown(tile)).GroupBy(tile => SideMap.PatternOf(tile.Value, current)).ToArray();
            var most = votes.Max(vote => vote.Count());
            var elected = votes.Where(vote => vote.Count() == most).Select(vote => vote.Key).Sample(random);
            Flip(Position.All.Where(place => currentPatterns[place.Index] == elected && !IsKnown(tileSet[place].Id)).Sample(random));
        }
        return false;
    }

    /// <summary>
    /// Reads the hypotheses lazily, so it must be used up before Flip changes that list.
    /// </summary>
    private IEnumerable<(int Theme, int Current)> Product() =>
        memory.CurrentSideSets.SelectMany(current => themeSideSets.Select(theme => (theme, current)));

    /// <summary>Finds the tiles that must be where only one of them can be.</summary>
    private void Deduce()
    {
        for (var before = 0; ;)
        {
            var (backs, fronts) = ((1 << Constant.Tiles) - 1, (1 << Constant.Tiles) - 1);
            // Keeps the unknown tiles on whose side all hypotheses agree. With masks 9 and 25,
            // tiles 0 and 3 are surely backs and only tile 4 is open.
            foreach (var mask in memory.CurrentSideSets)
                (backs, fronts) = (backs & mask & ~memory.KnownTilesFlag, fronts & ~(mask | memory.KnownTilesFlag));
            var certain = backs | fronts;
            // Known tiles drop out of the mask, so an unchanged one means that the last pass found
            // nothing. Another pass can help because each known tile leaves fewer places open for
            // its pattern.
            if (certain == 0 || certain == before)
                return;
            before = certain;
            foreach (var tile in TilesIn(certain))
            {
                var face = tileSet[tile].Pattern;
                // If three places show blue and two of them hold known tiles, the third must hold
                // this one.
                if (currentPatterns.Count(pattern => pattern == face) - memory.KnownTilePatternCount[(int)face] != 1)
                    continue;
                memory.KnownTilesFlag |= 1 << tile.Value;
                memory.KnownTilePatternCount[(int)face]++;
            }
        }
    }

    private bool IsKnown(TileId tile) => (memory.KnownTilesFlag >> tile.Value & 1) != 0;

    private static IEnumerable<TileId> TilesIn(int mask) =>
        Enumerable.Range(0, Constant.Tiles).Where(tile => (mask >> tile & 1) != 0).Select(tile => new TileId(tile));

    /// <summary>Now both sides of that tile are known, and every hypothesis that was wrong about it is out.</summary>
    private void Flip(Position place)
    {
        moves.Add(new Step(place, place));
        var tile = tileSet[place];
        var (id, face, wasKnown) = (tile.Id.Value, tile.Pattern, IsKnown(tile.Id));
        memory.KnownTilesFlag |= 1 << id;
        var sideSets = memory.CurrentSideSets;
        // Runs before the tile is turned, as it compares with the side still up. For tile 3 with
        // its front up, mask 17 becomes 25 and mask 9 is dropped. After a removal i stays, because
        // another mask has moved there.
        for (var i = 0; i < sideSets.Count;)
        {
            if ((sideSets[i] >> id & 1) == (int)tile.Side)
                sideSets[i++] ^= 1 << id;
            else
                sideSets.SwapLastAndRemove(i);
        }
        tile.Flip();
        currentPatterns[place.Index] = tile.Pattern;
        currentPatternCountDiff[(int)tile.Pattern]++;
        currentPatternCountDiff[(int)face]--;
        memory.KnownTilePatternCount[(int)tile.Pattern]++;
        // A tile that wasn't known before was never counted under its old pattern.
        if (wasKnown)
            memory.KnownTilePatternCount[(int)face]--;
    }

    /// <summary>A flip where both places are the same, otherwise a swap.</summary>
    private readonly record struct Step(Position Target, Position Another)
    {
        public bool IsFlip => Target == Another;
    }

    /// <summary>
    /// Bits go by tile and not by place, so swaps leave all of this valid.
    /// </summary>
    private sealed class Memory(List<int> currentSideSets) : IMemory
    {
        public State State { get; set; }

        public long LastMoveTiming { get; set; }

        /// <summary>A bit for each tile whose place and both sides are known.</summary>
        public int KnownTilesFlag { get; set; }

        /// <summary>How many known tiles show each pattern.</summary>
        public int[] KnownTilePatternCount { get; } = new int[Constant.Patterns];

        /// <summary>Which sides may be up, a bit for each tile: all that agrees with what was seen.</summary>
        public List<int> CurrentSideSets { get; } = currentSideSets;
    }
}
