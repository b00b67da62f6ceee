/*
 * Keeps lately used values in two generations: additions and hits in the older one go into the
 * fresh one, which becomes the older one once it holds count entries, while what was there is
 * dropped.
 */
using System.Diagnostics.CodeAnalysis;

namespace Ludaro.Engine;

/// <summary>Remembers what was used lately: at least so many things, and at most twice as many.</summary>
internal sealed class Recent<TKey, TValue>(int count)
    where TKey : notnull
{
    private Dictionary<TKey, TValue> fresh = [];
    private Dictionary<TKey, TValue> older = [];

    public bool TryGet(TKey key, [MaybeNullWhen(false)] out TValue value)
    {
        if (fresh.TryGetValue(key, out value))
            return true;
        if (!older.Remove(key, out value))
            return false;
        Add(key, value);
        return true;
    }

    public void Add(TKey key, TValue value)
    {
        if (fresh.Count == count)
        {
            (fresh, older) = (older, fresh);
            fresh.Clear();
        }
        // Throws when the key is already in fresh.
        fresh.Add(key, value);
    }

    public void Clear()
    {
        fresh.Clear();
        older.Clear();
    }
}
