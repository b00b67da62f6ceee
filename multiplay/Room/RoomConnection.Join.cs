using Ludaro.Engine;
using VelkCore;
using VelkMultiplay.Implement;

namespace VelkMultiplay;

// How a member comes into a room. Whoever fails leaves it.
public sealed partial class RoomConnection
{
    /// <summary>Opens the room that this member has created, empty or as a dump has kept it.</summary>
    /// <param name="implement">The transport; the room owns it.</param>
    /// <param name="validator">Decides who may join.</param>
    /// <param name="userData">The member properties to join with.</param>
    /// <param name="roomProperties">The first properties of the room.</param>
    /// <param name="dumpRoomState">A room of one member, which this member becomes.</param>
    public static async Task<Result<IRoomConnection>> ConnectHost(
        IImplementRoomConnection implement, IValidator validator, IReadOnlyDictionary<int, byte[]> userData,
        IReadOnlyDictionary<int, byte[]> roomProperties, DumpRoomState? dumpRoomState = null)
    {
        if (dumpRoomState != null && dumpRoomState.MemberProperty?.Count != 1)
            throw new ArgumentException("dumpRoomState.MemberProperty.Count != 1");
        var room = new RoomConnection(implement, validator);
        await Frame.Until(() => room.isInitialized || room.isDisconnected);
        if (room.Id != room.host.Value)
            return room.GiveUp("roomConnection.Id != roomConnection.Host.Value");
        if (dumpRoomState != null)
            return room.Restore(dumpRoomState);
        room.Open(new SyncRoomStateMessage(roomProperties, null, null), []);
        return await room.Join(userData, isHost: true);
    }

    /// <summary>Joins a room that others have opened.</summary>
    public static async Task<Result<IRoomConnection>> ConnectGuest(
        IImplementRoomConnection implement, IValidator validator, IReadOnlyDictionary<int, byte[]> userData)
    {
        var room = new RoomConnection(implement, validator);
        await Frame.Until(() => room.isInitialized || room.isDisconnected);
        if (room.Id == room.host.Value)
            return room.GiveUp("roomConnection.Id == roomConnection.Host.Value");
        var synced = await room.Synchronise(userData);
        return synced.IsSuccess ? await room.Join(userData, isHost: false) : room.GiveUp(synced.Exception!);
    }

    private Result<IRoomConnection> Restore(DumpRoomState dump)
    {
        var own = new Dictionary<InRoomConnectionId, IReadOnlyDictionary<int, byte[]>> { [Id] = dump.MemberProperty!.Values.Single() };
        Open(new SyncRoomStateMessage(dump.RoomProperty, own, null), (dump.SyncMessages ?? []).SelectMany(part => part.Messages ?? []));
        Emit(new SyncedMessage());
        return Result.Success<IRoomConnection>(this);
    }

    /// <summary>Asks the host for the room, and each new host again.</summary>
    private async Task<Result> Synchronise(IReadOnlyDictionary<int, byte[]> userData)
    {
        while (incoming != null)
        {
            if (isDisconnected)
                return Result.Failure(WhyDisconnected());
            var asked = host.Value;
            if (Id == asked)
                return Failure("Host Disconnected Check1");
            var sent = SendTo(asked, new RequestSyncStateMessage(Id, userData));
            if (!sent.IsSuccess)
                return sent;
            await Frame.Until(() => incoming == null || isDisconnected || (host.Value != asked && !isLeaving));
        }
        return Id == host.Value ? Failure("Host Disconnected Check2") : Result.Success();
    }

    /// <summary>Tells everyone, and waits until it comes back.</summary>
    private async Task<Result<IRoomConnection>> Join(IReadOnlyDictionary<int, byte[]> userData, bool isHost)
    {
        var sent = SendToAll(new SyncJoinMemberMessage(userData));
        if (!sent.IsSuccess)
            return GiveUp(sent.Exception!);
        if (!isHost && Id == host.Value)
            return GiveUp("Host Disconnected Check3");
        await Frame.Until(() => isDisconnected || Members.CurrentValue.Contains(Id));
        if (isDisconnected)
            return GiveUp(WhyDisconnected());
        if (!isHost && Id == host.Value)
            return GiveUp("Host Disconnected Check4");
        return Result.Success<IRoomConnection>(this);
    }

    private Exception WhyDisconnected() =>
        refusal is { } reason ? new SyncCancelException(reason) : new InvalidOperationException("Disconnected");

    private static Result Failure(string message) => Result.Failure(new InvalidOperationException(message));

    private Result<IRoomConnection> GiveUp(string message) => GiveUp(new InvalidOperationException(message));

    private Result<IRoomConnection> GiveUp(Exception exception)
    {
        Dispose();
        return Result.Failure<IRoomConnection>(exception);
    }
}
