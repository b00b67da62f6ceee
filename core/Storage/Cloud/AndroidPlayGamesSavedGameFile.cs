using Ludaro.Engine;

namespace VelkCore.Repository;

/// <summary>
/// A save that the platform's game service keeps. What is written is held here until the service has it: after a failure the newest
/// content is tried again.
/// </summary>
public sealed class AndroidPlayGamesSavedGameFile(string fileLocation) : IFile, IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private readonly ISavedGames service = PlatformSavedGames.Service!;
    private readonly MainLoop loop = MainLoop.Current;
    private readonly SemaphoreSlim semaphore = new(1, 1);
    private readonly Lock newestLock = new();
    private byte[]? newest;
    private Task delivery = Task.CompletedTask;
    private TimeSpan lastSaveTimeFromApplicationLaunch;

    public string DebugPath => $"GooglePlayGamesCloudSave/{fileLocation}";

    internal static TimeSpan RetryPause { get; set; } = TimeSpan.FromSeconds(5);

    public async Task<bool> Exists() => (await PlatformSavedGames.FetchAllSaves()).Any(game => game.FileName == fileLocation);

    public async Task<byte[]?> Load()
    {
        if (!await semaphore.WaitAsync(Patience))
            throw new TimeoutException();
        try
        {
            var (status, bytes) = await service.ReadData(await FetchMetaData());
            Exception.ThrowUnlessSuccess(status);
            return bytes is { Length: 0 } ? null : bytes;
        }
        finally
        {
            semaphore.Release();
        }
    }

    /// <summary>Done when the service has this content or a newer one. A caller waits half a minute at most; the attempts go on.</summary>
    public Task Write(byte[] bytes)
    {
        lock (newestLock)
        {
            if (newest == null)
                PendingWrites.Add(delivery = Task.Run(Deliver));
            newest = bytes;
            return delivery.WaitAsync(Patience);
        }
    }

    public Task<bool> CreateBackup() => Task.FromResult(false);

    public Task<IReadOnlyList<byte[]>> LoadCopies() => Task.FromResult<IReadOnlyList<byte[]>>([]);

    public async Task SetAside()
    {
        if (await Load() is { } bytes)
            await new AndroidPlayGamesSavedGameFile(fileLocation + ".unreadable").Write(bytes);
    }

    /// <summary>The last write still arrives.</summary>
    public void Dispose() => delivery.ContinueWith(_ => semaphore.Dispose(), TaskScheduler.Default);

    private async Task Deliver()
    {
        byte[]? delivered = null;
        while (TakeNext(delivered) is { } bytes)
        {
            if (await TryWrite(bytes))
                delivered = bytes;
            else
                await Task.Delay(RetryPause);
        }
    }

    /// <summary>The newest content, or nothing when it is the one already delivered.</summary>
    private byte[]? TakeNext(byte[]? delivered)
    {
        lock (newestLock)
            return newest == delivered ? newest = null : newest;
    }

    private async Task<bool> TryWrite(byte[] bytes)
    {
        await semaphore.WaitAsync();
        try
        {
            await WriteJob(bytes);
            return true;
        }
        catch (System.Exception failure)
        {
            loop.Report(failure);
            return false;
        }
        finally
        {
            semaphore.Release();
        }
    }

    /// <summary>Where versions of several devices conflict the one played longest wins, so each write adds the time since the last.</summary>
    private async Task WriteJob(byte[] bytes)
    {
        var game = await FetchMetaData();
        var time = TimeSpan.FromSeconds(Core.Time);
        var played = game.TotalPlayedTime + (time - lastSaveTimeFromApplicationLaunch);
        var (status, _) = await service.CommitUpdate(game, new(played, DateTimeOffset.UtcNow.ToString("O")), bytes);
        Exception.ThrowUnlessSuccess(status);
        lastSaveTimeFromApplicationLaunch = time;
    }

    private async Task<ISavedGames.Metadata> FetchMetaData()
    {
        var (status, game) = await service.OpenWithAutomaticConflictResolution(
            fileLocation, ISavedGames.DataSource.CacheOrNetwork, ISavedGames.ConflictStrategy.LongestPlayedTime);
        Exception.ThrowUnlessSuccess(status);
        return game!;
    }

    /// <summary>An answer of the game service other than success.</summary>
    public sealed class Exception(string message) : System.Exception(message)
    {
        internal static void ThrowUnlessSuccess(ISavedGames.Status status)
        {
            if (status != ISavedGames.Status.Success)
                throw new Exception(status.ToString());
        }
    }
}
