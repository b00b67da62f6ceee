/*
 * Stores values under the type argument of the call, not under their runtime type, so a value has
 * to be asked for with the same T that added it. A ConcurrentDictionary does the locking.
 */
using System.Collections;
using System.Collections.Concurrent;

namespace VelkCore;

/// <summary>At most one value for each type; safe for several threads.</summary>
public sealed class ConcurrentTypeDictionary<TBase> : IEnumerable<TBase>
    where TBase : class
{
    private readonly ConcurrentDictionary<Type, TBase> objects = new();

    public ICollection<TBase> Values => objects.Values;

    /// <summary>
    /// Threads that race may each run the factory, but only one result is stored and all of them
    /// get that one.
    /// </summary>
    public T GetOrAdd<T>(Func<T> valueFactory)
        where T : class, TBase => (T)objects.GetOrAdd(typeof(T), _ => valueFactory());

    public bool TryGetValue<T>(out T? value)
        where T : class, TBase
    {
        var found = objects.TryGetValue(typeof(T), out var held);
        value = (T?)held;
        return found;
    }

    public void Clear() => objects.Clear();

    public IEnumerator<TBase> GetEnumerator() => objects.Values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
