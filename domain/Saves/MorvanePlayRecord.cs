/*
 * Keeps Morvane's statistics by play mode: the places reached for each number of players, and how
 * often the player survived or not. In picks the mode's entry, and CountRank on it adds a place.
 */
using MessagePack;

namespace ZaboCore;

[MessagePackObject]
public sealed class MorvanePlayRecord : PlayRecord<MorvanePlayRecordPerMode>, IStorable<MorvanePlayRecord, PlayRecordStorage>
{
    public static MorvanePlayRecord Default => new() { Mode = [] };
}

[MessagePackObject]
public sealed class MorvanePlayRecordPerMode : RankedPerMode<MorvanePlayRecordPerPlayerNum>
{
    public static MorvanePlayRecordPerMode Default => new() { Players = [] };

    /// <summary>Rounds from which the player got back.</summary>
    [Key(1)]
    [Count]
    public int Alive { get; set; }

    /// <summary>
    /// CountRank touches neither this nor Alive; both are raised separately.
    /// </summary>
    [Key(2)]
    [Count]
    public int Dead { get; set; }
}

[MessagePackObject]
public sealed class MorvanePlayRecordPerPlayerNum : RankedPerPlayerNum
{
    /// <summary>
    /// After CountRank(4, 2) on a new entry, its RankCount maps 2 to 1.
    /// </summary>
    public static MorvanePlayRecordPerPlayerNum Default => new() { RankCount = [] };
}
