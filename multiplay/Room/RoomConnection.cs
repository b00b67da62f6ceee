/*
 * Gives the game its calls and events for one room. Sending writes a record and hands it to the
 * transport; what arrives runs through Listen into the shared state and, by way of Emit, into the
 * channel behind ReceivedMessages. Properties are the exception: Change enters them locally as
 * soon as sending has succeeded. The constructor starts listening, and Dispose leaves the room
 * first if that hasn't happened yet.
 */
using System.Threading.Channels;
using Ludaro.Engine;
using R3;
using VelkCore;
using VelkMultiplay.Implement;

namespace VelkMultiplay;

/// <summary>
/// A member's place in a room, over any transport. Whatever changes the room is sent to all members and counts when it arrives, for
/// the sender too; so they agree without a server of their own.
/// </summary>
public sealed partial class RoomConnection : DisposableDisposer, IRoomConnection
{
    private readonly IImplementRoomConnection transport;
    private readonly RoomState state = new();
    private readonly ReactiveProperty<InRoomConnectionId> host = new();
    /// <summary>
    /// Unbounded, so Emit neither waits nor loses an event to a full buffer. SingleReader demands
    /// that only one loop at a time reads ReceivedMessages.
    /// </summary>
    private readonly Channel<IRoomMessage> received =
        Channel.CreateUnbounded<IRoomMessage>(new UnboundedChannelOptions { SingleReader = true });

    private readonly CancellationToken lifetime;

    private bool isInitialized;
    private bool isLeaving;
    private bool isDisconnected;

    private RoomConnection(IImplementRoomConnection transport, IValidator validator)
    {
        (this.transport, Validator) = (transport, validator);
        transport.AddTo(this);
        lifetime = this.CreateCancellationToken();
        // Has to come last: Listen runs at once up to its first wait and needs both transport and
        // lifetime.
        Listen().Detach();
    }

    public RoomId RoomId => transport.RoomId;

    public IValidator Validator { get; }

    public ReadOnlyReactiveProperty<bool> IsVisible => transport.IsVisible;

    public InRoomConnectionId Id => transport.Id;

    public IAsyncEnumerable<IRoomMessage> ReceivedMessages => received.Reader.ReadAll();

    public ReadOnlyReactiveProperty<InRoomConnectionId[]> Members => state.Members;

    public ReadOnlyReactiveProperty<InRoomConnectionId> Host => host;

    /// <summary>What this member would tell a new one.</summary>
    internal RoomState State => state;

    public Result SetRoomSearchPropertyKey(RealtimeRoomPropertyKey key, object value) => transport.SetRoomSearchPropertyKey(key, value);

    public Result SendMessage(byte[] bytes) => SendToAll(new NormalRoomMessage(bytes));

    public Result SendStoredMessage(CommandCode code, byte[] bytes) => SendToAll(new StoredRoomMessage(code, bytes));

    public Result DeleteStoredMessage(CommandCode code) => DeleteStoredMessage(code, code);

    public Result DeleteStoredMessage(CommandCode min, CommandCode max) => SendToAll(new DeleteStoredRoomMessage(min, max));

    /// <summary>
    /// Loading the host's room puts a new map in place of the old one, so a property taken before
    /// SyncedMessage may belong to the replaced map.
    /// </summary>
    public ReadOnlyReactiveProperty<byte[]?> GetRoomProperty(int key) => state.Properties[key];

    public Result SetRoomProperty(int key, byte[] bytes) => Change(state.Properties, key, bytes, new SetRoomPropertyMessage(key, bytes));

    public ReadOnlyReactiveProperty<byte[]?> GetMemberProperty(InRoomConnectionId id, int key) => PropertiesOf(id)[key];

    public Result SetMemberProperty(InRoomConnectionId id, int key, byte[] bytes) =>
        Change(PropertiesOf(id), key, bytes, new SetMemberPropertyMessage(id, key, bytes));

    public Result UpdateSessionProperty(byte[] bytes) => transport.UpdateSessionProperty(bytes);

    public Result Kick(InRoomConnectionId target) => transport.Kick(target);

    public Task<Result> Disconnect()
    {
        // Set before the call, so that a Dispose in the meantime doesn't disconnect a second time.
        isLeaving = true;
        return transport.Disconnect();
    }

    public override void Dispose()
    {
        if (!isLeaving && !isDisconnected)
            Disconnect().Detach();
        // Disposes the transport as well, so leaving has to be started before.
        base.Dispose();
    }

    /// <summary>
    /// Throws also for one who is still arriving: a map exists only from Join until Leave.
    /// </summary>
    private PropertyMap PropertiesOf(InRoomConnectionId id) =>
        state.PropertiesOf(id) ?? throw new KeyNotFoundException($"The room has no member {id}.");

    private Result Change(PropertyMap properties, int key, byte[] bytes, IInternalRoomMessage message)
    {
        // Sending goes first: if it fails, the local value stays as it was. The validator is asked
        // only when the message comes back to Apply.
        var result = SendToAll(message);
        if (result.IsSuccess)
            properties.Change(key, bytes);
        return result;
    }

    private Result SendToAll(IInternalRoomMessage message) => transport.SendMessageAll(Records.Write(message));

    private Result SendTo(InRoomConnectionId id, IInternalRoomMessage message) => transport.SendMessage([id], Records.Write(message));

    private void Emit(IRoomMessage message) => received.Writer.TryWrite(message);
}
