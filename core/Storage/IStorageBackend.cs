/*
 * Divides the work on a storage into reading, single changes and committed batches, with
 * constraints that let a storage type be used only in the ways its marker interfaces allow.
 */
using System.Diagnostics.CodeAnalysis;

namespace VelkCore.Repository;

/// <summary>What holds the records of one storage.</summary>
public interface IStorageBackend<TStorage>;

public interface IReadableStorageBackend<TStorage> : IStorageBackend<TStorage>
    where TStorage : IReadableStorage
{
    bool TryLoad<TValue>([MaybeNullWhen(false)] out TValue value)
        where TValue : IStorable<TValue, TStorage>;
}

public interface ISyncModifiableStorageBackend<TStorage> : IStorageBackend<TStorage>
    where TStorage : ISyncModifiableStorage
{
    void Save<TValue>(TValue value)
        where TValue : IStorable<TValue, TStorage>;

    void Remove<TValue>()
        where TValue : IStorable<TValue, TStorage>;
}

public interface ICommitModifiableStorageBackend<TStorage> : IStorageBackend<TStorage>
    where TStorage : ICommitModifiableStorage
{
    Task Commit(IReadOnlyList<ICommitCommand<TStorage>> commands);
}

/// <summary>What a command does its work on.</summary>
public interface ICommitStorageController<TStorage> : IStorageBackend<TStorage>
    where TStorage : ICommitModifiableStorage
{
    /// <summary>
    /// Runs more than once for one command: the file backend applies it to encode the record, then
    /// Repository applies it again to publish the record.
    /// </summary>
    void Save<TValue>(TValue value)
        where TValue : IStorable<TValue, TStorage>;
}
