/*
 * An element held under its base type reaches an asynchronous visitor with its runtime class as
 * the type argument. GenerateFromBaseType picks that class once by reflection; afterwards Accept
 * is an ordinary interface call that returns the visitor's own task.
 */
namespace VelkCore;

public interface IAsyncVisitor<in TElement>
{
    Task Visit<T>(T value, CancellationToken cancellationToken)
        where T : TElement;
}

/// <summary>As <see cref="Acceptor{TElement}"/>, for visitors that take their time.</summary>
public sealed class AsyncAcceptor<TElement>
    where TElement : class
{
    private readonly IAsyncAcceptor acceptor;

    private AsyncAcceptor(IAsyncAcceptor acceptor) => this.acceptor = acceptor;

    private interface IAsyncAcceptor
    {
        Task Accept(IAsyncVisitor<TElement> visitor, CancellationToken cancellationToken);
    }

    /// <summary>
    /// The nested class also carries the outer TElement, so ConcreteType.Create fills in two type
    /// arguments: TElement, then the element's class. A null element throws there, at GetType.
    /// </summary>
    public static AsyncAcceptor<TElement> GenerateFromBaseType(TElement element) =>
        new((IAsyncAcceptor)ConcreteType.Create(typeof(ConcreteAsyncAcceptor<>), typeof(TElement), element));

    public Task Accept(IAsyncVisitor<TElement> visitor, CancellationToken cancellationToken) =>
        acceptor.Accept(visitor, cancellationToken);

    private sealed class ConcreteAsyncAcceptor<TRealElement>(TRealElement value) : IAsyncAcceptor
        where TRealElement : TElement
    {
        public Task Accept(IAsyncVisitor<TElement> visitor, CancellationToken cancellationToken) =>
            visitor.Visit(value, cancellationToken);
    }
}
