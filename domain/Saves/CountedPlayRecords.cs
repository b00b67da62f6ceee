/*
 * Keeps, for Ruskle, Pindle, Glimmet and Krandel, how many games were played by play mode and
 * number of players. Each game has a storable record and an entry type for one mode, both with
 * their logic in the base classes. To count a game, call In with the mode, which finds or adds the
 * entry, and then Count on that entry.
 */
using MessagePack;

namespace ZaboCore;

[MessagePackObject]
public sealed class RusklePlayRecord : PlayRecord<RusklePlayRecordPerMode>, IStorable<RusklePlayRecord, PlayRecordStorage>
{
    public static RusklePlayRecord Default => new() { Mode = [] };
}

[MessagePackObject]
public sealed class RusklePlayRecordPerMode : CountedPerMode
{
    /// <summary>
    /// In doesn't use this but a plain new entry, whose Players is null until Count creates it. The
    /// first Count(4) then leaves 4 mapped to 1.
    /// </summary>
    public static RusklePlayRecordPerMode Default => new() { Players = [] };
}

[MessagePackObject]
public sealed class PindlePlayRecord : PlayRecord<PindlePlayRecordPerMode>, IStorable<PindlePlayRecord, PlayRecordStorage>
{
    public static PindlePlayRecord Default => new() { Mode = [] };
}

[MessagePackObject]
public sealed class PindlePlayRecordPerMode : CountedPerMode
{
    public static PindlePlayRecordPerMode Default => new() { Players = [] };
}

[MessagePackObject]
public sealed class GlimmetPlayRecord : PlayRecord<GlimmetPlayRecordPerMode>, IStorable<GlimmetPlayRecord, PlayRecordStorage>
{
    public static GlimmetPlayRecord Default => new() { Mode = [] };
}

[MessagePackObject]
public sealed class GlimmetPlayRecordPerMode : CountedPerMode
{
    public static GlimmetPlayRecordPerMode Default => new() { Players = [] };
}

[MessagePackObject]
public sealed class KrandelPlayRecord : PlayRecord<KrandelPlayRecordPerMode>, IStorable<KrandelPlayRecord, PlayRecordStorage>
{
    public static KrandelPlayRecord Default => new() { Mode = [] };
}

[MessagePackObject]
public sealed class KrandelPlayRecordPerMode : CountedPerMode
{
    public static KrandelPlayRecordPerMode Default => new() { Players = [] };
}
