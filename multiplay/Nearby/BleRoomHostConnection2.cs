/*
 * Opens a room as the central and is its hub. Connect checks the device and builds the room, whose
 * constructor reports the initial state, subscribes to the controller and starts the endless Scan.
 * Messages of the host take the same way through Relay as those of guests, and everything meant
 * for the host's own program ends up in receivedMessages. End only announces that the room is
 * over; Close, run on disposal, takes the links down.
 */
using System.Threading.Channels;
using R3;

namespace VelkMultiplay.Ble;

/// <summary>
/// The room on the device that has opened it. Guests who look for its code get a link each; whatever they send goes through here, so
/// that all receive everything in one order.
/// </summary>
public sealed partial class BleRoomHostConnection2 : DisposableDisposer, IImplementRoomConnection
{
    private const double ScanSeconds = 10;

    private readonly INativeController nativeController;
    private readonly Channel<IImplementRoomMessage> receivedMessages =
        Channel.CreateUnbounded<IImplementRoomMessage>(new UnboundedChannelOptions { SingleReader = true });

    private readonly CancellationToken lifetime;
    /// <summary>
    /// Counts only the host's own messages. Guests number theirs themselves, so a number identifies
    /// a message only together with its sender.
    /// </summary>
    private int messageId;

    private BleRoomHostConnection2(RoomId roomId, INativeController nativeController)
    {
        (RoomId, this.nativeController) = (roomId, nativeController);
        lifetime = this.CreateCancellationToken();
        Disposable.Create(Close).AddTo(this);
        // Told before the subscriptions and the scan, so that it is the first message a reader
        // gets.
        Tell(new ImplementRoomInitState(Id, [Id]));
        nativeController.MessageStream.Subscribe(message => MainLoop.Current.Guard(() => Handle(message))).AddTo(this);
        nativeController.ExceptionStream.Subscribe(_ => End()).AddTo(this);
        Scan().Detach();
    }

    public RoomId RoomId { get; }

    public InRoomConnectionId Id => new(0);

    public ReadOnlyReactiveProperty<bool> IsOpen { get; } = new ReactiveProperty<bool>(true);

    public ReadOnlyReactiveProperty<bool> IsVisible { get; } = new ReactiveProperty<bool>(true);

    public IAsyncEnumerable<IImplementRoomMessage> ReceivedMessages => receivedMessages.Reader.ReadAll(lifetime);

    public static async Task<Result<BleRoomHostConnection2>> Connect(RoomId roomId, INativeController nativeController)
    {
        var ready = await nativeController.CheckAll();
        if (!ready.IsSuccess)
            return Result.Failure<BleRoomHostConnection2>(ready.Exception!);
        // Has to come before the constructor, which starts the scan that this would stop.
        nativeController.StopAll();
        return Result.Success(new BleRoomHostConnection2(roomId, nativeController));
    }

    public Result Admit(InRoomConnectionId id)
    {
        // The flag opens Relay to the guest and keeps AwaitAdmission from dropping it. An id
        // without a guest, such as the host's own 0, is still reported as admitted and succeeds.
        if (guests.Find(guest => guest.Id == id) is { } newcomer)
            newcomer.IsAdmitted = true;
        Tell(new ImplementAdmittedMessage(id));
        return Result.Success();
    }

    public Result SendMessageAll(byte[] bytes)
    {
        // The host hears its own message through ReceivedMessages, in its place among those of the
        // guests.
        Relay(Id, null, bytes, ++messageId);
        return Result.Success();
    }

    public Result SendMessage(InRoomConnectionId[] to, byte[] bytes)
    {
        Relay(Id, to, bytes, ++messageId);
        return Result.Success();
    }

    public Result Kick(InRoomConnectionId target)
    {
        if (guests.Find(guest => guest.Id == target) is not { } member)
            return Result.Failure(new KeyNotFoundException($"The room has no guest {target}."));
        Drop(member);
        return Result.Success();
    }

    public Result SetRoomSearchPropertyKey(RealtimeRoomPropertyKey key, object value) => Result.Failure(new NotSupportedException());

    public Result UpdateSessionProperty(byte[] bytes) => Result.Success();

    public Task<Result> Disconnect()
    {
        End();
        return Task.FromResult(Result.Success());
    }

    /// <summary>Begins anew from time to time, for what has changed on the device.</summary>
    private async Task Scan()
    {
        while (true)
        {
            nativeController.StartScan();
            // Disposal ends the loop here by cancelling the delay, which skips the StopScan below;
            // Close calls it instead.
            await Frame.Delay(ScanSeconds, lifetime);
            nativeController.StopScan();
        }
    }

    /// <summary>For everybody; the links stay until this is disposed.</summary>
    private void End()
    {
        // This only fills the queues, and the Send tasks still need the links to deliver it.
        // Disposing the room right away can cut it off.
        WriteAll(new DisconnectedMessage());
        Tell(new ImplementDisconnectedMessage());
    }

    private void Close()
    {
        // Unlink takes guests off the list, which would break a loop over the list itself, hence
        // the copy.
        foreach (var guest in guests.ToArray())
            Unlink(guest);
        nativeController.StopScan();
        nativeController.DisposeConnection();
    }

    private void Tell(IImplementRoomMessage message) => receivedMessages.Writer.TryWrite(message);
}
