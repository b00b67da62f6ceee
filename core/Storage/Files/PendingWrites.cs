using System.Collections.Concurrent;

namespace VelkCore.Repository;

/// <summary>What is on its way to a file or to the platform. The program waits for it before it ends.</summary>
public static class PendingWrites
{
    private static readonly ConcurrentDictionary<Task, bool> Writes = new();

    public static void Add(Task write)
    {
        var end = write.ContinueWith(static _ => { }, TaskScheduler.Default);
        Writes[end] = true;
        end.ContinueWith(static end => Writes.TryRemove(end, out _), TaskScheduler.Default);
    }

    /// <summary>Waits until everything has arrived or failed; false when the patience ends first.</summary>
    public static bool Finish(TimeSpan patience) => Task.WaitAll([.. Writes.Keys], patience);
}
