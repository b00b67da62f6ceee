using MessagePack;

namespace VelkMultiplay;

/// <summary>A recorded room of one member, to be opened again on this device.</summary>
[MessagePackObject]
public sealed record DumpRoomState(
    [property: Key(0)] IReadOnlyDictionary<int, byte[]>? RoomProperty,
    [property: Key(1)] IReadOnlyDictionary<InRoomConnectionId, IReadOnlyDictionary<int, byte[]>>? MemberProperty,
    [property: Key(2)] RoomConnection.SyncMessage[]? SyncMessages);
