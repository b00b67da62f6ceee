using MessagePack;
using VelkCore;

namespace Game.Glimmet;

/// <summary>One of the pictures that players hide lines in.</summary>
[MessagePackObject]
public readonly record struct IllustId([property: Key(0)] int Value) : IComparable<IllustId>, IComparable
{
    public int CompareTo(IllustId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString();
}
