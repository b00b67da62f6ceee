namespace VelkCore;

public interface IVisitor<in TElement>
{
    void Visit<T>(T value)
        where T : TElement;
}

/// <summary>Holds an element under its base type and hands it to a visitor as what it really is.</summary>
public sealed class Acceptor<TElement>
    where TElement : class
{
    private readonly IAcceptor acceptor;

    private Acceptor(IAcceptor acceptor) => this.acceptor = acceptor;

    private interface IAcceptor
    {
        void Accept(IVisitor<TElement> visitor);
    }

    public static Acceptor<TElement> GenerateFromBaseType(TElement element) =>
        new((IAcceptor)ConcreteType.Create(typeof(ConcreteAcceptor<>), typeof(TElement), element));

    public void Accept(IVisitor<TElement> visitor) => acceptor.Accept(visitor);

    private sealed class ConcreteAcceptor<TRealElement>(TRealElement value) : IAcceptor
        where TRealElement : TElement
    {
        public void Accept(IVisitor<TElement> visitor) => visitor.Visit(value);
    }
}

/// <summary>Builds a generic holder for the class that an element really has.</summary>
internal static class ConcreteType
{
    public static object Create(Type holder, Type element, object value) =>
        Activator.CreateInstance(holder.MakeGenericType(element, value.GetType()), value)!;
}
