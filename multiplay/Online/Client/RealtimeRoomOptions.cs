namespace VelkMultiplay.Realtime;

/// <summary>How a room is opened on the service.</summary>
public sealed class RealtimeRoomOptions
{
    public RoomId RoomId { get; set; }

    public int MaxPlayers { get; set; }

    /// <summary>Whether lists show it.</summary>
    public bool IsVisible { get; set; }

    public bool IsOpen { get; set; }

    public Dictionary<RealtimeRoomPropertyKey, object> RoomProperty { get; } = [];

    /// <summary>The properties by which lists can be searched.</summary>
    public List<RealtimeRoomPropertyKey> SearchKey { get; } = [];

    /// <summary>Milliseconds that a room stays without members.</summary>
    public int EmptyRoomTtl => 0;
}
