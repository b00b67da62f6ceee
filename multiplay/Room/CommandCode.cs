using MessagePack;
using VelkCore;

namespace VelkMultiplay;

/// <summary>The key under which a room keeps a message for those who join later.</summary>
[MessagePackObject]
public readonly record struct CommandCode([property: Key(0)] uint Value) : IComparable<CommandCode>, IComparable
{
    public static bool operator <=(CommandCode a, CommandCode b) => a.Value <= b.Value;

    public static bool operator >=(CommandCode a, CommandCode b) => a.Value >= b.Value;

    public int CompareTo(CommandCode other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString();
}
