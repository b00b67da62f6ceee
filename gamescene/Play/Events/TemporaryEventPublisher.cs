using R3;

namespace GameScene;

/// <summary>Sends what is only to be seen and not to be kept, such as a moving cursor.</summary>
public interface ITemporaryEventPublisher<in T>
{
    void Send(T message);
}

/// <summary>Silent until the member has caught up with the game.</summary>
public sealed class TemporaryEventPublisher<T1, T2>(IEventQueue<T1> eventQueue, ReadOnlyReactiveProperty<bool> synced, Func<T2, T1> convert)
    : ITemporaryEventPublisher<T2>
    where T1 : class, IInGameEvent
{
    public void Send(T2 message)
    {
        if (synced.CurrentValue)
            eventQueue.Queue(convert(message));
    }
}
