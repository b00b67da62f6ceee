/*
 * Translates room properties between the program's typed keys and values and the strings and
 * PropertyValue pairs of the service. Writers go through ToRealtimeHashtable. Room lists come back
 * through ToTyped, which reverses it.
 */
using Ludaro.Online;

namespace VelkMultiplay.Realtime;

/// <summary>Room properties, as the program and as the service know them.</summary>
public static class RealtimeExtensions
{
    private static readonly Dictionary<string, RealtimeRoomPropertyKey> Keys =
        Enum.GetValues<RealtimeRoomPropertyKey>().ToDictionary(key => key.ToKeyString());

    /// <summary>
    /// An unknown key throws, and RealtimeLobbyConnection.Read relies on that to leave such a room
    /// out.
    /// </summary>
    public static RealtimeRoomPropertyKey ToRealtimeRoomPropertyKey(this string key) =>
        Keys.TryGetValue(key, out var known) ? known : throw new ArgumentOutOfRangeException(nameof(key), key, null);

    public static Dictionary<string, PropertyValue> ToRealtimeHashtable(
        this IReadOnlyDictionary<RealtimeRoomPropertyKey, object> properties) =>
        properties.ToDictionary(property => property.Key.ToKeyString(), property => ToValue(property.Value));

    /// <summary>
    /// Bytes go before the number, because ToValue stores 0 beside them.
    /// </summary>
    public static Dictionary<RealtimeRoomPropertyKey, object> ToTyped(this IReadOnlyDictionary<string, PropertyValue> properties) =>
        properties.ToDictionary(
            property => property.Key.ToRealtimeRoomPropertyKey(), property => property.Value.Bytes ?? (object)property.Value.Number);

    /// <summary>
    /// Nothing but int and byte[] fits; null throws too.
    /// </summary>
    private static PropertyValue ToValue(object value) => value switch
    {
        int number => new PropertyValue(number, null),
        byte[] bytes => new PropertyValue(0, bytes),
        _ => throw new ArgumentException($"The service can't store {value}.", nameof(value)),
    };
}
