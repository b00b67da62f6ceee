/*
 * Wraps the hash of a guest's name; the number alone is serialized, compared and printed.
 */
using MessagePack;

namespace ZaboCore;

/// <summary>A row of the guests that a device can bring.</summary>
[MessagePackObject]
public readonly record struct GuestMasterId([property: Key(0)] uint Value) : IHashedId, IComparable<GuestMasterId>, IComparable
{
    /// <summary>
    /// The name itself is not kept, so it can't be read back.
    /// </summary>
    public GuestMasterId(string name)
        : this(FastHash.CalculateHash(name))
    {
    }

    public int CompareTo(GuestMasterId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString();
}
