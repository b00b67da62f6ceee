/*
 * Keeps play counts by mode and player number beside a list of best results for one game. Sort
 * cuts that list to eight, and since LINQ sorting is stable, equal results stay in the order
 * given; older ones must therefore come first.
 */
using MessagePack;

namespace ZaboCore;

[MessagePackObject]
public sealed class TumbrixPlayRecord : PlayRecord<TumbrixPlayRecordPerMode>, IStorable<TumbrixPlayRecord, PlayRecordStorage>
{
    /// <summary>
    /// HighScore begins empty here, yet a save without key 1 leaves it null.
    /// </summary>
    public static TumbrixPlayRecord Default => new() { Mode = [], HighScore = [] };

    /// <summary>The best results alone.</summary>
    [Key(1)]
    public TumbrixPlayRecordHighScore[]? HighScore { get; set; }
}

[MessagePackObject]
public sealed class TumbrixPlayRecordPerMode : CountedPerMode
{
    public static TumbrixPlayRecordPerMode Default => new() { Players = [] };
}

[MessagePackObject]
public sealed record TumbrixPlayRecordHighScore(
    [property: Key(0)] UserName Name,
    [property: Key(1)] IconId Icon,
    [property: Key(2)] Color32 Color,
    [property: Key(3)] int Score,
    [property: Key(4)] long UnixTime,
    [property: Key(5)] long Time)
{
    /// <summary>The best eight: highest score, then fastest; of equals the older.</summary>
    public static TumbrixPlayRecordHighScore[] Sort(IEnumerable<TumbrixPlayRecordHighScore> scores) =>
        [.. scores.OrderByDescending(score => score.Score).ThenBy(score => score.Time).Take(8)];
}
