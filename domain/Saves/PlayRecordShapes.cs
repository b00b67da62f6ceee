using MessagePack;

namespace ZaboCore;

/// <summary>The statistics of one game, by the way in which its players were connected.</summary>
public abstract class PlayRecord<TPerMode>
    where TPerMode : class, new()
{
    [Key(0)]
    public Dictionary<PlayMode, TPerMode>? Mode { get; set; }

    /// <summary>What was kept of that way to play, or a new beginning.</summary>
    public TPerMode In(PlayMode playMode)
    {
        Mode ??= [];
        return Mode[playMode] = Mode.GetValueOrDefault(playMode) ?? new TPerMode();
    }
}

/// <summary>How often each place was reached, by the number of players.</summary>
public abstract class RankedPerMode<TPerPlayerNum>
    where TPerPlayerNum : RankedPerPlayerNum, new()
{
    [Key(0)]
    public Dictionary<int, TPerPlayerNum>? Players { get; set; }

    /// <summary>One more game of that many players, and the place that was reached.</summary>
    public void CountRank(int players, int rank)
    {
        Players ??= [];
        var games = Players[players] = Players.GetValueOrDefault(players) ?? new TPerPlayerNum();
        games.RankCount ??= [];
        games.RankCount[rank] = games.RankCount.GetValueOrDefault(rank) + 1;
    }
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

    /// <summary>One more game of that many players.</summary>
    public void Count(int players)
    {
        Players ??= [];
        Players[players] = Players.GetValueOrDefault(players) + 1;
    }
}
