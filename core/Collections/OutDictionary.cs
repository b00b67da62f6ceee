/*
 * Wraps a read-only dictionary and forwards each call to it, so later changes to the wrapped one
 * show through. The wrapper is needed because IReadOnlyDictionary is not covariant in its value
 * type.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace VelkCore.Collections;

/// <summary>Shows a dictionary of a class as one of an interface of that class, without copying it.</summary>
public sealed class OutDictionary<TKey, TValue, TValueConcrete>(IReadOnlyDictionary<TKey, TValueConcrete> dictionary)
    : IReadOnlyDictionary<TKey, TValue>
    where TValueConcrete : class, TValue
{
    public int Count => dictionary.Count;

    public IEnumerable<TKey> Keys => dictionary.Keys;

    public IEnumerable<TValue> Values => dictionary.Values.Select(value => (TValue)value);

    public TValue this[TKey key] => dictionary[key];

    public bool ContainsKey(TKey key) => dictionary.ContainsKey(key);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value)
    {
        // An out argument must match the declared type exactly, so the value lands in a local of
        // the concrete type first.
        var found = dictionary.TryGetValue(key, out var held);
        value = held;
        return found;
    }

    /// <summary>
    /// KeyValuePair is a struct and has no variance, so each pair is built anew during enumeration.
    /// </summary>
    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() =>
        dictionary.Select(pair => new KeyValuePair<TKey, TValue>(pair.Key, pair.Value)).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
