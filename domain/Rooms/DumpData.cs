using MessagePack;
using VelkMultiplay;

namespace ZaboCore;

/// <summary>A recorded room, with the profile of the player who was in it.</summary>
[MessagePackObject]
public sealed record DumpData([property: Key(0)] DumpRoomState? DumpRoomState, [property: Key(1)] UserProfile? UserProfile);
