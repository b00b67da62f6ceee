/*
 * Loads the save files into the repository and decides whether the player's data may be used.
 * OpenSettings loads preferences and device settings without checks. OpenGuarded lets FindError
 * load and check the save data and the play record, and backs both up only if no error came back.
 * Otherwise it stores the error in the repository and returns false.
 */
using MessagePack;

namespace Zabo.Scene;

/// <summary>Opens the saves when the program starts. What is wrong with them stands in a <see cref="SaveDataValidationError"/>.</summary>
public static class SaveStorages
{
    private const string SaveData = "SaveData_v1";
    private const string PlayRecord = "PlayRecord_v1";

    /// <summary>The settings, which nothing guards.</summary>
    public static async Task OpenSettings(string userUniqueString)
    {
        Static.Repository.SetStorage(await PreferenceStorage.Load(
            await ZaboFileStorage.GetFileStorage(FileStorageType.Sync, userUniqueString, "Preference_v1")));
        Static.Repository.SetStorage(await DeviceSpecificStorage.Load(
            await ZaboFileStorage.GetFileStorage(FileStorageType.Local, userUniqueString, "DeviceSpecific_v1")));
    }

    /// <summary>The player's own data. Only when it is sound is it backed up, and may be written.</summary>
    public static async Task<bool> OpenGuarded(string userUniqueString)
    {
        // FindError also puts both storages into the repository, and BackUp takes them from there,
        // so it has to run first.
        if (await FindError(userUniqueString) is { } error)
        {
            Static.Repository.Save(new SaveDataValidationError(error));
            return false;
        }
        await BackUp<SaveDataStorage>();
        await BackUp<PlayRecordStorage>();
        return true;
    }

    /// <summary>Without room for a copy the program starts all the same.</summary>
    private static async Task BackUp<TStorage>()
        where TStorage : FileStorage<TStorage>
    {
        // Only file and access failures are caught; they are reported and OpenGuarded still
        // returns true. Any other exception goes on to the caller.
        try
        {
            await Backend<TStorage>().CreateBackup();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            MainLoop.Current.Report(failure);
            Static.Repository.Unwritten?.Invoke(failure);
        }
    }

    private static async Task<SaveDataValidationError.ErrorType?> FindError(string userUniqueString)
    {
        bool isSound;
        try
        {
            // The single & opens the second storage even when the first fails its check, so both
            // are in the repository afterwards. An exception from the first still skips the
            // second.
            isSound = await Open<SaveDataStorage>(userUniqueString, SaveData) & await Open<PlayRecordStorage>(userUniqueString, PlayRecord);
        }
        catch (Exception damage) when (damage is MessagePackSerializationException or ArgumentException)
        {
            return SaveDataValidationError.ErrorType.LoadError;
        }
        // The version is asked first: a save that is newer and also fails its checks is reported
        // as newer, not as invalid.
        return IsFromNewerVersion() ? SaveDataValidationError.ErrorType.NewVersionOfSavedData
            : isSound ? null
            : SaveDataValidationError.ErrorType.ValidationError;
    }

    private static async Task<bool> Open<TStorage>(string owner, string name)
        where TStorage : FileStorage<TStorage>
    {
        var file = await ZaboFileStorage.GetFileStorage(FileStorageType.Sync, owner, name);
        var storage = await FileStorage<TStorage>.Load(file, owner, ZaboFileStorage.DamageSalt);
        // Set before the checks, so even data that fails them can be read from the repository
        // afterwards.
        Static.Repository.SetStorage(storage);
        return storage.CheckHash() && storage.CheckOwnerId();
    }

    private static bool IsFromNewerVersion()
    {
        try
        {
            // Without a memo, or with equal versions, the save does not count as newer; only a
            // program version below the remembered one does.
            return Static.Repository.TryLoad(Tag<VersionMemo>.Type, out var memo)
                && ZaboCore.Version.ToInt(ZaboCore.Version.ApplicationVersion()) < ZaboCore.Version.ToInt(memo.Last);
        }
        catch (Exception damage) when (damage is FormatException or OverflowException or MessagePackSerializationException)
        {
            // A memo that can't be read proves nothing about the version, so the result of the
            // other checks stands.
            return false;
        }
    }

    private static FileStorageBackend<TStorage> Backend<TStorage>()
        where TStorage : FileStorage<TStorage> => (FileStorageBackend<TStorage>)Static.Repository.GetStorage<TStorage>();
}
