/*
 * Maps the type of a room to the fixed set of rights that holds in it. The three sets are shared
 * instances and can't be changed after creation.
 */
namespace ZaboCore;

/// <summary>What a host may change, and whether members may bring guests.</summary>
public sealed record RoomRule(bool HostGameChangeable, bool HostPlayerStateChangeable, bool HostGameRuleChangeable, bool AllowGuest)
{
    public static RoomRule WithFriendsAllGames { get; } = new(true, true, true, true);

    /// <summary>
    /// Only the choice of game is closed here; the rest is as in WithFriendsAllGames.
    /// </summary>
    public static RoomRule WithFriendsSingleGame { get; } = new(false, true, true, true);

    public static RoomRule WithAnyone { get; } = new(false, false, false, false);

    /// <summary>
    /// A new RoomType needs a case here, or this throws.
    /// </summary>
    public static RoomRule Get(RoomType roomType) => roomType switch
    {
        RoomType.WithFriendsAllGames => WithFriendsAllGames,
        RoomType.WithAnyone => WithAnyone,
        RoomType.WithFriendsSingleGame => WithFriendsSingleGame,
        _ => throw new ArgumentOutOfRangeException(nameof(roomType), roomType, null),
    };
}
