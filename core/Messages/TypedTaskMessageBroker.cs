/*
 * Narrows a TaskMessageBroker to messages that derive from or implement T. The constraint works at
 * compile time only; delivery, order and locking are those of the inner broker.
 */
namespace VelkCore;

public interface ITypedTaskMessagePublisher<in T>
{
    Task PublishAsync<T2>(T2 message, CancellationToken cancellationToken = default)
        where T2 : T;
}

public interface ITypedTaskMessageReceiver<in T>
{
    IDisposable Subscribe<T2>(Func<T2, CancellationToken, Task> asyncMessageReceiver)
        where T2 : T;
}

public interface ITypedTaskMessageBroker<in T> : ITypedTaskMessagePublisher<T>, ITypedTaskMessageReceiver<T>;

/// <summary>A <see cref="TaskMessageBroker"/> for one family of messages.</summary>
public sealed class TypedTaskMessageBroker<T> : ITypedTaskMessageBroker<T>, IDisposable
{
    /// <summary>
    /// An instance of its own rather than the shared Default, so disposing it ends the
    /// subscriptions of this family alone.
    /// </summary>
    private readonly TaskMessageBroker messageBroker = new();

    public Task PublishAsync<T2>(T2 message, CancellationToken cancellationToken = default)
        where T2 : T => messageBroker.PublishAsync(message, cancellationToken);

    public IDisposable Subscribe<T2>(Func<T2, CancellationToken, Task> asyncMessageReceiver)
        where T2 : T => messageBroker.Subscribe(asyncMessageReceiver);

    /// <summary>
    /// Afterwards PublishAsync and Subscribe throw ObjectDisposedException, while handles given out
    /// earlier can still be disposed.
    /// </summary>
    public void Dispose() => messageBroker.Dispose();
}
