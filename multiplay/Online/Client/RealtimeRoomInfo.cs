/*
 * Describes one listed room; SessionProperty is null when the room has none among its properties.
 */
namespace VelkMultiplay.Realtime;

/// <summary>A room in a list.</summary>
public sealed record RealtimeRoomInfo(
    RoomId RoomId, IReadOnlyDictionary<RealtimeRoomPropertyKey, object> RoomProperty, int CurrentPlayer, int MaxPlayer)
{
    public byte[]? SessionProperty => (byte[]?)RoomProperty.GetValueOrDefault(RealtimeRoomPropertyKey.SessionProperty);
}
