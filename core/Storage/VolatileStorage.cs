using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace VelkCore.Repository;

/// <summary>The base of storages that live in memory.</summary>
public abstract class VolatileStorage<TSelf> : IReadableStorage, ISyncModifiableStorage
    where TSelf : VolatileStorage<TSelf>;

/// <summary>What one part of the program leaves for the next; gone when the program ends.</summary>
public sealed class VolatileStorage : VolatileStorage<VolatileStorage>;

/// <summary>Holds the objects themselves, no copies.</summary>
public sealed class VolatileStorageBackend<TStorage> : IReadableStorageBackend<TStorage>, ISyncModifiableStorageBackend<TStorage>
    where TStorage : IReadableStorage, ISyncModifiableStorage
{
    private readonly ConcurrentDictionary<Type, object> dictionary = new();

    public bool TryLoad<TValue>([MaybeNullWhen(false)] out TValue value)
        where TValue : IStorable<TValue, TStorage>
    {
        var found = dictionary.TryGetValue(typeof(TValue), out var held);
        value = found ? (TValue)held! : default;
        return found;
    }

    public void Save<TValue>(TValue value)
        where TValue : IStorable<TValue, TStorage> => dictionary[typeof(TValue)] = value;

    public void Remove<TValue>()
        where TValue : IStorable<TValue, TStorage> => dictionary.TryRemove(typeof(TValue), out _);
}
