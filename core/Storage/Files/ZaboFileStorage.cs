using VelkCore.Repository;

namespace ZaboCore;

public enum FileStorageType
{
    /// <summary>The save follows the user from device to device, as far as the platform offers it.</summary>
    Sync,

    /// <summary>The save stays on this device.</summary>
    Local,
}

public static class ZaboFileStorage
{
    /// <summary>
    /// For the hash of the guarded saves. It ships with the program: it finds damage and protects no secret. Another one would make
    /// all existing saves count as damaged.
    /// </summary>
    public static byte[] DamageSalt => "Ludaro finds damage, no secrets."u8.ToArray();

    /// <summary>Chooses where a save lives, for the whole run.</summary>
    public static async Task<IFile> GetFileStorage(FileStorageType type, string userUniqueString, string fileLocation)
    {
        if (type == FileStorageType.Sync && PlatformSavedGames.Service?.IsSignedIn == true)
            return new AndroidPlayGamesSavedGameFile(fileLocation);
        if (!Enum.IsDefined(type))
            throw new ArgumentOutOfRangeException(null, $"Unknown type {type}");
        return new LocalFile(Path.Combine(userUniqueString, type.ToString(), fileLocation + ".bin"));
    }
}
