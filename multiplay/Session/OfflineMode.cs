/*
 * Opens rooms on this device, with the user and the guests seated from the start. CreateRoom
 * serializes both sets of properties and hosts the room on a new OfflineRoomConnection, if wanted
 * with a dumped state that WithTextChat completes first. No lobby connection is held, so Connect
 * returns at once.
 */
using VelkMultiplay.Implement;

namespace Multiplay;

/// <summary>Tables on this device, for one player or several.</summary>
public sealed class OfflineMode : DisposableDisposer, ILobby
{
    private const int MaxPlayers = 8;

    private OfflineMode()
    {
    }

    public bool Active => true;

    public static OfflineMode Connect() => new();

    public Task<Result<IRoomConnection>> CreateRoom(
        GameTitle gameTitle, UserProfile userProfile, GuestPlayer[] guests, ulong connectTime, bool isFreeCommunicationAvailable,
        DumpRoomState? dumpRoomState = null)
    {
        // The user counts as well: three guests make a party of 4.
        var userData = MultiplayExtensions.SerializeUserProfile(
            userProfile, PlayMode.Offline, guests.Length + 1, connectTime, isFreeCommunicationAvailable);
        var roomProperties = MultiplayExtensions.SerializeRoomProperty(
            PlayMode.Offline, RoomType.WithFriendsAllGames, GameRule.DefaultOffline(gameTitle),
            MultiplayExtensions.ToLobbyPlayer(userProfile, guests), MaxPlayers, enableTextChat: true);
        return RoomConnection.ConnectHost(
            new OfflineRoomConnection(), new Validator(), userData, roomProperties, WithTextChat(dumpRoomState));
    }

    public ValueTask DisposeAsync()
    {
        Dispose();
        return ValueTask.CompletedTask;
    }

    /// <summary>Old records don't say whether the table allows texts.</summary>
    private static DumpRoomState? WithTextChat(DumpRoomState? dump)
    {
        // Without a dump or its properties there is nothing to complete, and a recorded choice is
        // kept.
        if (dump?.RoomProperty == null || dump.RoomProperty.ContainsKey(RoomKey.EnableTextChat))
            return dump;
        // Works on a copy, so the caller's dump stays as it was. The 1 allows texts; Connection
        // takes a missing value for no.
        return dump with { RoomProperty = new Dictionary<int, byte[]>(dump.RoomProperty) { [RoomKey.EnableTextChat] = [1] } };
    }
}
