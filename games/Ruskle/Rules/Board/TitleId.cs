/*
 * Wraps a word's number, which alone decides equality and order, so it identifies a word only
 * together with its category.
 */
using MessagePack;

namespace Game.Ruskle;

/// <summary>A word within its category.</summary>
[MessagePackObject]
public readonly record struct TitleId([property: Key(0)] int Value) : IComparable<TitleId>, IComparable
{
    public int CompareTo(TitleId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString();
}
