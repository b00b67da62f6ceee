using Ludaro.Engine;
using R3;

namespace VelkCore;

public static class TaskExtension
{
    public static IDisposable SubscribeToTask<T>(this Observable<T> source, Func<T, CancellationToken, Task> taskFunc) =>
        source.SubscribeToTask(CancellationToken.None, taskFunc);

    /// <summary>Starts a task for each element and cancels the one before it: the latest wins.</summary>
    public static IDisposable SubscribeToTask<T>(
        this Observable<T> source, CancellationToken cancellationToken, Func<T, CancellationToken, Task> taskFunc)
    {
        var current = new ReusableCancellationToken();
        var ended = false;
        var subscription = source.Subscribe(
            element =>
            {
                current.Cancel();
                Run(element, current.Token).Detach();
            },
            _ => ended = true);
        var handle = Disposable.Create(() =>
        {
            subscription.Dispose();
            if (!ended)
                current.Cancel();
        });
        cancellationToken.Register(handle.Dispose);
        return handle;

        async Task Run(T element, CancellationToken latest)
        {
            using var linked = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken, latest);
            await taskFunc(element, linked.Token);
        }
    }
}
