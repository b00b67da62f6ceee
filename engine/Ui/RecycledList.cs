using System.Numerics;

namespace Ludaro.Engine;

/// <summary>Where an entry comes to stand in the view; nearest means: no further than it takes to see all of it.</summary>
public enum ListPlace
{
    Nearest,
    Start,
    Middle,
    End,
}

/// <summary>
/// A long list of equal rows in a scroll view that keeps only as many alive as can be seen. Rows are copies of the template;
/// one that leaves the view is filled again for the entry that comes in.
/// </summary>
public class RecycledList<TRow> : IDisposable
{
    private readonly SceneObject template;
    private readonly Func<SceneObject, TRow> bind;
    private readonly Action<TRow>? take;
    private readonly Action<TRow>? release;
    private readonly Dictionary<int, (SceneObject Object, TRow Row)> shown = [];
    private readonly Stack<(SceneObject Object, TRow Row)> unused = new();
    private readonly List<int> leaving = [];
    private Action<TRow, int>? fill;

    /// <param name="view">Its content takes on the length of the whole list.</param>
    /// <param name="template">Stands where the first row shall stand; it is hidden.</param>
    /// <param name="bind">Makes what the program knows of a row from a new copy.</param>
    /// <param name="take">Prepares a row for an entry.</param>
    /// <param name="release">Takes off what filling attached.</param>
    public RecycledList(
        ScrollView view, SceneObject template, Func<SceneObject, TRow> bind, Action<TRow>? take = null, Action<TRow>? release = null)
    {
        (View, this.template, this.bind, this.take, this.release) = (view, template, bind, take, release);
        template.Active = false;
        view.Scrolled += Refresh;
        view.Object.Destroyed += Dispose;
    }

    /// <summary>Told of each row that has been filled for an entry.</summary>
    public event Action<int, TRow>? Shown;

    public ScrollView View { get; }

    public int Count { get; private set; }

    public float Spacing { get; set; }

    /// <summary>Room around all rows: left, bottom, right, top.</summary>
    public Vector4 Padding { get; set; }

    /// <summary>How many rows are kept beyond each end of the view.</summary>
    public int Spares { get; set; }

    /// <summary>How many rows exist.</summary>
    public int AliveCount => shown.Count + unused.Count;

    /// <summary>The rows in use, in the order of their entries.</summary>
    public IEnumerable<(int Index, TRow Row)> InSight => shown.OrderBy(entry => entry.Key).Select(entry => (entry.Key, entry.Value.Row));

    private bool IsVertical => View.Vertical;

    private float Step => (IsVertical ? template.Rect.Size.Y : template.Rect.Size.X) + Spacing;

    private float Room => IsVertical ? View.Object.Rect.Size.Y : View.Object.Rect.Size.X;

    private float Before => IsVertical ? Padding.W : Padding.X;

    private float After => IsVertical ? Padding.Y : Padding.Z;

    private float Offset => IsVertical ? View.Offset.Y : View.Offset.X;

    /// <summary>Shows a list of this length; each row is filled when its entry comes in sight.</summary>
    public void Show(int count, Action<TRow, int> fillRow)
    {
        Clear();
        (Count, fill) = (count, fillRow);
        var content = View.Content!.Rect;
        var length = Before + Math.Max(count * Step - Spacing, 0) + After;
        content.Size = IsVertical ? new Vector2(content.Size.X, length) : new Vector2(length, content.Size.Y);
        View.Offset = Vector2.Min(View.Offset, View.Farthest);
        Refresh();
    }

    /// <summary>The row of an entry, if it can be seen now.</summary>
    public bool TryGet(int index, out TRow row)
    {
        var found = shown.TryGetValue(index, out var entry);
        row = entry.Row;
        return found;
    }

    /// <summary>The offset of the view that brings an entry to its place, with some room between it and the edge.</summary>
    public Vector2 OffsetTo(int index, ListPlace place = ListPlace.Nearest, float space = 0)
    {
        var from = Before + index * Step;
        var to = from + Step - Spacing;
        var (first, last) = (from - space, to + space - Room);
        var wanted = place switch
        {
            ListPlace.Start => first,
            ListPlace.Middle => (from + to - Room) / 2,
            ListPlace.End => last,
            _ => Math.Min(Math.Max(Offset, last), first),
        };
        var offset = IsVertical ? new Vector2(View.Offset.X, wanted) : new Vector2(wanted, View.Offset.Y);
        return Vector2.Clamp(offset, Vector2.Zero, View.Farthest);
    }

    /// <summary>Brings an entry to its place at once.</summary>
    public void ScrollTo(int index, ListPlace place = ListPlace.Nearest, float space = 0)
    {
        View.Stop();
        View.Offset = OffsetTo(index, place, space);
    }

    public void Dispose()
    {
        View.Scrolled -= Refresh;
        View.Object.Destroyed -= Dispose;
        Clear();
        foreach (var (item, _) in unused)
            item.Destroy();
        unused.Clear();
        GC.SuppressFinalize(this);
    }

    private void Clear()
    {
        foreach (var index in shown.Keys.ToArray())
            Hide(index);
    }

    private void Refresh()
    {
        var offset = Offset - Before;
        var first = Math.Max((int)(offset / Step) - Spares, 0);
        var last = Math.Min((int)((offset + Room) / Step) + Spares, Count - 1);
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
                ShowEntry(index);
        }
    }

    private void ShowEntry(int index)
    {
        if (!unused.TryPop(out var entry))
        {
            var copy = template.Instantiate(View.Content);
            entry = (copy, bind(copy));
        }
        shown.Add(index, entry);
        var along = Before + index * Step;
        entry.Object.Rect.AnchoredPosition = template.Rect.AnchoredPosition
            + (IsVertical ? new Vector2(Padding.X, -along) : new Vector2(along, -Padding.W));
        entry.Object.Active = true;
        take?.Invoke(entry.Row);
        fill!(entry.Row, index);
        Shown?.Invoke(index, entry.Row);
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
