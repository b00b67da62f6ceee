namespace VelkCore.Repository;

/// <summary>A change of a file storage, waiting to be committed.</summary>
public interface ICommitCommand<TStorage>
    where TStorage : ICommitModifiableStorage
{
    void Apply(ICommitStorageController<TStorage> controller);
}

public sealed class SaveCommand<TValue, TStorage>(TValue value) : ICommitCommand<TStorage>
    where TStorage : ICommitModifiableStorage
    where TValue : IStorable<TValue, TStorage>
{
    public TValue Value { get; } = value;

    public void Apply(ICommitStorageController<TStorage> controller) => controller.Save(Value);
}

/// <summary>A record that comes into being when it is first committed.</summary>
public sealed class ChangeCommand<TValue, TStorage>(Func<TValue> change) : ICommitCommand<TStorage>
    where TStorage : ICommitModifiableStorage
    where TValue : IStorable<TValue, TStorage>
{
    private readonly Lazy<TValue> changed = new(change);

    public void Apply(ICommitStorageController<TStorage> controller) => controller.Save(changed.Value);
}

public static class Command
{
    /// <summary>Changes the kept record, or a new one, only when it is committed: until then everybody loads it as it was.</summary>
    public static ICommitCommand<TStorage> Change<TValue, TStorage>(ITag<IStorable<TValue, TStorage>>? targetType, Action<TValue> change)
        where TStorage : IReadableStorage, ICommitModifiableStorage
        where TValue : IStorable<TValue, TStorage>, new() => new ChangeCommand<TValue, TStorage>(() =>
        {
            var value = Static.Repository.LoadOrNew(targetType);
            change(value);
            return value;
        });

    public static ICommitCommand<TStorage> Save<TSaveAs, TStorage>(IStorable<TSaveAs, TStorage> value)
        where TStorage : ICommitModifiableStorage
        where TSaveAs : IStorable<TSaveAs, TStorage> => new SaveCommand<TSaveAs, TStorage>((TSaveAs)value);
}
