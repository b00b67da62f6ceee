/*
 * Stores facts that span the games: the last one played, counts of games started and finished, and
 * flags for single events.
 */
using MessagePack;

namespace ZaboCore;

/// <summary>What was played last, and how often each game.</summary>
[MessagePackObject]
public sealed class PlayRecordCommon : IStorable<PlayRecordCommon, PlayRecordStorage>
{
    public static PlayRecordCommon Default => new() { LastPlay = GameTitle.Morvane };

    [Key(0)]
    public GameTitle LastPlay { get; set; }

    /// <summary>
    /// Null in a default record, as is PlayCountFinished, so create it before counting.
    /// </summary>
    [Key(1)]
    public Dictionary<GameTitle, int>? PlayCountStarted { get; set; }

    [Key(2)]
    public Dictionary<GameTitle, int>? PlayCountFinished { get; set; }
}

[Flags]
public enum PlayRecordFlags1
{
    None = 0,
    MorvaneExpansionDieSelected = 1,
}

/// <summary>Things that have happened once.</summary>
[MessagePackObject]
public sealed class PlayRecordFlags : IStorable<PlayRecordFlags, PlayRecordStorage>
{
    public static PlayRecordFlags Default => new();

    [Key(0)]
    public PlayRecordFlags1 Flags1 { get; set; }

    /// <summary>
    /// True only if all the given bits are set; None therefore gives true.
    /// </summary>
    public bool HasFlag(PlayRecordFlags1 flags1) => (Flags1 & flags1) == flags1;

    public void AddFlag(PlayRecordFlags1 flags1) => Flags1 |= flags1;

    /// <summary>
    /// Flags added to the copy leave this object as it is.
    /// </summary>
    public PlayRecordFlags DeepCopy() => new() { Flags1 = Flags1 };
}
