namespace VelkMultiplay.Ble;

/// <summary>The way to tables nearby. There is no list of them: the code is all that leads to one.</summary>
public sealed class BleLobbyConnection2 : DisposableDisposer
{
    private readonly INativeController nativeController;

    private BleLobbyConnection2(INativeController nativeController) => this.nativeController = nativeController.AddTo(this);

    public static async Task<Result<BleLobbyConnection2>> Connect()
    {
        var controller = await NativeController.Connect();
        return controller.IsSuccess
            ? Result.Success(new BleLobbyConnection2(controller.Value))
            : Result.Failure<BleLobbyConnection2>(controller.Exception!);
    }

    public async Task<Result<IRoomConnection>> CreateRoom(
        RoomId roomId, IValidator validator, IReadOnlyDictionary<int, byte[]> userData, IReadOnlyDictionary<int, byte[]> roomProperties)
    {
        var host = await BleRoomHostConnection2.Connect(roomId, nativeController);
        return host.IsSuccess
            ? await RoomConnection.ConnectHost(host.Value, validator, userData, roomProperties)
            : Result.Failure<IRoomConnection>(host.Exception!);
    }

    /// <param name="roomId">The code of the table.</param>
    /// <param name="validator">Decides who may join, should this member become the host.</param>
    /// <param name="userData">The member properties to join with.</param>
    /// <param name="givenUp">Ends the search, and the wait for a host that doesn't answer.</param>
    public async Task<Result<IRoomConnection>> JoinRoom(
        RoomId roomId, IValidator validator, IReadOnlyDictionary<int, byte[]> userData, CancellationToken givenUp = default)
    {
        if (!roomId.ValidateBasedOnRandomCreatedRoomIdFormat())
            return Result.Failure<IRoomConnection>(new JoinRoomException(JoinRoomExceptionReason.NotExists, "Room code format error."));
        var guest = await BleRoomGuestConnection2.Connect(roomId, nativeController, givenUp);
        if (!guest.IsSuccess)
            return Result.Failure<IRoomConnection>(guest.Exception!);
        using var leaving = givenUp.Register(() => guest.Value.Disconnect().Detach());
        return await RoomConnection.ConnectGuest(guest.Value, validator, userData);
    }
}
