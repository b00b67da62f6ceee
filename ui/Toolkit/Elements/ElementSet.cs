using R3;

namespace Ui.UiElements;

/// <summary>What every element set begins with.</summary>
public abstract class ElementSet(UiMapper mapper) : IMappedObject
{
    public UiMapper Mapper { get; } = mapper;
    public SceneObject Root => Mapper.Root;
    public RectTransform LayoutRect => Root.Rect;
}

/// <summary>A row that is used for one entry after the other; what its window attaches to an entry ends with <see cref="Disposer"/>.</summary>
public abstract class RowElementSet(UiMapper mapper) : ElementSet(mapper), IListItem, IDisposer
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
