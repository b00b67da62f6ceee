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

    public async Task<Result<IRoomConnection>> JoinRoom(RoomId roomId, IValidator validator, IReadOnlyDictionary<int, byte[]> userData)
    {
        if (!roomId.ValidateBasedOnRandomCreatedRoomIdFormat())
            return Result.Failure<IRoomConnection>(new JoinRoomException(JoinRoomExceptionReason.NotExists, "Room code format error."));
        var guest = await BleRoomGuestConnection2.Connect(roomId, nativeController);
        return guest.IsSuccess
            ? await RoomConnection.ConnectGuest(guest.Value, validator, userData)
            : Result.Failure<IRoomConnection>(guest.Exception!);
    }
}
