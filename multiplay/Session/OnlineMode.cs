using System.Security.Cryptography;
using System.Text.Json;
using VelkCore.Repository;
using VelkMultiplay.Realtime;

namespace Multiplay;

/// <summary>Tables with people anywhere, through the online service.</summary>
public sealed class OnlineMode : DisposableDisposer, ILobby
{
    /// <summary>Members of a room on the service; how many may play is the room's own matter.</summary>
    private const int MaxMembers = 16;

    private const int MostListed = 100;
    private const int SecondsBetweenAttempts = 3;
    private const string ListFilter = "C0 = {0} AND C1 = {1}";

    private readonly RealtimeLobbyConnection lobby;

    private OnlineMode(RealtimeLobbyConnection lobby) => this.lobby = lobby.AddTo(this);

    public static string RealtimeAppId => OnlineSettings.Current.ApplicationId;

    public bool Active => lobby.Active;

    public string Region => lobby.Region;

    /// <summary>All rooms of the service, those that no list shows too.</summary>
    public int RoomsCount => lobby.RoomsCount;

    /// <summary>Tries one region after the other, the first of them twice.</summary>
    /// <param name="fixedServer">The only region to try; none: the one the player prefers, or all.</param>
    /// <param name="token">Gives up; that is a failure too.</param>
    public static async Task<Result<OnlineMode>> Connect(string? fixedServer, CancellationToken token = default)
    {
        try
        {
            return await TryRegions(fixedServer, token);
        }
        catch (Exception end) when (end is OperationCanceledException or FormatException or OverflowException)
        {
            // The player has given up, or the service requires a version that is none.
            return Result.Failure<OnlineMode>(end);
        }
    }

    /// <summary>
    /// Those with servers; regions with the same ones count as one. A preferred region that has none is no reason to stay out.
    /// </summary>
    /// <param name="fixedServer">The only region; none: the one the player prefers, or all.</param>
    public static string[] ChooseRegions(string? fixedServer)
    {
        var preferred = Static.Repository.LoadOrDefault(Tag<ZaboPreferences>.Type, () => ZaboPreferences.Default).ServerSelect;
        string?[] wanted = !string.IsNullOrWhiteSpace(fixedServer) ? [fixedServer]
            : HasServers(preferred) ? [preferred]
            : OnlineServerRegion.All();
        return [.. wanted.Where(HasServers).OfType<string>().DistinctBy(OnlineSettings.Current.ServersOf)];

        static bool HasServers(string? region) => !string.IsNullOrWhiteSpace(region) && OnlineSettings.Current.ServersOf(region).Length > 0;
    }

    /// <param name="gameTitle">The game on the table at first.</param>
    /// <param name="userProfile">Who opens the room.</param>
    /// <param name="sessionProperty">What room lists show of it.</param>
    /// <param name="roomType">Only rooms for anyone are ever listed.</param>
    /// <param name="enableTextChat">Whether people can write to each other.</param>
    /// <param name="maxPlayers">The seats.</param>
    /// <param name="connectTime">When the player asked for the room.</param>
    /// <param name="isFreeCommunicationAvailable">Whether the player may write freely.</param>
    /// <param name="fixedRoomId">The code; none: one that no other room has.</param>
    public async Task<Result<IRoomConnection>> CreateRoom(
        GameTitle gameTitle, UserProfile userProfile, SessionProperty sessionProperty, RoomType roomType, bool enableTextChat,
        int maxPlayers, ulong connectTime, bool isFreeCommunicationAvailable, RoomId? fixedRoomId = null)
    {
        var userData = UserData(userProfile, connectTime, isFreeCommunicationAvailable);
        var roomProperties = MultiplayExtensions.SerializeRoomProperty(
            PlayMode.Online, roomType, GameRule.DefaultOnline(gameTitle), MultiplayExtensions.ToLobbyPlayerNoGuest(userProfile), maxPlayers,
            enableTextChat);
        while (true)
        {
            var options = new RealtimeRoomOptions
            {
                RoomId = fixedRoomId ?? LobbyShared.CreateRandomRoomId(),
                IsOpen = true,
                IsVisible = roomType == RoomType.WithAnyone,
                MaxPlayers = MaxMembers,
                RoomProperty = { [RealtimeRoomPropertyKey.C0] = 0, [RealtimeRoomPropertyKey.C1] = -1 },
                SearchKey = { RealtimeRoomPropertyKey.C0, RealtimeRoomPropertyKey.C1 },
            };
            var room = await lobby.CreateRoom(options, new Validator(), userData, roomProperties, Records.Write(sessionProperty));
            if (room.Exception is not RoomExistsException || fixedRoomId != null)
                return room;
        }
    }

    /// <summary>The public rooms: those that look for players come first. One whose summary can't be read is left out.</summary>
    public async Task<Result<RoomInfo[]>> GetRoomList()
    {
        var offered = await lobby.GetRoomList(string.Format(ListFilter, 0, 0));
        if (!offered.IsSuccess)
            return Result.Failure<RoomInfo[]>(offered.Exception!);
        var others = await lobby.GetRoomList(string.Format(ListFilter, 0, 1));
        if (!others.IsSuccess)
            return Result.Failure<RoomInfo[]>(others.Exception!);
        return Result.Success<RoomInfo[]>(
        [
            .. offered.Value.Concat(others.Value).DistinctBy(room => room.RoomId).Select(Read).OfType<RoomInfo>().Take(MostListed),
        ]);
    }

    public async Task<Result<IRoomConnection>> JoinRoom(
        RoomId roomId, UserProfile userProfile, ulong connectTime, bool isFreeCommunicationAvailable)
    {
        var room = await lobby.JoinRoom(roomId, new Validator(), UserData(userProfile, connectTime, isFreeCommunicationAvailable));
        if (room.Exception is JoinRoomException { Reason: JoinRoomExceptionReason.NotExists })
            OnlineTrouble.NoteNoRoom(Region, roomId);
        return room;
    }

    /// <summary>Ends the connection and whatever is under way through it.</summary>
    public void Disconnect() => lobby.Disconnect();

    public ValueTask DisposeAsync()
    {
        Dispose();
        return ValueTask.CompletedTask;
    }

    private static async Task<Result<OnlineMode>> TryRegions(string? fixedServer, CancellationToken token)
    {
        if (await FindObstacle(token) is { } obstacle)
            return Result.Failure<OnlineMode>(obstacle);
        var authentication = new CustomRealtimeAuthentication();
        var uniqueId = (uint)RandomNumberGenerator.GetInt32(int.MaxValue);
        var regions = ChooseRegions(fixedServer);
        if (regions.Length == 0)
            OnlineTrouble.NoteRegions(fixedServer);
        Exception failure = new InvalidOperationException("connectResult == null");
        foreach (var (attempt, region) in regions.Take(1).Concat(regions).Index())
        {
            if (attempt > 0)
                await Frame.Delay(SecondsBetweenAttempts, token);
            var connected = await RealtimeConnection.Connect(
                uniqueId,
                new RealtimeConnectionSettings(
                    RealtimeAppId, ZaboCore.Version.MatchingVersion(), region, OnlineSettings.Current.ServersOf(region)),
                new RealtimeConnectionOptions { DisconnectTimeout = 15000 },
                authentication,
                token);
            if (connected.IsSuccess)
                return Result.Success(new OnlineMode(connected.Value));
            failure = connected.Exception!;
            OnlineTrouble.Note(region, failure);
        }
        return Result.Failure<OnlineMode>(OnlineTrouble.Explain(failure));
    }

    /// <summary>A service that doesn't tell which version it requires is tried all the same.</summary>
    private static async Task<Exception?> FindObstacle(CancellationToken token)
    {
        try
        {
            _ = OnlineSettings.Current;
        }
        catch (Exception unreadable) when (unreadable is JsonException or IOException or UnauthorizedAccessException)
        {
            OnlineTrouble.Note("online.json", unreadable);
            return unreadable;
        }
        using var log = Core.LogWithStopwatch("OnlineMode", "VersionCheck");
        var required = await VersionCheck.GetRequireVersion(token);
        if (!required.IsSuccess)
            OnlineTrouble.Note(OnlineSettings.Current.Configuration.OriginalString, required.Exception!);
        token.ThrowIfCancellationRequested();
        var own = ZaboCore.Version.ApplicationVersion();
        return required.IsSuccess && required.Value != "" && ZaboCore.Version.ToInt(required.Value) > ZaboCore.Version.ToInt(own)
            ? new ZaboRequireUpdateException(required.Value, own)
            : null;
    }

    private static Dictionary<int, byte[]> UserData(UserProfile userProfile, ulong connectTime, bool isFreeCommunicationAvailable) =>
        MultiplayExtensions.SerializeUserProfile(userProfile, PlayMode.Online, partyNum: 1, connectTime, isFreeCommunicationAvailable);

    private static RoomInfo? Read(RealtimeRoomInfo room)
    {
        try
        {
            return Records.Read<SessionProperty?>(room.SessionProperty) is { } summary
                && summary.V1Compatible?.Contains(null) != true && summary.Members?.Contains(null) != true
                ? new RoomInfo(room.RoomId, room.CurrentPlayer, room.MaxPlayer, summary)
                : null;
        }
        catch (Exception failure) when (failure is MessagePack.MessagePackSerializationException or InvalidCastException)
        {
            return null;
        }
    }
}
