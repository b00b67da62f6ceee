using Multiplay;
using VelkMultiplay;
using Zabo.Scene;

namespace UiModel;

// Tables at the online service.
public sealed partial class TitleModel
{
    /// <summary>Milliseconds. A host lets people in at once, if it does at all.</summary>
    private const long LongestWait = 4000;

    /// <summary>Of this program while it waits: it may have stood still itself.</summary>
    private const int FewestFrames = 100;

    private readonly ReactiveProperty<bool> isConnecting = new();
    private CancellationTokenSource givingUp = new();

    /// <summary>Whether something is under way with the online service, which may take long.</summary>
    public ReadOnlyReactiveProperty<bool> IsConnecting => isConnecting;

    /// <param name="gameTitle">The game on the table at first.</param>
    /// <param name="config">What the table is like.</param>
    /// <param name="fixedRegion">The only region to look in.</param>
    /// <param name="fixedRoomId">The table's code; none: a new one.</param>
    public Task<Result<Connection>> CreateOnlineRoom(GameTitle gameTitle, TableConfig config, string? fixedRegion, RoomId? fixedRoomId) =>
        TryOnline(() => Enter(() => ConnectOnline(fixedRegion), (mode, user, time) =>
        {
            var summary = SessionProperty.Create(gameTitle, [user], 1, 1, config.MaxPlayers, config.EnableTextChat, isInGame: false);
            return mode.CreateRoom(
                gameTitle, user, summary, config.RoomType, config.EnableTextChat, config.MaxPlayers, time, IsFreeCommunicationAvailable,
                fixedRoomId);
        }));

    /// <summary>Nobody is asked for a table without a code.</summary>
    public Task<Result<Connection>> JoinOnlineRoom(RoomId roomId, string? fixedServer) =>
        roomId.Value == "" ? NotExists() : TryOnline(() => FindOnlineRoom(roomId, fixedServer));

    /// <summary>Tries one table after the other until one lets the player in. Whoever doesn't answer keeps nobody waiting.</summary>
    /// <param name="rooms">Tables at which no game runs, so that there is little to be told.</param>
    /// <param name="region">Where all of them are.</param>
    /// <returns>The answer of the last one that was tried.</returns>
    public Task<Result<Connection>> JoinAnyOnlineRoom(IEnumerable<RoomId> rooms, string? region) => TryOnline(async () =>
    {
        var answer = await NotExists();
        foreach (var room in rooms)
        {
            answer = await Enter(() => ConnectOnline(region), (mode, user, time) => JoinSoon(mode, room, user, time));
            if (answer.IsSuccess || givingUp.IsCancellationRequested || MainFlowTitle.IsNetworkError(answer))
                break;
        }
        return answer;
    });

    /// <summary>The tables, and how many more there are. It takes at least a moment, so that the player sees that something happens.</summary>
    public Task<Result<(RoomInfo[] Rooms, int Count)>> FetchOnlineRooms() => TryOnline(async () =>
    {
        using var processing = this.Processing();
        var moment = Frame.Delay(1);
        var mode = await ConnectOnline(null);
        if (!mode.IsSuccess)
            return VelkCore.Result.Failure<(RoomInfo[], int)>(mode.Exception!);
        var rooms = await mode.Value.GetRoomList();
        if (!rooms.IsSuccess)
            return VelkCore.Result.Failure<(RoomInfo[], int)>(rooms.Exception!);
        await moment;
        return VelkCore.Result.Success((rooms.Value, Math.Max(mode.Value.RoomsCount - rooms.Value.Length, 0)));
    });

    /// <summary>Ends what is under way with the online service; it fails with an <see cref="OperationCanceledException"/>.</summary>
    public void GiveUp()
    {
        if (isConnecting.Value)
            givingUp.Cancel();
    }

    private async Task<Result<OnlineMode>> ConnectOnline(string? fixedServer)
    {
        var mode = await Connect(() => OnlineMode.Connect(fixedServer, givingUp.Token), mode => mode.Region);
        if (mode.IsSuccess)
            givingUp.Token.Register(mode.Value.Disconnect);
        return mode;
    }

    /// <summary>A player who leaves the region open may have a code from any of them.</summary>
    private async Task<Result<Connection>> FindOnlineRoom(RoomId roomId, string? fixedServer)
    {
        var answer = await Join(fixedServer);
        if (answer.Exception is not JoinRoomException { Reason: JoinRoomExceptionReason.NotExists })
            return answer;
        foreach (var region in OnlineMode.ChooseRegions(fixedServer).Except([onlineRegion.Value]))
        {
            await DisconnectAll();
            var other = await Join(region);
            if (other.Exception is null or SyncCancelException or JoinRoomException { Reason: not JoinRoomExceptionReason.NotExists })
                return other;
            await DisconnectAll();
        }
        return answer;

        Task<Result<Connection>> Join(string? region) => Enter(
            () => ConnectOnline(region), (mode, user, time) => mode.JoinRoom(roomId, user, time, IsFreeCommunicationAvailable));
    }

    private async Task<Result<IRoomConnection>> JoinSoon(OnlineMode mode, RoomId roomId, UserProfile user, ulong connectTime)
    {
        var joining = mode.JoinRoom(roomId, user, connectTime, IsFreeCommunicationAvailable);
        var (latest, frames) = (Environment.TickCount64 + LongestWait, 0);
        await Frame.Until(() => joining.IsCompleted || (++frames > FewestFrames && Environment.TickCount64 > latest));
        if (joining.IsCompleted)
            return await joining;

        // Only the end of the whole connection ends that.
        mode.Disconnect();
        var late = await joining;
        return late.IsSuccess ? late : VelkCore.Result.Failure<IRoomConnection>(
            new JoinRoomException(JoinRoomExceptionReason.NotExists, $"The host of table {roomId.Value} doesn't answer."));
    }

    private async Task<Result<T>> TryOnline<T>(Func<Task<Result<T>>> attempt)
    {
        using var own = givingUp = new CancellationTokenSource();
        isConnecting.Value = true;
        try
        {
            var result = await attempt();
            return own.IsCancellationRequested ? VelkCore.Result.Failure<T>(new OperationCanceledException()) : result;
        }
        finally
        {
            isConnecting.Value = false;
        }
    }
}
