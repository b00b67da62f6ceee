/*
 * Wraps a member's number as a 64-bit key that compares and prints by that number.
 */
using MessagePack;
using VelkCore;

namespace VelkMultiplay;

/// <summary>A member within one room.</summary>
[MessagePackObject]
public readonly record struct InRoomConnectionId([property: Key(0)] ulong Value) : IComparable<InRoomConnectionId>, IComparable
{
    /// <summary>
    /// A negative number wraps instead of throwing: -1 becomes 18446744073709551615 and sorts last.
    /// </summary>
    public InRoomConnectionId(int value)
        : this(unchecked((ulong)value))
    {
    }

    public int CompareTo(InRoomConnectionId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString();
}
