/*
 * Loops a lone member's messages back to it through an unbounded channel, so a room runs without a
 * network. The constructor queues the initial state, with member 0 as host and sole member, ahead
 * of everything else. Sends queue behind it in call order, and Disconnect queues the closing
 * record, after which sending throws.
 */
using System.Threading.Channels;
using R3;
using VelkCore;

namespace VelkMultiplay.Implement;

/// <summary>A room on this device alone: what its one member sends comes back.</summary>
public sealed class OfflineRoomConnection : DisposableDisposer, IImplementRoomConnection
{
    private readonly Channel<IImplementRoomMessage> roomMessage =
        Channel.CreateUnbounded<IImplementRoomMessage>(new UnboundedChannelOptions { SingleReader = true });

    private bool disconnected;
    private int messageId;

    public OfflineRoomConnection() => Write(new ImplementRoomInitState(Id, [Id]));

    public RoomId RoomId => new("Offline");

    public ReadOnlyReactiveProperty<bool> IsOpen { get; } = new ReactiveProperty<bool>(false);

    public ReadOnlyReactiveProperty<bool> IsVisible { get; } = new ReactiveProperty<bool>(false);

    public InRoomConnectionId Id => new(0);

    public IAsyncEnumerable<IImplementRoomMessage> ReceivedMessages => roomMessage.Reader.ReadAll();

    public Result SetRoomSearchPropertyKey(RealtimeRoomPropertyKey key, object value) => Result.Failure(new NotSupportedException());

    public Result Kick(InRoomConnectionId target) => throw new NotSupportedException("OfflineRoomConnection.Kick");

    public Result SendMessageAll(byte[] bytes) => SendMessage([Id], bytes);

    /// <summary>
    /// A list without this member's id still succeeds, but queues nothing and uses up no number:
    /// the first two messages that do come back carry 0 and 1.
    /// </summary>
    public Result SendMessage(InRoomConnectionId[] to, byte[] bytes)
    {
        ThrowIfDisconnected();
        if (to.Contains(Id))
            Write(new ImplementInternalMessage(Id, messageId++, bytes));
        return Result.Success();
    }

    /// <summary>Nobody else ever comes.</summary>
    public Result Admit(InRoomConnectionId id) => Result.Success();

    public Result UpdateSessionProperty(byte[] bytes) => Result.Success();

    public Task<Result> Disconnect()
    {
        ThrowIfDisconnected();
        // From here on a send or a second Disconnect throws, so nothing can follow the closing
        // record.
        disconnected = true;
        Write(new ImplementDisconnectedMessage());
        return Task.FromResult(Result.Success());
    }

    private void ThrowIfDisconnected()
    {
        if (disconnected)
            throw new InvalidOperationException("_disconnected");
    }

    /// <summary>
    /// Without a bound and with the writer left open, TryWrite has no reason to fail, so its result
    /// is dropped.
    /// </summary>
    private void Write(IImplementRoomMessage message) => roomMessage.Writer.TryWrite(message);
}
