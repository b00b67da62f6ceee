/*
 * Keeps every pair in two dictionaries, one for each direction, so that either side is found by a
 * hash lookup. Add and Remove change both together, and lookups rely on the two holding the same
 * pairs. ToBimap fills a new one from a sequence.
 */
namespace VelkCore.Collections;

/// <summary>Pairs that can be looked up from either side; no value occurs twice on its side.</summary>
public sealed class Bimap<TL, TR>(int capacity = 0)
    where TL : notnull
    where TR : notnull
{
    private readonly Dictionary<TL, TR> left = new(capacity);
    private readonly Dictionary<TR, TL> right = new(capacity);

    public IEnumerable<TL> LeftKeys => left.Keys;

    public TR this[TL key] => left[key];

    public TL this[TR key] => right[key];

    public void Add(TL left, TR right)
    {
        // Both sides are checked before either is written, so a refused pair changes nothing. With
        // (1, "a") held, adding (2, "a") throws for the right side and leaves 2 absent from the
        // left.
        if (this.left.ContainsKey(left))
            throw new ArgumentException("left");
        if (this.right.ContainsKey(right))
            throw new ArgumentException("right");
        this.left.Add(left, right);
        this.right.Add(right, left);
    }

    /// <summary>
    /// The left entry yields its partner, which is the key to remove on the right. An unknown key
    /// gives false and leaves the right side alone.
    /// </summary>
    public bool Remove(TL left) => this.left.Remove(left, out var paired) && right.Remove(paired);

    public bool ContainsKey(TL key) => left.ContainsKey(key);

    public bool TryGetValue(TR key, out TL? value) => right.TryGetValue(key, out value);
}

public static class BimapExtensions
{
    public static Bimap<TL, TR> ToBimap<TSource, TL, TR>(
        this IEnumerable<TSource> source, Func<TSource, TL> leftSelector, Func<TSource, TR> rightSelector)
        where TL : notnull
        where TR : notnull
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(leftSelector);
        ArgumentNullException.ThrowIfNull(rightSelector);
        // The count only sets the initial capacity; a source that would have to be enumerated for
        // it starts at 0 and grows.
        var bimap = new Bimap<TL, TR>(source.TryGetNonEnumeratedCount(out var count) ? count : 0);
        foreach (var element in source)
            bimap.Add(leftSelector(element), rightSelector(element));
        return bimap;
    }
}
