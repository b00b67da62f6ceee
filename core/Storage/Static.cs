namespace VelkCore.Repository;

/// <summary>The repository of the running program.</summary>
public static class Static
{
    public static Repository Repository { get; private set; } = Create();

    /// <summary>Begins anew, at the start of the program.</summary>
    public static void InitializeOnLoadMethod()
    {
        var old = Repository;
        Repository = Create();
        old.ClearStorages();
        old.ClearSubscribes();
    }

    private static Repository Create()
    {
        var repository = new Repository();
        repository.SetStorage(new VolatileStorageBackend<VolatileStorage>());
        return repository;
    }
}
