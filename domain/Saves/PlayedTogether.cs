/*
 * Keeps two lists of profiles, each matched by UserId. Every change builds a new array and assigns
 * it, so an array read earlier keeps its content. The results tell the caller whether anything was
 * replaced.
 */
using MessagePack;

namespace ZaboCore;

/// <summary>The people met lately, oldest first, and those whom the player doesn't want to meet.</summary>
[MessagePackObject]
public sealed class PlayedTogether : IStorable<PlayedTogether, PlayRecordStorage>
{
    /// <summary>
    /// Holds for both lists in different ways: a full Recently drops its oldest entries, a full
    /// Blocked refuses new ones.
    /// </summary>
    public const int Limit = 50;

    public enum AddRecentlyResult
    {
        Success,
        NotChanged,
    }

    public enum AddBlockedResult
    {
        Success,
        AlreadyIncluded,
        Max,
    }

    public enum RemoveBlockedResult
    {
        Success,
        NotFound,
    }

    public static PlayedTogether Default => new();

    [Key(0)]
    public UserProfile[] Recently { get; set; } = [];

    [Key(1)]
    public UserProfile[] Blocked { get; set; } = [];

    /// <summary>Somebody met again moves to the end, as they are now.</summary>
    public AddRecentlyResult AddRecently(IEnumerable<UserProfile> profiles)
    {
        var list = Recently.ToList();
        foreach (var profile in profiles)
        {
            // Removing before adding keeps one entry for a person and puts it last: A, B, C with A
            // met again becomes B, C, A. If a person occurs twice in the input, the later profile
            // stays.
            list.RemoveAll(known => known.UserId == profile.UserId);
            list.Add(profile);
        }
        // With 50 known and two new people, the two oldest drop out.
        var latest = list.TakeLast(Limit).ToArray();
        if (latest.Select(profile => profile.UserId).SequenceEqual(Recently.Select(profile => profile.UserId)))
            return AddRecentlyResult.NotChanged;
        Recently = latest;
        return AddRecentlyResult.Success;
    }

    public AddBlockedResult AddBlocked(UserProfile profile)
    {
        // Comes before the test for room, so a person already in a full list gives AlreadyIncluded
        // and not Max.
        if (Blocked.Any(blocked => blocked.UserId == profile.UserId))
            return AddBlockedResult.AlreadyIncluded;
        if (Blocked.Length >= Limit)
            return AddBlockedResult.Max;
        Blocked = [.. Blocked, profile];
        return AddBlockedResult.Success;
    }

    public RemoveBlockedResult RemoveBlocked(UserId userId)
    {
        var rest = Blocked.Where(blocked => blocked.UserId != userId).ToArray();
        // An equal length means that the filter removed nobody.
        if (rest.Length == Blocked.Length)
            return RemoveBlockedResult.NotFound;
        Blocked = rest;
        return RemoveBlockedResult.Success;
    }
}
