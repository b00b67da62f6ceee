using System.Security.Cryptography;
using MessagePack;

namespace VelkCore.Repository;

/// <summary>What a save file holds: the records of one storage, each in its own bytes, and what tells whether they are whole.</summary>
[MessagePackObject]
public sealed class FileStorageBinaryStructure
{
    public const int HashSize = 32;

    [Key(0)]
    public string? Version { get; set; }

    [Key(1)]
    public DateTimeOffset Saved { get; set; }

    /// <summary>Each record by the name of its type.</summary>
    [Key(2)]
    public IReadOnlyList<KeyValuePair<string, byte[]>>? Data { get; set; }

    [Key(3)]
    public string? OwnerId { get; set; }

    [Key(4)]
    public byte[]? Hash { get; set; }

    /// <summary>The records to work with. A file without a list of them, or with two of one name, is damaged.</summary>
    public Dictionary<string, byte[]> OpenData() => new(Data!);

    public FileStorageBinaryStructure Clone() => (FileStorageBinaryStructure)MemberwiseClone();

    /// <summary>The digest of the file as it is written, but with the salt in the place of the hash.</summary>
    public byte[] ComputeHash(byte[] salt)
    {
        var salted = Clone();
        salted.Hash = salt;
        return SHA256.HashData(Records.Write(salted));
    }

    public bool CheckHash(byte[]? salt) =>
        salt != null && Hash?.Length == HashSize && Hash.AsSpan().SequenceEqual(ComputeHash(salt));
}
