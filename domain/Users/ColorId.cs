/*
 * Identifies a colour by the hash of its name, or by that number directly; text follows the
 * number.
 */
using MessagePack;

namespace ZaboCore;

/// <summary>A row of the user colours.</summary>
[MessagePackObject]
public readonly record struct ColorId([property: Key(0)] uint Value) : IHashedId, IComparable<ColorId>, IComparable
{
    public ColorId(string name)
        : this(FastHash.CalculateHash(name))
    {
    }

    /// <summary>
    /// Sorts by hash, not alphabetically.
    /// </summary>
    public int CompareTo(ColorId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString();
}
