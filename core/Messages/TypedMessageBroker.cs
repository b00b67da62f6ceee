/*
 * Holds one R3 subject for each message type; Receive creates it on first demand and Publish
 * pushes into it synchronously. A message whose type nobody has asked for is dropped.
 */
using R3;

namespace VelkCore;

public interface ITypedMessagePublisher<in T>
{
    void Publish<T2>(T2 message)
        where T2 : T;
}

public interface ITypedMessageReceiver<in T>
{
    Observable<T2> Receive<T2>()
        where T2 : T;
}

/// <summary>Brings messages of one family at once to those who observe exactly their type.</summary>
public sealed class TypedMessageBroker<T> : ITypedMessagePublisher<T>, ITypedMessageReceiver<T>, IDisposable
{
    private readonly Dictionary<Type, IDisposable> subjects = [];

    public void Publish<T2>(T2 message)
        where T2 : T
    {
        // The static type decides: a message passed as a variable of a base type reaches the
        // observers of that base type, not those of its runtime type.
        if (subjects.TryGetValue(typeof(T2), out var subject))
            ((Subject<T2>)subject).OnNext(message);
    }

    public Observable<T2> Receive<T2>()
        where T2 : T
    {
        if (!subjects.TryGetValue(typeof(T2), out var subject))
            subjects.Add(typeof(T2), subject = new Subject<T2>());
        return (Subject<T2>)subject;
    }

    public void Dispose()
    {
        foreach (var subject in subjects.Values)
            subject.Dispose();
        subjects.Clear();
    }
}
