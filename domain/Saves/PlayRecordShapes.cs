using MessagePack;

namespace ZaboCore;

/// <summary>The statistics of one game, by the way in which its players were connected.</summary>
public abstract class PlayRecord<TPerMode>
{
    [Key(0)]
    public Dictionary<PlayMode, TPerMode>? Mode { get; set; }
}

/// <summary>How often each place was reached, by the number of players.</summary>
public abstract class RankedPerMode<TPerPlayerNum>
{
    [Key(0)]
    public Dictionary<int, TPerPlayerNum>? Players { get; set; }
}

public abstract class RankedPerPlayerNum
{
    /// <summary>From the final place (1 is the first) to the number of games.</summary>
    [Key(0)]
    public Dictionary<int, int>? RankCount { get; set; }
}

/// <summary>How many games were played, by the number of players.</summary>
public abstract class CountedPerMode
{
    [Key(0)]
    public Dictionary<int, int>? Players { get; set; }
}
