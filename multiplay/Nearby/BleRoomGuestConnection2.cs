/*
 * Joins a room as the peripheral and exchanges records with the host over one link. Connect checks
 * the device, starts the peripheral and polls frame by frame until connected completes or the time
 * is up. Outgoing messages pass through Send into writeQueue, from which SendQueue cuts pieces
 * that Notify hands over one at a time; what the room has to report goes through Tell into
 * receivedMessages. Leave reports the end to the reader, whereas Close, run on disposal, shuts the
 * queue and the connection.
 */
using System.Diagnostics;
using System.Threading.Channels;
using R3;

namespace VelkMultiplay.Ble;

/// <summary>The room on a device that joins it. There is one link, to the host, who passes everything on.</summary>
public sealed partial class BleRoomGuestConnection2 : DisposableDisposer, IImplementRoomConnection
{
    private const double SecondsToFindHost = 30;

    private static readonly SegmentCutter<MessageFromGuest> Cutter = new(overhead: 14);

    private readonly INativeController nativeController;
    private readonly Channel<IImplementRoomMessage> receivedMessages =
        Channel.CreateUnbounded<IImplementRoomMessage>(new UnboundedChannelOptions { SingleReader = true });

    private readonly Channel<byte[]> writeQueue = Channel.CreateUnbounded<byte[]>(new UnboundedChannelOptions { SingleReader = true });
    private readonly TaskCompletionSource connected = new();
    private readonly CancellationToken lifetime;
    private int mtuSize;
    /// <summary>
    /// Shared by SendMessageAll and SendMessage and raised before use, so the first message is 1
    /// whichever of them sends it.
    /// </summary>
    private int messageId;

    /// <summary>When the link could take the next notification, on the device's clock.</summary>
    private long notifyReady;

    private BleRoomGuestConnection2(RoomId roomId, INativeController nativeController)
    {
        (RoomId, this.nativeController) = (roomId, nativeController);
        lifetime = this.CreateCancellationToken();
        Disposable.Create(Close).AddTo(this);
        nativeController.MessageStream.Subscribe(message => MainLoop.Current.Guard(() => Handle(message))).AddTo(this);
        nativeController.ExceptionStream.Subscribe(_ => Leave()).AddTo(this);
    }

    public RoomId RoomId { get; }

    /// <summary>
    /// The host is 0 and guests count up from 1, so -1 matches no member.
    /// </summary>
    public InRoomConnectionId Id { get; private set; } = new(-1);

    public ReadOnlyReactiveProperty<bool> IsOpen { get; } = new ReactiveProperty<bool>(true);

    public ReadOnlyReactiveProperty<bool> IsVisible { get; } = new ReactiveProperty<bool>(true);

    /// <summary>
    /// The channel is made for a single reader, so only one consumer may enumerate this at a time.
    /// </summary>
    public IAsyncEnumerable<IImplementRoomMessage> ReceivedMessages => receivedMessages.Reader.ReadAll(lifetime);

    /// <summary>There once the host has found this guest.</summary>
    /// <param name="roomId">The code of the table.</param>
    /// <param name="nativeController">The way to it.</param>
    /// <param name="givenUp">Ends the search.</param>
    public static async Task<Result<BleRoomGuestConnection2>> Connect(
        RoomId roomId, INativeController nativeController, CancellationToken givenUp = default)
    {
        var ready = await nativeController.CheckAll();
        if (!ready.IsSuccess)
            return Result.Failure<BleRoomGuestConnection2>(ready.Exception!);
        // Has to come before StartPeripheral, since it stops the peripheral too. The constructor
        // in between subscribes to the messages, so that no answer to the start is missed.
        nativeController.StopAll();
        var guest = new BleRoomGuestConnection2(roomId, nativeController);
        nativeController.StartPeripheral();
        // A token that is already cancelled runs Leave at once, which ends the wait below. Leaving
        // the method unregisters it, so a later cancellation can't make a joined guest leave.
        using var leaving = givenUp.Register(guest.Leave);
        var end = MainLoop.Current.Time.Elapsed + SecondsToFindHost;
        await Frame.Until(() => guest.connected.Task.IsCompleted || MainLoop.Current.Time.Elapsed >= end);
        if (guest.connected.Task.IsCompletedSuccessfully)
            return Result.Success(guest);
        // Leave cancels the task, which completes it without success and gives Unknown. If nothing
        // happens, a search begun at 100 seconds ends at 130 with the task still open and gives
        // NotExists.
        var reason = guest.connected.Task.IsCompleted ? JoinRoomExceptionReason.Unknown : JoinRoomExceptionReason.NotExists;
        guest.Dispose();
        return Result.Failure<BleRoomGuestConnection2>(new JoinRoomException(reason, "Not found target room."));
    }

    public Result SendMessageAll(byte[] bytes) => Send(new SendMessageAllRequest(bytes, ++messageId));

    public Result SendMessage(InRoomConnectionId[] to, byte[] bytes) => Send(new SendMessageRequest(to, bytes, ++messageId));

    public Result Kick(InRoomConnectionId target) => throw new InvalidOperationException("Only the host can remove members.");

    public Result Admit(InRoomConnectionId id) => throw new InvalidOperationException("Only the host lets members in.");

    public Result SetRoomSearchPropertyKey(RealtimeRoomPropertyKey key, object value) => Result.Failure(new NotSupportedException());

    public Result UpdateSessionProperty(byte[] bytes) => throw new InvalidOperationException("Only the host describes the room.");

    public Task<Result> Disconnect()
    {
        Leave();
        return Task.FromResult(Result.Success());
    }

    /// <summary>
    /// Success means queued, not delivered. The queue has no limit, so TryWrite fails only once
    /// Close has completed it.
    /// </summary>
    private Result Send(MessageFromGuest message) => writeQueue.Writer.TryWrite(Records.Write(message))
        ? Result.Success()
        : Result.Failure(new InvalidOperationException("The connection is closed."));

    private async Task SendQueue()
    {
        await foreach (var record in writeQueue.Reader.ReadAll(lifetime))
        {
            // All pieces of a record go out before the next record is taken, so pieces of two
            // records never mix.
            foreach (var piece in Cutter.Cut(record, mtuSize))
                await Notify(piece);
        }
    }

    /// <summary>Waits whenever the link can't take it.</summary>
    private async Task Notify(byte[] piece)
    {
        while (true)
        {
            // Taken before the attempt, so that a ready signal arriving right after a refusal
            // isn't lost. With an attempt at 1000, a signal from 990 is too old to count, while
            // one at 1005 ends the wait.
            var time = Stopwatch.GetTimestamp();
            if (nativeController.NotifyCentral(hostAddress!, piece))
                return;
            await Frame.Until(() => notifyReady >= time, lifetime);
        }
    }

    private void Leave()
    {
        Tell(new ImplementDisconnectedMessage());
        nativeController.StopAdvertising();
        nativeController.StopPeripheral();
        // Without effect once the guest is connected; before that it ends the wait in Connect.
        connected.TrySetCanceled();
    }

    private void Close()
    {
        writeQueue.Writer.TryComplete();
        nativeController.StopAdvertising();
        nativeController.StopPeripheral();
        nativeController.DisposeConnection();
        connected.TrySetCanceled();
    }

    private void Tell(IImplementRoomMessage message) => receivedMessages.Writer.TryWrite(message);
}
