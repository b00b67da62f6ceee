/*
 * Routes each record to the backend registered for its storage type and tells observers about
 * changes. SetStorage has to come before anything is saved or committed, while TryLoad without a
 * storage just finds nothing. A change goes to the backend first and is then published to the
 * stream of its record type, if somebody has asked for one. A separate subject for each storage
 * type carries the arrival of a late storage to those streams. ClearStorages and ClearSubscribes
 * empty the two halves independently.
 */
using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using R3;

namespace VelkCore.Repository;

/// <summary>
/// Keeps every record of the program. A caller names only the record; its declaration says which storage holds it. Each record can
/// be observed: a new observer hears the present state at once.
/// </summary>
public sealed class Repository : IDisposable
{
    /// <summary>
    /// One RecordStream for each observed record type, kept under exactly that type; Publish relies
    /// on this for its cast.
    /// </summary>
    private readonly ConcurrentDictionary<Type, IDisposable> subjects = new();
    private readonly ConcurrentTypeDictionary<object> storageEventSubjects = new();
    /// <summary>
    /// By storage type. This is no concurrent map, so each access takes the lock on it.
    /// </summary>
    private readonly Dictionary<Type, object> storages = [];
    /// <summary>
    /// Replaced after disposal, because a disposed CompositeDisposable disposes at once whatever is
    /// added to it.
    /// </summary>
    private CompositeDisposable storageEventSubscribes = new();

    public enum OperationType
    {
        Save,
        Remove,
        /// <summary>
        /// The first value of a stream whose record wasn't there when the stream was made; no later
        /// change is sent as this.
        /// </summary>
        Init,
    }

    /// <summary>
    /// Hears what couldn't be written, in place of those who have committed it: for them it counts, and the storage tries again.
    /// </summary>
    public Action<Exception>? Unwritten { get; set; }

    public void SetStorage<TStorage>(IStorageBackend<TStorage> storage)
    {
        lock (storages)
        {
            // A storage type is registered once; to exchange its backend, ClearStorages has to
            // come first.
            if (!storages.TryAdd(typeof(TStorage), storage))
                throw new InvalidOperationException($"{typeof(TStorage).FullName} is already exists");
        }
        // Outside the lock, so that observers don't run while it is held. The subject exists only
        // if somebody has called GetObservable for a record of this storage.
        if (storageEventSubjects.TryGetValue<Subject<(OperationType, IStorageBackend<TStorage>)>>(out var events))
            events!.OnNext((OperationType.Save, storage));
    }

    public bool TryGetStorage<TStorage>([MaybeNullWhen(false)] out IStorageBackend<TStorage> storage)
    {
        lock (storages)
        {
            var found = storages.TryGetValue(typeof(TStorage), out var held);
            storage = (IStorageBackend<TStorage>?)held;
            return found;
        }
    }

    public IStorageBackend<TStorage> GetStorage<TStorage>() =>
        TryGetStorage<TStorage>(out var storage) ? storage : throw new KeyNotFoundException();

    public void ClearStorages()
    {
        lock (storages)
        {
            foreach (var storage in storages.Values)
                (storage as IDisposable)?.Dispose();
            storages.Clear();
        }
    }

    public bool TryLoad<TValue, TStorage>(ITag<IStorable<TValue, TStorage>>? targetType, [MaybeNullWhen(false)] out TValue value)
        where TStorage : IReadableStorage
        where TValue : IStorable<TValue, TStorage>
    {
        // The tag only lets the compiler infer both types; its value isn't read, so null will do.
        // The value is set first because a missing storage skips the call that would fill it.
        value = default;
        return TryGetStorage<TStorage>(out var storage) && ((IReadableStorageBackend<TStorage>)storage).TryLoad(out value);
    }

    public bool Exists<TValue, TStorage>(ITag<IStorable<TValue, TStorage>>? targetType)
        where TStorage : IReadableStorage
        where TValue : IStorable<TValue, TStorage> => TryLoad(targetType, out _);

    /// <summary>
    /// Throws the same exception for a missing storage as for a missing record.
    /// </summary>
    public TValue Load<TValue, TStorage>(ITag<IStorable<TValue, TStorage>>? targetType)
        where TStorage : IReadableStorage
        where TValue : IStorable<TValue, TStorage> => TryLoad(targetType, out var value) ? value : throw new KeyNotFoundException();

    /// <summary>
    /// For a struct record the default is its zero value, not null.
    /// </summary>
    public TValue? LoadOrDefault<TValue, TStorage>(ITag<IStorable<TValue, TStorage>>? targetType)
        where TStorage : IReadableStorage
        where TValue : IStorable<TValue, TStorage> => TryLoad(targetType, out var value) ? value : default;

    /// <summary>What the factory makes is not stored.</summary>
    public TValue LoadOrDefault<TValue, TStorage>(ITag<IStorable<TValue, TStorage>>? targetType, Func<TValue> valueFactory)
        where TStorage : IReadableStorage
        where TValue : IStorable<TValue, TStorage> => TryLoad(targetType, out var value) ? value : valueFactory();

    /// <summary>
    /// The new record isn't stored: it lasts only once it is saved or committed.
    /// </summary>
    public TValue LoadOrNew<TValue, TStorage>(ITag<IStorable<TValue, TStorage>>? targetType)
        where TStorage : IReadableStorage
        where TValue : IStorable<TValue, TStorage>, new() => TryLoad(targetType, out var value) ? value : new TValue();

    public void Save<TValue, TStorage>(IStorable<TValue, TStorage> value)
        where TStorage : ISyncModifiableStorage
        where TValue : IStorable<TValue, TStorage>
    {
        // The object must be of the type it names to be kept under. One that declares IStorable
        // for an unrelated type is turned away here, and so is null.
        if (value is not TValue record)
            throw new InvalidOperationException();
        ((ISyncModifiableStorageBackend<TStorage>)GetStorage<TStorage>()).Save(record);
        // Comes after the backend, so that a save that throws isn't announced.
        Publish(OperationType.Save, record);
    }

    public void Remove<TValue, TStorage>(ITag<IStorable<TValue, TStorage>>? targetType)
        where TStorage : ISyncModifiableStorage
        where TValue : IStorable<TValue, TStorage>
    {
        ((ISyncModifiableStorageBackend<TStorage>)GetStorage<TStorage>()).Remove<TValue>();
        Publish<TValue>(OperationType.Remove, default);
    }

    /// <summary>Done when the file that holds the records has been written. Commands that are null are left out.</summary>
    public async Task Commit<TStorage>(params ICommitCommand<TStorage>?[] commands)
        where TStorage : ICommitModifiableStorage
    {
        ICommitCommand<TStorage>[] present = [.. commands.OfType<ICommitCommand<TStorage>>()];
        try
        {
            await ((ICommitModifiableStorageBackend<TStorage>)GetStorage<TStorage>()).Commit(present);
        }
        catch (Exception failure) when (Unwritten != null && failure is IOException or UnauthorizedAccessException)
        {
            // Handed over here, a failure of the disk or of access rights doesn't stop the
            // publishing below. With no handler, or with any other failure, the exception leaves
            // the method first and observers hear nothing.
            Unwritten(failure);
        }
        // Each command is applied again, now to a visitor that publishes what it saves. A batch
        // that saves one type twice is heard twice, in order, though the file backend keeps only
        // the last.
        var publisher = new PublishVisitor<TStorage>(this);
        foreach (var command in present)
            command.Apply(publisher);
    }

    /// <summary>All callers share one stream. A storage that arrives later is heard there once for each of their calls.</summary>
    public Observable<(OperationType Operation, TValue? Value)> GetObservable<TValue, TStorage>(
        ITag<IStorable<TValue, TStorage>>? targetType)
        where TStorage : IReadableStorage
        where TValue : IStorable<TValue, TStorage>
    {
        SubscribeStorageEvent<TValue, TStorage>();
        // Used only when this call makes the stream; later callers get the latest pair that the
        // stream holds.
        var initial = TryLoad(targetType, out var value) ? (OperationType.Save, value) : (OperationType.Init, default(TValue));
        return (RecordStream<TValue>)subjects.GetOrAdd(typeof(TValue), _ => new RecordStream<TValue>(initial));
    }

    public void ClearSubscribes()
    {
        // Cuts the links from storages to streams before the streams themselves end. Whoever
        // observed has to call GetObservable again, because the old streams get nothing more.
        storageEventSubscribes.Dispose();
        storageEventSubscribes = new CompositeDisposable();
        foreach (var events in storageEventSubjects)
            ((IDisposable)events).Dispose();
        storageEventSubjects.Clear();
        foreach (var subject in subjects.Values)
            subject.Dispose();
        subjects.Clear();
    }

    public void Dispose()
    {
        ClearStorages();
        ClearSubscribes();
    }

    private void Publish<T>(OperationType operationType, T? value)
    {
        // Without a stream the change is dropped here; the first observer loads the present state
        // itself.
        if (subjects.TryGetValue(typeof(T), out var stream))
            ((RecordStream<T>)stream).OnNext((operationType, value));
    }

    /// <summary>A storage that arrives after its records are already observed tells their observers what it holds.</summary>
    private void SubscribeStorageEvent<TValue, TStorage>()
        where TStorage : IReadableStorage
        where TValue : IStorable<TValue, TStorage>
    {
        // SetStorage finds this subject by its type. The tuple's element names are missing there,
        // but they are no part of the runtime type.
        var events = storageEventSubjects.GetOrAdd(() => new Subject<(OperationType Operation, IStorageBackend<TStorage> Storage)>());
        storageEventSubscribes.Add(events.Subscribe(arrival =>
        {
            // A new storage without the record is told as a removal, so that observers don't keep
            // what an earlier storage held.
            if (arrival.Operation == OperationType.Save && arrival.Storage is IReadableStorageBackend<TStorage> readable
                && readable.TryLoad<TValue>(out var value))
                Publish(OperationType.Save, value);
            else
                Publish<TValue>(OperationType.Remove, default);
        }));
    }

    private sealed class PublishVisitor<TStorage>(Repository repository) : ICommitStorageController<TStorage>
        where TStorage : ICommitModifiableStorage
    {
        /// <summary>
        /// TValue is the type under which the command saves, and it alone picks the stream.
        /// </summary>
        public void Save<TValue>(TValue value)
            where TValue : IStorable<TValue, TStorage> => repository.Publish(OperationType.Save, value);
    }

    /// <summary>Keeps the latest pair for those who come later; the same pair twice is news twice.</summary>
    private sealed class RecordStream<T>((OperationType, T?) initial) : ReactiveProperty<(OperationType Operation, T? Value)>(initial, null!);
}
