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

public static class Command
{
    public static ICommitCommand<TStorage> Save<TSaveAs, TStorage>(IStorable<TSaveAs, TStorage> value)
        where TStorage : ICommitModifiableStorage
        where TSaveAs : IStorable<TSaveAs, TStorage> => new SaveCommand<TSaveAs, TStorage>((TSaveAs)value);
}
