using System.Threading.Channels;
using Ludaro.Engine;

namespace VelkCore.Repository;

/// <summary>Writes the states of one storage to its file, in their order and off the main thread.</summary>
internal sealed class SaveFileWriter
{
    private readonly Channel<(IReadOnlyList<KeyValuePair<string, byte[]>> Data, TaskCompletionSource Written)> queue =
        Channel.CreateUnbounded<(IReadOnlyList<KeyValuePair<string, byte[]>>, TaskCompletionSource)>(new() { SingleReader = true });

    private readonly IFile file;
    private readonly string? ownerId;
    private readonly byte[]? salt;

    public SaveFileWriter(IFile file, string? ownerId, byte[]? salt, MainLoop loop)
    {
        (this.file, this.ownerId, this.salt) = (file, ownerId, salt);
        Task.Run(() => RunWriteJob(loop));
    }

    /// <summary>Done when the file holds this state; a write that fails is this task's failure alone.</summary>
    public Task Write(IReadOnlyList<KeyValuePair<string, byte[]>> data)
    {
        var written = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        PendingWrites.Add(written.Task);
        queue.Writer.TryWrite((data, written));
        return written.Task;
    }

    private async Task RunWriteJob(MainLoop loop)
    {
        await foreach (var (data, written) in queue.Reader.ReadAllAsync())
        {
            try
            {
                await WriteFile(data);
                written.SetResult();
            }
            catch (Exception failure)
            {
                loop.Report(failure);
                written.SetException(failure);
            }
        }
    }

    private async Task WriteFile(IReadOnlyList<KeyValuePair<string, byte[]>> data)
    {
        using var log = Core.LogWithStopwatch("FileStorageBackend", "FileWrite", ("Path", file.DebugPath));
        var save = new FileStorageBinaryStructure { Version = "1.0.0", Saved = DateTimeOffset.UtcNow, Data = data, OwnerId = ownerId };
        if (salt != null)
            save.Hash = save.ComputeHash(salt);
        var bytes = Records.Write(save);
        log.Log(("Size", $"{bytes.Length}bytes"));
        await file.Write(bytes);
    }
}
