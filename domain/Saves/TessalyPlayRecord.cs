/*
 * Keeps one game's results as two counters per mode, with no further split by player number.
 */
using MessagePack;

namespace ZaboCore;

[MessagePackObject]
public sealed class TessalyPlayRecord : PlayRecord<TessalyPlayRecordPerMode>, IStorable<TessalyPlayRecord, PlayRecordStorage>
{
    public static TessalyPlayRecord Default => new() { Mode = [] };
}

[MessagePackObject]
public sealed class TessalyPlayRecordPerMode
{
    public static TessalyPlayRecordPerMode Default => new();

    /// <summary>Games whose mission was completed.</summary>
    [Key(0)]
    [Count]
    public int Alive { get; set; }

    /// <summary>
    /// The key is the place in the saved array; swapping it with Alive would swap the counts of old
    /// saves.
    /// </summary>
    [Key(1)]
    [Count]
    public int Dead { get; set; }
}
