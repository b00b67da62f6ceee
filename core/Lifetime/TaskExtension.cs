/*
 * Runs an asynchronous function for each element of a stream, with a cancellation source of its
 * own for each run. The variable latest always holds the newest source, which the next element or
 * the disposal of the handle ends.
 */
using Ludaro.Engine;
using R3;

namespace VelkCore;

public static class TaskExtension
{
    public static IDisposable SubscribeToTask<T>(this Observable<T> source, Func<T, CancellationToken, Task> taskFunc) =>
        source.SubscribeToTask(CancellationToken.None, taskFunc);

    /// <summary>Starts a task for each element and cancels the one before it, with all that it has left running: the latest wins.</summary>
    public static IDisposable SubscribeToTask<T>(
        this Observable<T> source, CancellationToken cancellationToken, Func<T, CancellationToken, Task> taskFunc)
    {
        // A placeholder, so that the first element has a predecessor to end.
        var latest = new CancellationTokenSource();
        var ended = false;
        var subscription = source.Subscribe(
            element =>
            {
                // Cancelling runs callbacks at once, so latest is replaced first: a callback that
                // leads back here finds the new source, not the one being ended.
                var before = latest;
                var own = latest = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken);
                End(before);
                Run(element, own.Token).Detach();
            },
            _ => ended = true);
        var handle = Disposable.Create(() =>
        {
            subscription.Dispose();
            // Once the stream has ended, disposing the handle leaves the last task running; only
            // the outer token still cancels it.
            if (!ended)
                End(latest);
        });
        cancellationToken.Register(handle.Dispose);
        return handle;

        async Task Run(T element, CancellationToken token) => await taskFunc(element, token);
    }

    private static void End(CancellationTokenSource source)
    {
        source.Cancel();
        source.Dispose();
    }
}
