namespace VelkCore.Repository;

/// <summary>The place of one save.</summary>
public interface IFile
{
    /// <summary>The place as notes about it show it.</summary>
    string DebugPath { get; }

    Task<bool> Exists();

    Task<byte[]?> Load();

    /// <summary>Replaces the whole content; done when the new one is safe.</summary>
    Task Write(byte[] bytes);

    /// <summary>
    /// Makes the new content from the present one, while no other copy of the program writes. Nothing stands for a content that isn't known.
    /// </summary>
    Task Change(Func<byte[]?, byte[]> change) => Write(change(null));

    Task<bool> CreateBackup();

    /// <summary>What else is left of this save, for the day when the file itself is damaged.</summary>
    Task<IReadOnlyList<byte[]>> LoadCopies();

    /// <summary>Keeps what can't be read under another name, so that a new file doesn't replace it.</summary>
    Task SetAside();
}
