namespace VelkCore.Repository;

/// <summary>The base of storages that live in a file.</summary>
public abstract class FileStorage<TSelf> : IReadableStorage, ICommitModifiableStorage
    where TSelf : FileStorage<TSelf>;
