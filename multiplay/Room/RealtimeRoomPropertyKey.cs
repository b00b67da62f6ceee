namespace VelkMultiplay;

/// <summary>What a room list knows of a room: ten numbers to search by, and the summary it shows.</summary>
public enum RealtimeRoomPropertyKey
{
    C0,
    C1,
    C2,
    C3,
    C4,
    C5,
    C6,
    C7,
    C8,
    C9,
    SessionProperty,
}

public static class RealtimeRoomPropertyKeyExtension
{
    public static string ToKeyString(this RealtimeRoomPropertyKey key) =>
        key == RealtimeRoomPropertyKey.SessionProperty ? "S" : key.ToString();
}
