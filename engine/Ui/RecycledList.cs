using System.Numerics;

namespace Ludaro.Engine;

/// <summary>
/// A long list of equal rows in a scroll view that keeps only as many alive as can be seen. Rows are copies of the template;
/// one that leaves the view is filled again for the entry that comes in.
/// </summary>
public sealed class RecycledList<TRow> : IDisposable
{
    private readonly ScrollView view;
    private readonly SceneObject template;
    private readonly Func<SceneObject, TRow> bind;
    private readonly Action<TRow, int> fill;
    private readonly Action<TRow>? release;
    private readonly float spacing;
    private readonly Dictionary<int, (SceneObject Object, TRow Row)> shown = [];
    private readonly Stack<(SceneObject Object, TRow Row)> unused = new();
    private readonly List<int> leaving = [];

    /// <param name="view">Its content takes on the length of the whole list.</param>
    /// <param name="template">A child of the content; it is hidden.</param>
    /// <param name="bind">Makes what the program knows of a row from a new copy.</param>
    /// <param name="fill">Shows an entry in a row.</param>
    /// <param name="release">Takes off what filling attached.</param>
    public RecycledList(
        ScrollView view, SceneObject template, float spacing,
        Func<SceneObject, TRow> bind, Action<TRow, int> fill, Action<TRow>? release = null)
    {
        (this.view, this.template, this.spacing) = (view, template, spacing);
        (this.bind, this.fill, this.release) = (bind, fill, release);
        template.Active = false;
        view.Scrolled += Refresh;
    }

    public int Count { get; private set; }

    /// <summary>How many rows exist.</summary>
    public int AliveCount => shown.Count + unused.Count;

    private bool IsVertical => view.Vertical;

    private float Step => (IsVertical ? template.Rect.Size.Y : template.Rect.Size.X) + spacing;

    /// <summary>Shows a list of this length; all rows are filled anew.</summary>
    public void SetCount(int count)
    {
        foreach (var index in shown.Keys.ToArray())
            Hide(index);
        Count = count;
        var content = view.Content!.Rect;
        var length = Math.Max(count * Step - spacing, 0);
        content.Size = IsVertical ? new Vector2(content.Size.X, length) : new Vector2(length, content.Size.Y);
        view.Offset = Vector2.Min(view.Offset, view.Farthest);
        Refresh();
    }

    /// <summary>The row of an entry, if it can be seen now.</summary>
    public bool TryGet(int index, out TRow row)
    {
        var found = shown.TryGetValue(index, out var entry);
        row = entry.Row;
        return found;
    }

    /// <summary>Scrolls just as far as it takes to see the whole entry.</summary>
    public void Reveal(int index)
    {
        var (from, to) = (index * Step, (index + 1) * Step - spacing);
        var (offset, room) = IsVertical ? (view.Offset.Y, view.Object.Rect.Size.Y) : (view.Offset.X, view.Object.Rect.Size.X);
        var wanted = Math.Min(Math.Max(offset, to - room), from);
        view.Offset = IsVertical ? new Vector2(view.Offset.X, wanted) : new Vector2(wanted, view.Offset.Y);
    }

    public void Dispose()
    {
        view.Scrolled -= Refresh;
        foreach (var index in shown.Keys.ToArray())
            Hide(index);
        foreach (var (item, _) in unused)
            item.Destroy();
        unused.Clear();
    }

    private void Refresh()
    {
        var (offset, room) = IsVertical ? (view.Offset.Y, view.Object.Rect.Size.Y) : (view.Offset.X, view.Object.Rect.Size.X);
        var first = Math.Max((int)(offset / Step), 0);
        var last = Math.Min((int)((offset + room) / Step), Count - 1);
        leaving.Clear();
        foreach (var index in shown.Keys)
        {
            if (index < first || index > last)
                leaving.Add(index);
        }
        foreach (var index in leaving)
            Hide(index);
        for (var index = first; index <= last; index++)
        {
            if (!shown.ContainsKey(index))
                Show(index);
        }
    }

    private void Show(int index)
    {
        if (!unused.TryPop(out var entry))
        {
            var copy = template.Instantiate(template.Parent);
            entry = (copy, bind(copy));
        }
        shown.Add(index, entry);
        var place = template.Rect.AnchoredPosition;
        entry.Object.Rect.AnchoredPosition = IsVertical ? place - new Vector2(0, index * Step) : place + new Vector2(index * Step, 0);
        entry.Object.Active = true;
        fill(entry.Row, index);
    }

    private void Hide(int index)
    {
        if (!shown.Remove(index, out var entry))
            return;
        release?.Invoke(entry.Row);
        entry.Object.Active = false;
        unused.Push(entry);
    }
}
