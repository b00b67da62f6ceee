using Ludaro.Engine;

namespace VelkCore.Repository;

/// <summary>
/// A file on this machine. New content is written beside it, flushed to the disk and only then renamed over it: whatever ends the
/// program, the file holds the old content or the new one.
/// </summary>
public sealed class LocalFile : IFile
{
    private const string Temporary = ".temp";
    private const string Backup = ".back";
    private const string Unreadable = ".unreadable";
    private const string Turn = ".lock";
    private const int MostTries = 10;

    private readonly MainLoop loop = MainLoop.Current;
    private readonly string fullPath;

    public LocalFile(string fileLocation)
    {
        DebugPath = fileLocation;
        fullPath = Path.Combine(SaveDataDirectoryPath, fileLocation);
        var saveDataDirectory = Path.GetDirectoryName(fullPath);
        ArgumentException.ThrowIfNullOrEmpty(saveDataDirectory);
        Directory.CreateDirectory(saveDataDirectory);
    }

    /// <summary>Where all saves lie. Tests and tools choose a folder of their own, before the first file is made.</summary>
    public static string SaveDataDirectoryPath { get; set; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Ludaro",
        "SaveData");

    public string DebugPath { get; }

    public Task<bool> Exists() => Task.FromResult(File.Exists(fullPath));

    public Task<byte[]?> Load() => loop.OnWorker<byte[]?>(() => Read(fullPath));

    public Task Write(byte[] bytes) => loop.OnWorker(() => Replace(fullPath, bytes));

    public Task Change(Func<byte[]?, byte[]> change) => Task.Run(async () =>
    {
        using var turn = await TakeTurn();
        Replace(fullPath, change(File.Exists(fullPath) ? Read(fullPath) : null));
    });

    public Task<bool> CreateBackup() => loop.OnWorker(() =>
    {
        Replace(fullPath + Backup, Read(fullPath));
        return true;
    });

    public Task<IReadOnlyList<byte[]>> LoadCopies() => loop.OnWorker<IReadOnlyList<byte[]>>(() =>
        [.. new[] { fullPath + Temporary, fullPath + Backup }.Where(File.Exists).Select(Read)]);

    public Task SetAside() => loop.OnWorker(() => Move(fullPath, fullPath + Unreadable));

    /// <summary>Held by one copy of the program at a time. Who never gets it writes all the same.</summary>
    private async Task<FileStream?> TakeTurn()
    {
        for (var left = MostTries; left > 0; left--)
        {
            try
            {
                return File.Open(fullPath + Turn, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (Exception held) when (held is IOException or UnauthorizedAccessException)
            {
                await Task.Delay(100);
            }
        }
        return null;
    }

    private static void Replace(string path, byte[] bytes)
    {
        var temporary = path + Temporary;
        using (var file = File.OpenHandle(temporary, FileMode.Create, FileAccess.Write))
        {
            RandomAccess.Write(file, bytes, 0);
            RandomAccess.FlushToDisk(file);
        }
        Move(temporary, path);
    }

    private static void Move(string path, string target) => WhenFree(() => File.Move(path, target, overwrite: true));

    private static byte[] Read(string path)
    {
        byte[] bytes = [];
        WhenFree(() => bytes = File.ReadAllBytes(path));
        return bytes;
    }

    /// <summary>Other programs, which look for viruses or copy files, may hold a file for a moment; on Windows nobody can replace it then.</summary>
    private static void WhenFree(Action use)
    {
        for (var left = MostTries; ; left--)
        {
            try
            {
                use();
                return;
            }
            catch (Exception held) when (held is IOException or UnauthorizedAccessException && left > 1)
            {
                Thread.Sleep(100);
            }
        }
    }
}
