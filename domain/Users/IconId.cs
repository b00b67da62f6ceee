/*
 * Turns an icon's name into a number that saves can hold and code can compare.
 */
using MessagePack;

namespace ZaboCore;

/// <summary>A row of the user icons.</summary>
[MessagePackObject]
public readonly record struct IconId([property: Key(0)] uint Value) : IHashedId, IComparable<IconId>, IComparable
{
    public IconId(string name)
        : this(FastHash.CalculateHash(name))
    {
    }

    /// <summary>
    /// Numeric order of the hashes, unrelated to the names' alphabet.
    /// </summary>
    public int CompareTo(IconId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString();
}
