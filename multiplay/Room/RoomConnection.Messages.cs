using MessagePack;
using VelkCore;

namespace VelkMultiplay;

// What members send each other, as it travels.
public sealed partial class RoomConnection
{
    [MessagePackFormatter(typeof(IInternalRoomMessageFormatter))]
    public interface IInternalRoomMessage;

    [MessagePackObject]
    public sealed record NormalRoomMessage([property: Key(0)] byte[]? Bytes) : IInternalRoomMessage;

    /// <summary>Every member keeps it for those who join later.</summary>
    [MessagePackObject]
    public sealed record StoredRoomMessage([property: Key(0)] CommandCode Code, [property: Key(1)] byte[]? Bytes) : IInternalRoomMessage;

    [MessagePackObject]
    public sealed record DeleteStoredRoomMessage([property: Key(0)] CommandCode Min, [property: Key(1)] CommandCode Max)
        : IInternalRoomMessage;

    [MessagePackObject]
    public sealed record SetRoomPropertyMessage([property: Key(0)] int Key, [property: Key(1)] byte[]? Bytes) : IInternalRoomMessage;

    [MessagePackObject]
    public sealed record SetMemberPropertyMessage(
        [property: Key(0)] InRoomConnectionId Id, [property: Key(1)] int Key, [property: Key(2)] byte[]? Bytes) : IInternalRoomMessage;

    /// <summary>A new member asks the host for the room.</summary>
    [MessagePackObject]
    public sealed record RequestSyncStateMessage(
        [property: Key(0)] InRoomConnectionId Requester, [property: Key(1)] IReadOnlyDictionary<int, byte[]>? Property)
        : IInternalRoomMessage;

    /// <summary>The host's answer begins: the room, and the number of the last message from each sender that is already in it.</summary>
    [MessagePackObject]
    public sealed record SyncRoomStateMessage(
        [property: Key(0)] IReadOnlyDictionary<int, byte[]>? RoomProperty,
        [property: Key(1)] IReadOnlyDictionary<InRoomConnectionId, IReadOnlyDictionary<int, byte[]>>? MemberProperty,
        [property: Key(2)] IReadOnlyDictionary<InRoomConnectionId, int>? Received) : IInternalRoomMessage;

    /// <summary>Some of the stored messages.</summary>
    [MessagePackObject]
    public sealed record SyncMessage([property: Key(0)] SyncMessageInternal[]? Messages) : IInternalRoomMessage;

    [MessagePackObject]
    public sealed record SyncMessageInternal(
        [property: Key(0)] InRoomConnectionId Sender, [property: Key(1)] CommandCode Code, [property: Key(2)] byte[]? Bytes);

    [MessagePackObject]
    public sealed record SyncFinishedMessage : IInternalRoomMessage;

    /// <summary>Who holds the whole room joins it.</summary>
    [MessagePackObject]
    public sealed record SyncJoinMemberMessage([property: Key(0)] IReadOnlyDictionary<int, byte[]>? Property) : IInternalRoomMessage;

    /// <summary>The host's answer when it refuses.</summary>
    [MessagePackObject]
    public sealed record CancelSyncMessage([property: Key(0)] int Reason) : IInternalRoomMessage;

    public sealed class IInternalRoomMessageFormatter : UnionFormatter<IInternalRoomMessage>
    {
        public IInternalRoomMessageFormatter()
        {
            Add<NormalRoomMessage>(0);
            Add<StoredRoomMessage>(1);
            Add<DeleteStoredRoomMessage>(2);
            Add<SetRoomPropertyMessage>(3);
            Add<SetMemberPropertyMessage>(4);
            Add<RequestSyncStateMessage>(5);
            Add<SyncRoomStateMessage>(6);
            Add<SyncMessage>(7);
            Add<SyncFinishedMessage>(8);
            Add<SyncJoinMemberMessage>(9);
            Add<CancelSyncMessage>(10);
        }
    }
}
