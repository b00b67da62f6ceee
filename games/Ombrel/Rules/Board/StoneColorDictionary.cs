/*
 * Keeps one value per colour in an array indexed by the colour's number, behind the interface of a
 * read-only dictionary. Each colour has its entry from the start, so counts begin at 0 and nothing
 * has to be added first. That works only while the numbers of StoneColor run from 0 without gaps.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Game.Ombrel;

/// <summary>A value for each colour.</summary>
public sealed class StoneColorDictionary<T> : IReadOnlyDictionary<StoneColor, T>
    where T : struct
{
    private readonly T[] values = new T[Constant.Colors.Count];

    public int Count => values.Length;

    public IEnumerable<StoneColor> Keys => Constant.Colors;

    public IEnumerable<T> Values => values;

    /// <summary>
    /// A number outside the enum has no slot and throws here, also when it comes through
    /// TryGetValue.
    /// </summary>
    public T this[StoneColor color]
    {
        get => values[(int)color];
        set => values[(int)color] = value;
    }

    public bool ContainsKey(StoneColor key) => true;

    public bool TryGetValue(StoneColor key, [MaybeNullWhen(false)] out T value)
    {
        value = this[key];
        return true;
    }

    public IEnumerator<KeyValuePair<StoneColor, T>> GetEnumerator() =>
        Constant.Colors.Select(color => KeyValuePair.Create(color, this[color])).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
