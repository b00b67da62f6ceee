/*
 * Holds the saved results of four games, each in three nested levels: a record with its modes, a
 * mode with its player numbers, and a player number with its rank counts. The shared base classes
 * carry the members; the classes here bind them to one game and add an empty starting value. The
 * outer record names PlayRecordStorage as its storage, while the inner levels declare none and are
 * saved as part of it.
 */
using MessagePack;

namespace ZaboCore;

[MessagePackObject]
public sealed class ZentroPlayRecord : PlayRecord<ZentroPlayRecordPerMode>, IStorable<ZentroPlayRecord, PlayRecordStorage>
{
    /// <summary>
    /// Built anew at each read, so a caller that fills one changes no other.
    /// </summary>
    public static ZentroPlayRecord Default => new() { Mode = [] };
}

[MessagePackObject]
public sealed class ZentroPlayRecordPerMode : RankedPerMode<ZentroPlayRecordPerPlayerNum>
{
    /// <summary>
    /// Players starts empty, not null, so a mode never played can be looped over.
    /// </summary>
    public static ZentroPlayRecordPerMode Default => new() { Players = [] };
}

[MessagePackObject]
public sealed class ZentroPlayRecordPerPlayerNum : RankedPerPlayerNum
{
    public static ZentroPlayRecordPerPlayerNum Default => new() { RankCount = [] };
}

[MessagePackObject]
public sealed class OskaryPlayRecord : PlayRecord<OskaryPlayRecordPerMode>, IStorable<OskaryPlayRecord, PlayRecordStorage>
{
    public static OskaryPlayRecord Default => new() { Mode = [] };
}

[MessagePackObject]
public sealed class OskaryPlayRecordPerMode : RankedPerMode<OskaryPlayRecordPerPlayerNum>
{
    public static OskaryPlayRecordPerMode Default => new() { Players = [] };
}

[MessagePackObject]
public sealed class OskaryPlayRecordPerPlayerNum : RankedPerPlayerNum
{
    /// <summary>
    /// Whoever adds a result must allow for a rank that has no count yet.
    /// </summary>
    public static OskaryPlayRecordPerPlayerNum Default => new() { RankCount = [] };
}

[MessagePackObject]
public sealed class OmbrelPlayRecord : PlayRecord<OmbrelPlayRecordPerMode>, IStorable<OmbrelPlayRecord, PlayRecordStorage>
{
    public static OmbrelPlayRecord Default => new() { Mode = [] };
}

[MessagePackObject]
public sealed class OmbrelPlayRecordPerMode : RankedPerMode<OmbrelPlayRecordPerPlayerNum>
{
    public static OmbrelPlayRecordPerMode Default => new() { Players = [] };
}

[MessagePackObject]
public sealed class OmbrelPlayRecordPerPlayerNum : RankedPerPlayerNum
{
    public static OmbrelPlayRecordPerPlayerNum Default => new() { RankCount = [] };
}

[MessagePackObject]
public sealed class HalvexPlayRecord : PlayRecord<HalvexPlayRecordPerMode>, IStorable<HalvexPlayRecord, PlayRecordStorage>
{
    public static HalvexPlayRecord Default => new() { Mode = [] };
}

[MessagePackObject]
public sealed class HalvexPlayRecordPerMode : RankedPerMode<HalvexPlayRecordPerPlayerNum>
{
    public static HalvexPlayRecordPerMode Default => new() { Players = [] };
}

[MessagePackObject]
public sealed class HalvexPlayRecordPerPlayerNum : RankedPerPlayerNum
{
    public static HalvexPlayRecordPerPlayerNum Default => new() { RankCount = [] };
}
