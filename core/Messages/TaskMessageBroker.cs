/*
 * Keeps a list of receivers for each message type and calls them when a message of that type is
 * published. Subscribe adds a receiver and returns a handle that removes it again. One lock on the
 * dictionary guards the lists and the disposed flag, but receivers run outside it.
 */
namespace VelkCore;

public interface ITaskMessageBroker;

/// <summary>Brings a message to everyone who subscribed for exactly its type, and waits for them all.</summary>
public sealed class TaskMessageBroker : ITaskMessageBroker, IDisposable
{
    /// <summary>
    /// Only Subscribe adds to a list, and under its own T, which is why the cast in PublishAsync
    /// holds.
    /// </summary>
    private readonly Dictionary<Type, List<Delegate>> notifiers = [];
    private bool isDisposed;

    public static ITaskMessageBroker Default { get; } = new TaskMessageBroker();

    public void Dispose()
    {
        lock (notifiers)
        {
            isDisposed = true;
            notifiers.Clear();
        }
    }

    /// <summary>Receivers are called in the order of their subscriptions; one that throws at once ends the call.</summary>
    public Task PublishAsync<T>(T message, CancellationToken cancellationToken = default)
    {
        Delegate[] receivers;
        lock (notifiers)
        {
            ThrowIfDisposed();
            if (!notifiers.TryGetValue(typeof(T), out var list))
                return Task.CompletedTask;
            // Copied under the lock, so a receiver may subscribe or unsubscribe while the message
            // goes round; that takes effect from the next message on.
            receivers = [.. list];
        }
        // A list can be empty here, because unsubscribing leaves it in the dictionary. With
        // several receivers, a task that fails later does not stop the others: WhenAll waits for
        // them all.
        return receivers.Length switch
        {
            0 => Task.CompletedTask,
            1 => Call(receivers[0]),
            _ => Task.WhenAll([.. receivers.Select(Call)]),
        };

        Task Call(Delegate receiver) => ((Func<T, CancellationToken, Task>)receiver)(message, cancellationToken);
    }

    public IDisposable Subscribe<T>(Func<T, CancellationToken, Task> asyncMessageReceiver)
    {
        lock (notifiers)
        {
            ThrowIfDisposed();
            if (!notifiers.TryGetValue(typeof(T), out var list))
                notifiers.Add(typeof(T), list = []);
            list.Add(asyncMessageReceiver);
        }
        return new Subscription<T>(this, asyncMessageReceiver);
    }

    private void ThrowIfDisposed()
    {
        if (isDisposed)
            throw new ObjectDisposedException(nameof(TaskMessageBroker));
    }

    private sealed class Subscription<T>(TaskMessageBroker parent, Func<T, CancellationToken, Task> asyncMessageReceiver) : IDisposable
    {
        /// <summary>
        /// The same delegate may be subscribed twice and then stands in the list twice. Without
        /// this flag, disposing one handle twice would remove the other subscription's entry too.
        /// </summary>
        private bool isOver;

        public void Dispose()
        {
            lock (parent.notifiers)
            {
                if (!isOver && parent.notifiers.TryGetValue(typeof(T), out var list))
                    list.Remove(asyncMessageReceiver);
                isOver = true;
            }
        }
    }
}
