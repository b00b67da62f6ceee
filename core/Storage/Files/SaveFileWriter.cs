using System.Collections.Concurrent;
using System.Threading.Channels;
using Ludaro.Engine;

namespace VelkCore.Repository;

/// <summary>
/// Writes the states of one storage to its file, in their order and off the main thread. Only what has changed since the last state is
/// brought into the file: another copy of the program may have written there meanwhile.
/// </summary>
internal sealed class SaveFileWriter
{
    private static readonly TimeSpan TimeBetweenTries = TimeSpan.FromSeconds(3);

    private readonly Channel<(IReadOnlyList<KeyValuePair<string, byte[]>> Data, TaskCompletionSource<bool> Written)> queue =
        Channel.CreateUnbounded<(IReadOnlyList<KeyValuePair<string, byte[]>>, TaskCompletionSource<bool>)>(new() { SingleReader = true });

    private readonly IFile file;
    private readonly MainLoop loop;
    private readonly string? ownerId;
    private readonly byte[]? salt;
    private readonly ConcurrentDictionary<string, Type> types;
    private Dictionary<string, byte[]> last;

    /// <param name="loaded">What the file held when it was read.</param>
    /// <param name="types">Of the records that this program has changed.</param>
    public SaveFileWriter(
        IFile file, string? ownerId, byte[]? salt, MainLoop loop, Dictionary<string, byte[]> loaded,
        ConcurrentDictionary<string, Type> types)
    {
        (this.file, this.ownerId, this.salt, this.loop, last, this.types) = (file, ownerId, salt, loop, loaded, types);
        Task.Run(RunWriteJob);
    }

    /// <summary>Done when the file holds this state; a write that fails is this task's failure alone.</summary>
    public Task Write(IReadOnlyList<KeyValuePair<string, byte[]>> data)
    {
        var written = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        PendingWrites.Add(written.Task);
        queue.Writer.TryWrite((data, written));
        return loop.OnWorker(() => written.Task);
    }

    private async Task RunWriteJob()
    {
        await foreach (var (data, written) in queue.Reader.ReadAllAsync())
        {
            try
            {
                await WriteFile(data);
                written.SetResult(true);
            }
            catch (Exception failure)
            {
                loop.Report(failure);
                written.SetException(failure);
                await WriteLater(data);
            }
        }
    }

    /// <summary>The disk may have room again. A newer state holds this one too.</summary>
    private async Task WriteLater(IReadOnlyList<KeyValuePair<string, byte[]>> data)
    {
        while (!await IsNewerThere())
        {
            try
            {
                await WriteFile(data);
                return;
            }
            catch (Exception)
            {
                // It was reported when it was new.
            }
        }
    }

    private async Task<bool> IsNewerThere()
    {
        using var patience = new CancellationTokenSource(TimeBetweenTries);
        try
        {
            return await queue.Reader.WaitToReadAsync(patience.Token);
        }
        catch (OperationCanceledException)
        {
            return false;
        }
    }

    private async Task WriteFile(IReadOnlyList<KeyValuePair<string, byte[]>> data)
    {
        using var log = Core.LogWithStopwatch("FileStorageBackend", "FileWrite", ("Path", file.DebugPath));
        var own = new Dictionary<string, byte[]>(data);
        await file.Change(present =>
        {
            var records = SaveFileReader.ReadRecords(present, ownerId, salt) is { } theirs ? Merge(own, theirs) : data;
            var save = new FileStorageBinaryStructure
            {
                Version = "1.0.0",
                Saved = DateTimeOffset.UtcNow,
                Data = records,
                OwnerId = ownerId,
            };
            if (salt != null)
                save.Hash = save.ComputeHash(salt);
            var bytes = Records.Write(save);
            log.Log(("Size", $"{bytes.Length}bytes"));
            return bytes;
        });
        last = own;
    }

    private KeyValuePair<string, byte[]>[] Merge(Dictionary<string, byte[]> own, Dictionary<string, byte[]> theirs) =>
        [.. own.Keys.Union(theirs.Keys).Select(name => KeyValuePair.Create(name, RecordMerge.Merge(
            types.GetValueOrDefault(name), last.GetValueOrDefault(name), own.GetValueOrDefault(name), theirs.GetValueOrDefault(name))!))
            .Where(record => record.Value != null)];
}
