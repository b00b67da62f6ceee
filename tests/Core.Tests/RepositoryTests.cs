/*
 * Checks how the repository keeps records, tells observers about them and deals with storages that
 * are missing or registered twice. The constructor registers VolatileStorage for each test, while
 * LateStorage is left for the test that adds it later.
 */
using R3;
using VelkCore;
using VelkCore.Repository;
using Operation = VelkCore.Repository.Repository.OperationType;

namespace Ludaro.Core.Tests;

public sealed class RepositoryTests
{
    private readonly Repository repository = new();

    public RepositoryTests() => repository.SetStorage(new VolatileStorageBackend<VolatileStorage>());

    [Fact]
    public void ARecordIsKeptAsItselfAndObserved()
    {
        var seen = new List<(Operation, Note?)>();
        using var observing = repository.GetObservable(Tag<Note>.Type).Subscribe(seen.Add);
        var note = new Note("a");
        repository.Save(note);
        Assert.Same(note, repository.Load(Tag<Note>.Type));
        repository.Save(note);
        repository.Remove(Tag<Note>.Type);
        Assert.False(repository.Exists(Tag<Note>.Type));
        // Subscribing gives an Init at once, with null as nothing is saved yet. Saving the same
        // record again is told again, and removing it gives null.
        Assert.Equal([(Operation.Init, null), (Operation.Save, note), (Operation.Save, note), (Operation.Remove, null)], seen);

        // The subscription is not disposed, yet the next save doesn't reach it, and the count
        // stays at 4.
        repository.ClearSubscribes();
        repository.Save(note);
        Assert.Equal(4, seen.Count);
    }

    [Fact]
    public void ARecordCanBeKeptUnderItsInterface()
    {
        var spoken = new Spoken();
        // Spoken gets its key from IWord, through which it is storable, so it is found under the
        // tag of the interface.
        repository.Save(spoken);
        Assert.Same(spoken, repository.Load(Tag<IWord>.Type));
    }

    [Fact]
    public void AStorageIsRegisteredOnceAndMissedUntilThen()
    {
        var failure = Assert.Throws<InvalidOperationException>(() => repository.SetStorage(new VolatileStorageBackend<VolatileStorage>()));
        Assert.Equal("VelkCore.Repository.VolatileStorage is already exists", failure.Message);
        // Without its storage a record can be asked for with TryLoad, but Load and Save throw.
        Assert.False(repository.TryLoad(Tag<Late>.Type, out _));
        Assert.Throws<KeyNotFoundException>(() => repository.Load(Tag<Late>.Type));
        Assert.Throws<KeyNotFoundException>(() => repository.Save(new Late()));

        var seen = new List<Operation>();
        using var observing = repository.GetObservable(Tag<Late>.Type).Subscribe(pair => seen.Add(pair.Operation));
        Assert.Same(repository.GetObservable(Tag<Late>.Type), repository.GetObservable(Tag<Late>.Type));
        var arriving = new VolatileStorageBackend<LateStorage>();
        arriving.Save(new Late());
        repository.SetStorage(arriving);
        // Init comes on subscribing, before there is a storage. The Saves follow once SetStorage
        // brings one that already holds a record.
        Assert.Equal([Operation.Init, Operation.Save, Operation.Save, Operation.Save], seen);
    }

    private sealed record Note(string Text) : IStorable<Note, VolatileStorage>;

    private interface IWord : IStorable<IWord, VolatileStorage>;

    private sealed class Spoken : IWord;

    /// <summary>
    /// A type of its own, so it doesn't collide with the VolatileStorage of the constructor.
    /// </summary>
    private sealed class LateStorage : VolatileStorage<LateStorage>;

    private sealed class Late : IStorable<Late, LateStorage>;
}
