namespace Ui;

/// <summary>An element set that is used again and again.</summary>
public interface IPoolableMappedObject : IMappedObject
{
    RectTransform LayoutRect { get; }

    void OnBeforeRent();

    void OnBeforeReturn();
}

/// <summary>Lends copies of an element set; those given back are used again before new ones are made.</summary>
public sealed class UiObjectPool<T>
    where T : class, IPoolableMappedObject
{
    private readonly T original;
    private readonly Queue<T> pool = new();

    public UiObjectPool(T original)
    {
        this.original = original;
        original.LayoutRect.Object.Active = false;
    }

    public IDisposableAsset<T> Rent()
    {
        if (!pool.TryDequeue(out var item))
            item = original.Duplicate();
        item.LayoutRect.Object.Active = true;
        item.LayoutRect.MoveToFront();
        item.OnBeforeRent();
        return new RentObject(this, item);
    }

    public void Return(T item)
    {
        item.OnBeforeReturn();
        item.LayoutRect.Object.Active = false;
        pool.Enqueue(item);
    }

    private sealed class RentObject(UiObjectPool<T> parent, T value) : IDisposableAsset<T>
    {
        private T? rented = value;

        public T Value => rented!;

        public void Dispose()
        {
            if (rented is not { } item)
                return;
            parent.Return(item);
            rented = null;
        }
    }
}
