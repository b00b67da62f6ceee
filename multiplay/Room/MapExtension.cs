/*
 * Replaces a null map with a shared empty one, so callers can search or enumerate without a null
 * check.
 */
using System.Collections.ObjectModel;

namespace VelkMultiplay;

internal static class MapExtension
{
    /// <summary>Messages may leave their maps out.</summary>
    public static IReadOnlyDictionary<TKey, TValue> OrEmpty<TKey, TValue>(this IReadOnlyDictionary<TKey, TValue>? map)
        where TKey : notnull => map ?? ReadOnlyDictionary<TKey, TValue>.Empty;
}
