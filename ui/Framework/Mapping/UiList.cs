using Ludaro.Engine;

namespace VelkUi;

/// <summary>
/// A scrolling list, vertical or horizontal like its scroll view, of which only the entries in sight exist. They are copies of the
/// original and are used again and again. Spacing and margins are those of the layout group on the content.
/// </summary>
public sealed class UiList<T> : RecycledList<T>
    where T : class, IMappedObject
{
    private readonly List<Action<T>> contents = [];

    public UiList(ScrollView view, T original)
        : base(
            view, original.Mapper.Root, UiMapper.Map<T>,
            static row => (row as IListItem)?.Activate(), static row => (row as IListItem)?.Deactivate())
    {
        Original = original;
        if (view.Content?.Get<LayoutGroup>() is { } group)
        {
            group.Enabled = false;
            (Spacing, Padding) = (group.Spacing, group.Padding);
        }
    }

    /// <summary>What entries are copied from; changes to it show in those made later.</summary>
    public T Original { get; }

    /// <summary>
    /// Begins a new list, which is shown when the edit is disposed. A long list of equal entries is shorter to make with
    /// <see cref="RecycledList{TRow}.Show"/>.
    /// </summary>
    public Editor Edit()
    {
        contents.Clear();
        return new Editor(this);
    }

    public readonly struct Editor(UiList<T> list) : IDisposable
    {
        /// <summary>Adds an entry; the action fills it each time it comes in sight.</summary>
        public void Add(Action<T> fill) => list.contents.Add(fill);

        public void Dispose()
        {
            var contents = list.contents;
            list.Show(contents.Count, (row, index) => contents[index](row));
        }
    }
}
