using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using Ludaro.Engine;
using MessagePack;

namespace VelkCore.Repository;

/// <summary>
/// The records of one storage. Each is decoded when it is first asked for, and the same object is served until a commit replaces it:
/// whoever changes a loaded record commits it.
/// </summary>
public sealed class FileStorageBackend<TStorage> : ICommitModifiableStorageBackend<TStorage>, IReadableStorageBackend<TStorage>
    where TStorage : IReadableStorage, ICommitModifiableStorage
{
    private readonly FileStorageBinaryStructure? rawData;
    private readonly string? ownerId;
    private readonly byte[]? salt;
    private readonly IFile file;
    private readonly SaveFileWriter writer;
    private readonly Dictionary<string, byte[]> data;
    private readonly Dictionary<string, object> cache = [];
    private readonly ConcurrentDictionary<string, Type> types = new();

    private FileStorageBackend(FileStorageBinaryStructure? rawData, IFile file, string? ownerId, byte[]? salt, MainLoop loop)
    {
        (this.rawData, this.file, this.ownerId, this.salt) = (rawData, file, ownerId, salt);
        data = rawData?.OpenData() ?? [];
        writer = new SaveFileWriter(file, ownerId, salt, loop, new(data), types);
    }

    public static async Task<FileStorageBackend<TStorage>> Load(IFile file, string? ownerId, byte[]? salt)
    {
        if (salt != null && salt.Length != FileStorageBinaryStructure.HashSize)
            throw new ArgumentException("salt != null && salt.Length != 32");
        var loop = MainLoop.Current;
        return new FileStorageBackend<TStorage>(await SaveFileReader.Load(file, salt), file, ownerId, salt, loop);
    }

    /// <summary>Whether the file, as it was loaded, belongs to the owner of this storage.</summary>
    public bool CheckOwnerId() => rawData == null || rawData.OwnerId == ownerId;

    /// <summary>Whether the file, as it was loaded, is whole.</summary>
    public bool CheckHash() => rawData == null || rawData.CheckHash(salt);

    /// <summary>Copies the file; false when there was none.</summary>
    public Task<bool> CreateBackup() => rawData == null ? Task.FromResult(false) : file.CreateBackup();

    public bool TryLoad<T>([MaybeNullWhen(false)] out T value)
        where T : IStorable<T, TStorage>
    {
        byte[]? bytes;
        lock (data)
        {
            if (!data.TryGetValue(typeof(T).Name, out bytes))
            {
                value = default;
                return false;
            }
            if (cache.TryGetValue(typeof(T).Name, out var cached))
            {
                value = (T)cached;
                return true;
            }
        }
        try
        {
            value = Records.Read<T>(bytes);
        }
        catch (MessagePackSerializationException) when (salt == null)
        {
            // Nothing guards this storage, so a damaged record counts as missing, like a damaged file.
            value = default;
            return false;
        }
        lock (data)
        {
            if (data[typeof(T).Name] == bytes)
                cache[typeof(T).Name] = value;
        }
        return true;
    }

    /// <summary>The new records are served at once; the task is done when the file holds them.</summary>
    public Task Commit(IReadOnlyList<ICommitCommand<TStorage>> commands)
    {
        var processor = new CommandProcessor(types);
        foreach (var command in commands)
            command.Apply(processor);
        lock (data)
        {
            foreach (var (name, (bytes, value)) in processor.Updates)
                (data[name], cache[name]) = (bytes, value);
            return writer.Write([.. data]);
        }
    }

    private sealed class CommandProcessor(ConcurrentDictionary<string, Type> types) : ICommitStorageController<TStorage>
    {
        public Dictionary<string, (byte[] Bytes, object Value)> Updates { get; } = [];

        public void Save<TValue>(TValue value)
            where TValue : IStorable<TValue, TStorage>
        {
            types[typeof(TValue).Name] = typeof(TValue);
            Updates[typeof(TValue).Name] = (Records.Write(value), value);
        }
    }
}
