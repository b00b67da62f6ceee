/*
 * Keeps the items bottom first in a list, so that putting and popping work at its end, while the
 * indexer and the enumeration show them top first.
 */
using System.Collections;

namespace Game.Krandel;

/// <summary>Seen from above: the top is the first.</summary>
public interface IReadOnlyPile<out T> : IReadOnlyList<T>
{
    T Top { get; }
}

public sealed class Pile<T> : IReadOnlyPile<T>
{
    private readonly List<T> fromBottom = [];

    public int Count => fromBottom.Count;

    /// <summary>
    /// Throws on an empty pile, and so does Pop, before it removes anything.
    /// </summary>
    public T Top => fromBottom[^1];

    /// <summary>
    /// Of three items, index 0 reads slot 2, the last one put.
    /// </summary>
    public T this[int index] => fromBottom[Count - 1 - index];

    public T Pop()
    {
        var top = Top;
        fromBottom.RemoveAt(Count - 1);
        return top;
    }

    public void Put(T item) => fromBottom.Add(item);

    /// <summary>One after the other: the last becomes the top.</summary>
    public void Put(IEnumerable<T> items) => fromBottom.AddRange(items);

    public void Clear() => fromBottom.Clear();

    public IEnumerator<T> GetEnumerator() => Enumerable.Reverse(fromBottom).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
