/*
 * Opens and joins rooms over one BLE lobby connection, which Connect obtains before an instance
 * exists and which is disposed with it. Both ways into a room hand over a new Validator and the
 * member's serialized properties; only the creator adds those of the room.
 */
using VelkMultiplay.Ble;

namespace Multiplay;

/// <summary>Tables between devices nearby.</summary>
public sealed class BleMode : DisposableDisposer, ILobby
{
    private const int MaxPlayer = 8;

    private readonly BleLobbyConnection2 lobbyConnection;

    private BleMode(BleLobbyConnection2 lobbyConnection) => this.lobbyConnection = lobbyConnection.AddTo(this);

    public bool Active => true;

    public static async Task<Result<BleMode>> Connect()
    {
        var lobby = await BleLobbyConnection2.Connect();
        // The constructor is private, so an instance exists only with a connected lobby; a failure
        // passes its exception on.
        return lobby.IsSuccess ? Result.Success(new BleMode(lobby.Value)) : Result.Failure<BleMode>(lobby.Exception!);
    }

    public Task<Result<IRoomConnection>> CreateRoom(
        GameTitle gameTitle, UserProfile userProfile, ulong connectTime, bool isFreeCommunicationAvailable) =>
        lobbyConnection.CreateRoom(
            LobbyShared.CreateRandomRoomId(), new Validator(), Describe(userProfile, connectTime, isFreeCommunicationAvailable),
            MultiplayExtensions.SerializeRoomProperty(
                PlayMode.BleMode, RoomType.WithFriendsAllGames, GameRule.DefaultLocal(gameTitle),
                MultiplayExtensions.ToLobbyPlayerNoGuest(userProfile), MaxPlayer, enableTextChat: true));

    public Task<Result<IRoomConnection>> JoinRoom(
        RoomId roomId, UserProfile userProfile, ulong connectTime, bool isFreeCommunicationAvailable,
        CancellationToken givenUp = default) =>
        lobbyConnection.JoinRoom(roomId, new Validator(), Describe(userProfile, connectTime, isFreeCommunicationAvailable), givenUp);

    public async ValueTask DisposeAsync()
    {
        // Whatever thread the caller is on, the lobby connection has to be disposed on the main
        // loop.
        await Core.Host.Loop.ToMain();
        Dispose();
    }

    /// <summary>
    /// One player per device, hence a party of 1. As the mode isn't Online, the block list is
    /// written empty.
    /// </summary>
    private static Dictionary<int, byte[]> Describe(UserProfile user, ulong connectTime, bool isFreeCommunicationAvailable) =>
        MultiplayExtensions.SerializeUserProfile(user, PlayMode.BleMode, partyNum: 1, connectTime, isFreeCommunicationAvailable);
}
