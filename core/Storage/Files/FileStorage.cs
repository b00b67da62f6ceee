namespace VelkCore.Repository;

/// <summary>The base of storages that live in a file.</summary>
public abstract class FileStorage<TSelf> : IReadableStorage, ICommitModifiableStorage
    where TSelf : FileStorage<TSelf>
{
    /// <summary>Opens a storage that nothing guards: a file that can't be read counts as missing.</summary>
    public static Task<FileStorageBackend<TSelf>> Load(IFile file) => FileStorageBackend<TSelf>.Load(file, null, null);

    /// <summary>Opens a guarded storage: its files name their owner, and a hash with the salt finds damage.</summary>
    public static Task<FileStorageBackend<TSelf>> Load(IFile file, string ownerId, byte[] salt) =>
        FileStorageBackend<TSelf>.Load(file, ownerId, salt);
}
