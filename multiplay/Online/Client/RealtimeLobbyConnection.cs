/*
 * Creates, lists and joins rooms over a connection that is already logged in. Each operation sends
 * one request through Ask and waits for the notice that decides it. Creating and joining share
 * Enter, which wraps the entered room in a RealtimeRoomConnection and hands that to RoomConnection
 * as host or guest. Refusals and a lost connection come back as failed results with an exception
 * inside, not as throws.
 */
using Ludaro.Online;
using VelkCore.Random;

namespace VelkMultiplay.Realtime;

/// <summary>The way to the rooms of the service. A room that was entered keeps the connection, and leaving it ends it.</summary>
public sealed class RealtimeLobbyConnection : DisposableDisposer
{
    private const int MostListed = 100;

    private readonly RealtimeNativeConnectionWrapper wrapper;

    public RealtimeLobbyConnection(RealtimeNativeConnectionWrapper wrapper)
    {
        this.wrapper = wrapper;
        // The wrapper counts its holders. This makes one and an entered room makes two, so
        // disposing the lobby afterwards leaves one and the room goes on. Without a room,
        // disposing the lobby ends the connection.
        wrapper.Hold().AddTo(this);
    }

    public bool Active => Client.IsConnected;

    public string Region => Client.Region;

    /// <summary>As the service last told.</summary>
    public int RoomsCount => Client.RoomsCount;

    private RealtimeClient Client => wrapper.Client;

    /// <summary>Ends the connection and whatever is under way through it.</summary>
    public void Disconnect() => Client.Disconnect(DisconnectCause.ClientLogic);

    public async Task<Result<IRoomConnection>> CreateRoom(
        RealtimeRoomOptions roomOptions, IValidator validator, IReadOnlyDictionary<int, byte[]> userData,
        IReadOnlyDictionary<int, byte[]> roomProperties, byte[] sessionProperty)
    {
        // This changes the caller's options, and replaces a session property that was already set
        // there.
        roomOptions.RoomProperty[RealtimeRoomPropertyKey.SessionProperty] = sessionProperty;
        // MaxPlayers must fit in a byte, since the cast keeps only the low eight bits. The session
        // property is listed beside the search keys, because SetRoomSearchPropertyKey refuses a
        // key that the room doesn't list.
        var wish = new CreateRoom(
            roomOptions.RoomId.Value, (byte)roomOptions.MaxPlayers, roomOptions.IsVisible, roomOptions.IsOpen,
            roomOptions.RoomProperty.ToRealtimeHashtable(),
            [.. roomOptions.SearchKey.Append(RealtimeRoomPropertyKey.SessionProperty).Select(key => key.ToKeyString())]);
        var entered = await Enter(wish, refusal =>
        {
            var message = $"OnCreateRoomFailed({(short)refusal.Error}, {refusal.Message})";
            return refusal.Error == EntryError.Exists ? new RoomExistsException(message) : new InvalidOperationException(message);
        });
        return entered.IsSuccess
            ? await RoomConnection.ConnectHost(entered.Value, validator, userData, roomProperties)
            : Result.Failure<IRoomConnection>(entered.Exception!);
    }

    /// <summary>At most a hundred of the rooms that fit the filter, in any order.</summary>
    public async Task<Result<RealtimeRoomInfo[]>> GetRoomList(string lobbyFilter)
    {
        var list = await Ask(new ListRooms(lobbyFilter), notice => notice is RoomList found ? Result.Success(found.Rooms) : null);
        if (!list.IsSuccess)
            return Result.Failure<RealtimeRoomInfo[]>(list.Exception!);
        // Of 250 rooms 100 are taken, of 30 all 30. Unreadable rooms drop out only after this
        // choice, so the result can be shorter.
        var chosen = list.Value.ShuffleTake(Math.Min(list.Value.Length, MostListed));
        return Result.Success<RealtimeRoomInfo[]>([.. chosen.Select(Read).OfType<RealtimeRoomInfo>()]);
    }

    public async Task<Result<IRoomConnection>> JoinRoom(
        RoomId roomId, IValidator validator, IReadOnlyDictionary<int, byte[]> userData)
    {
        // Closed, missing and not currently enterable rooms look the same to the caller:
        // NotExists.
        var entered = await Enter(new JoinRoom(roomId.Value), refusal => new JoinRoomException(
            refusal.Error switch
            {
                EntryError.Full => JoinRoomExceptionReason.Full,
                EntryError.OtherPlayer => JoinRoomExceptionReason.SameUser,
                EntryError.OtherVersion => JoinRoomExceptionReason.VersionMismatch,
                EntryError.Closed or EntryError.NotExists or EntryError.NotNow => JoinRoomExceptionReason.NotExists,
                _ => JoinRoomExceptionReason.Unknown,
            },
            $"OnJoinRoomFailed({(short)refusal.Error}, {refusal.Message})"));
        return entered.IsSuccess
            ? await RoomConnection.ConnectGuest(entered.Value, validator, userData)
            : Result.Failure<IRoomConnection>(entered.Exception!);
    }

    /// <summary>
    /// The room connection is built inside the decision, before any later notice is handled, so it
    /// listens in time for the first event of the room. Any Entered or NotEntered settles the wait,
    /// whichever request it answers.
    /// </summary>
    private Task<Result<RealtimeRoomConnection>> Enter(IRequest request, Func<NotEntered, Exception> explain) => Ask(
        request,
        notice => notice switch
        {
            Entered => Result.Success(new RealtimeRoomConnection(wrapper)),
            NotEntered refusal => Result.Failure<RealtimeRoomConnection>(explain(refusal)),
            _ => null,
        });

    /// <summary>
    /// A lost connection is checked before decide, so that no caller waits for an answer that can't
    /// come any more.
    /// </summary>
    private Task<Result<T>> Ask<T>(IRequest request, Func<INotice, Result<T>?> decide) => Client.Ask(
        () => Client.Send(request),
        notice => notice is ConnectionLost lost
            ? Result.Failure<T>(new InvalidOperationException($"Disconnect({lost.Cause})"))
            : decide(notice));

    /// <summary>None for a room that says something unknown of itself: the others can still be shown.</summary>
    private static RealtimeRoomInfo? Read(ListedRoom room)
    {
        try
        {
            // ToTyped throws for a property key that the program doesn't know.
            return new RealtimeRoomInfo(new RoomId(room.Name), room.Properties.ToTyped(), room.Members, room.MostMembers);
        }
        catch (ArgumentOutOfRangeException)
        {
            return null;
        }
    }
}
