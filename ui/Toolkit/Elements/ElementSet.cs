using R3;

namespace Ui.UiElements;

/// <summary>What every element set begins with.</summary>
public abstract class ElementSet : IMappedObject
{
    protected ElementSet()
    {
    }

    protected ElementSet(UiMapper mapper) => (Mapper, Root) = (mapper, mapper.Root);

    public UiMapper Mapper { get; private set; } = null!;
    public SceneObject Root { get; private set; } = null!;
    public RectTransform LayoutRect => Root.Rect;

    public virtual void Initialize(UiMapper mapper) => (Mapper, Root) = (mapper, mapper.Root);
}

/// <summary>A row that is used for one entry after the other; what its window attaches to an entry ends with <see cref="Disposer"/>.</summary>
public abstract class RowElementSet : ElementSet, IListItem, IDisposer
{
    /// <summary>There is one only while the row shows an entry.</summary>
    public CompositeDisposable Disposer { get; private set; } = null!;

    public virtual void Activate() => Disposer = [];

    public virtual void Deactivate()
    {
        Disposer.Dispose();
        Disposer = null!;
    }
}
