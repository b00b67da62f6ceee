using Ludaro.Engine;

namespace VelkUi;

/// <summary>A few copies of a set, placed by a layouter. The original itself is hidden.</summary>
public sealed class UiLayout<T>
    where T : IMappedObject
{
    private readonly List<T> elements = [];
    private readonly ILayouter? layouter;

    /// <param name="layouter">Without one the copies stay where they are put.</param>
    public UiLayout(T original, ILayouter? layouter = null)
    {
        (Original, this.layouter) = (original, layouter);
        original.Mapper.Root.Active = false;
        original.Mapper.Root.Destroyed += Clear;
    }

    public T Original { get; }

    public IReadOnlyList<T> Elements => elements;

    /// <summary>Begins a new row of copies, or goes on with the present one; all are placed when the edit is disposed.</summary>
    public Editor Edit(bool clear = true)
    {
        if (clear)
            Clear();
        return new Editor(this);
    }

    private void Clear()
    {
        foreach (var element in elements)
        {
            (element as IListItem)?.Deactivate();
            var root = element.Mapper.Root;
            root.Active = false;
            root.Destroy();
        }
        elements.Clear();
    }

    public readonly struct Editor(UiLayout<T> layout) : IDisposable
    {
        public T Create()
        {
            var element = layout.Original.Duplicate();
            element.Mapper.Root.Active = true;
            (element as IListItem)?.Activate();
            layout.elements.Add(element);
            return element;
        }

        public void Dispose() =>
            layout.layouter?.Layout(layout.Original.Mapper, [.. layout.elements.Select(element => element.Mapper)]);
    }
}
