using MessagePack;

namespace ZaboCore;

[MessagePackObject]
public sealed class FerrowPlayRecord5 : PlayRecord<FerrowPlayRecordPerMode>, IStorable<FerrowPlayRecord5, PlayRecordStorage>
{
    public static FerrowPlayRecord5 Default => new() { Mode = [], HighScore = [] };

    /// <summary>The best results against the clock, by the points that end the game.</summary>
    [Key(1)]
    public Dictionary<int, FerrowPlayRecordHighScore[]>? HighScore { get; set; }
}

[MessagePackObject]
public sealed class FerrowPlayRecordPerMode : CountedPerMode
{
    public static FerrowPlayRecordPerMode Default => new() { Players = [] };
}

[MessagePackObject]
public sealed record FerrowPlayRecordHighScore(
    [property: Key(0)] UserName Name,
    [property: Key(1)] IconId Icon,
    [property: Key(2)] Color32 Color,
    [property: Key(3)] long AverageTime,
    [property: Key(4)] int Won,
    [property: Key(5)] int Lose,
    [property: Key(6)] int Wrong,
    [property: Key(7)] long UnixTime)
{
    /// <summary>The best eight: fewest wrong answers, then fastest; of equals the older.</summary>
    public static FerrowPlayRecordHighScore[] Sort(IEnumerable<FerrowPlayRecordHighScore> scores) =>
        [.. scores.OrderBy(score => score.Wrong).ThenBy(score => score.AverageTime).Take(8)];
}
