/*
 * Turns the bytes of a save into a checked structure, both when a storage opens and when a writer
 * looks at what the file holds at that moment. Load acts on damage by restoring, setting aside or
 * failing, while ReadRecords changes nothing and answers null. Damage means that the decoding
 * failed or the salted hash doesn't match; an IOException isn't damage and goes to the caller.
 */
using MessagePack;

namespace VelkCore.Repository;

/// <summary>
/// Reads a save file. When it is damaged, a guarded one is read from its newest good copy, which takes its place; any other counts
/// as missing and is set aside.
/// </summary>
internal static class SaveFileReader
{
    /// <summary>The content of the file; nothing when there is none.</summary>
    public static async Task<FileStorageBinaryStructure?> Load(IFile file, byte[]? salt)
    {
        using var log = Core.LogWithStopwatch("FileStorageBackend", "FileLoad", ("Path", file.DebugPath));
        if (!await file.Exists())
        {
            log.Log(("Size", "0bytes"));
            return null;
        }
        try
        {
            var bytes = await file.Load();
            log.Log(("Size", $"{bytes?.Length ?? 0}bytes"));
            var save = bytes == null ? null : Decode(bytes);
            if (salt == null || save?.CheckHash(salt) == true)
                return save;
            // When no copy is good, a file that decodes but fails its hash is still handed over,
            // so that the backend's CheckHash can tell.
            if (await Restore(file, salt) is not { } good)
                return save;
            Core.Host.Loop.Report(new InvalidDataException($"{file.DebugPath} was damaged; its newest good copy takes its place."));
            return good;
        }
        catch (Exception damage) when (IsDamage(damage))
        {
            Core.Host.Loop.Report(new InvalidDataException($"{file.DebugPath} is damaged.", damage));
            if (salt == null)
            {
                await file.SetAside();
                return null;
            }
            if (await Restore(file, salt) is { } copy)
                return copy;
            // Guarded and without a good copy: the storage doesn't open, and the file stays where
            // it is.
            throw;
        }
    }

    /// <summary>The records of a sound file of this owner; nothing otherwise.</summary>
    public static Dictionary<string, byte[]>? ReadRecords(byte[]? bytes, string? ownerId, byte[]? salt)
    {
        var save = bytes == null ? null : TryDecode(bytes);
        return save != null && save.OwnerId == ownerId && (salt == null || save.CheckHash(salt)) ? save.OpenData() : null;
    }

    private static async Task<FileStorageBinaryStructure?> Restore(IFile file, byte[] salt)
    {
        if (await FindGoodCopy(file, salt) is not { } copy)
            return null;
        // The copy is already in memory, which matters because LocalFile writes through the same
        // .temp file that may have held it.
        await file.Write(copy);
        return Decode(copy);
    }

    private static async Task<byte[]?> FindGoodCopy(IFile file, byte[] salt)
    {
        var copies = await file.LoadCopies();
        // MaxBy gives null when no copy passes.
        return copies.Where(copy => TryDecode(copy)?.CheckHash(salt) == true).MaxBy(copy => TryDecode(copy)!.Saved);
    }

    private static FileStorageBinaryStructure? TryDecode(byte[] bytes)
    {
        try
        {
            return Decode(bytes);
        }
        catch (Exception damage) when (IsDamage(damage))
        {
            return null;
        }
    }

    private static FileStorageBinaryStructure? Decode(byte[] bytes)
    {
        var save = Records.Read<FileStorageBinaryStructure?>(bytes);
        // Called only for its exceptions: a missing list or two records of one name fail here,
        // where IsDamage recognises them, and not later in the backend.
        save?.OpenData();
        return save;
    }

    private static bool IsDamage(Exception failure) => failure is MessagePackSerializationException or ArgumentException;
}
