/*
 * Builds and holds the summary by which a room appears in a list. Callers use one of the two
 * Create methods; the one that takes lobby players counts them and passes the numbers to the
 * other. RoomInfo then joins a fetched summary with the room's id and its player counts.
 */
using MessagePack;
using VelkMultiplay;

namespace ZaboCore;

/// <summary>What a room tells of itself in the list of rooms.</summary>
[MessagePackObject]
public sealed record SessionProperty(
    [property: Key(0)] GameTitle GameTitle,
    [property: Key(1)] UserProfile[]? V1Compatible,
    [property: Key(2)] int LobbyPlayerNum,
    [property: Key(3)] int LobbyPlayerMaxNum,
    [property: Key(4)] bool EnableTextChat,
    [property: Key(5)] bool IsInGame,
    [property: Key(6)] UserIconAndColor[]? Members,
    [property: Key(7)] string? MatchingVersion,
    [property: Key(8)] int LobbyPlayerNumWithoutNpc)
{
    /// <summary>
    /// Throws when V1Compatible is null or empty, so ask HasHost first for a fetched room.
    /// </summary>
    [IgnoreMember]
    public UserProfile Host => V1Compatible![0];

    /// <summary>
    /// The users must not be empty and the host must come first, since users[0] alone fills
    /// V1Compatible. The three neighbouring counts are all int, so a swapped order would still
    /// compile.
    /// </summary>
    public static SessionProperty Create(
        GameTitle title, UserProfile[] users, int playerNum, int playerNumWithoutNpc, int maxPlayer, bool enableTextChat, bool isInGame) =>
        new(
            title, [users[0]], playerNum, maxPlayer, enableTextChat, isInGame,
            [.. users.Select(user => new UserIconAndColor(user.Icon, user.Color, user.UserId.CalcShortUserId()))],
            Version.MatchingVersion(), playerNumWithoutNpc);

    /// <summary>
    /// Counts seats twice: three people and one computer player give 4 and 3.
    /// </summary>
    public static SessionProperty Create(
        GameTitle title, UserProfile[] users, IReadOnlyList<LobbyPlayer> players, int maxPlayer, bool enableTextChat, bool isInGame) =>
        Create(
            title, users, players.Count, players.Count(player => player.Player is IUserOrGuestPlayer), maxPlayer, enableTextChat, isInGame);
}

/// <summary>A room in a fetched list. A foreign one without a host is none to show: see <see cref="HasHost"/>.</summary>
public sealed record RoomInfo(RoomId RoomId, int CurrentPlayer, int MaxPlayer, SessionProperty SessionProperty)
{
    public bool HasHost => SessionProperty.V1Compatible is { Length: > 0 };
}
