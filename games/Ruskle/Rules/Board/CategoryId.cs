/*
 * Wraps a category's number as a value that equals and sorts by that number and is serialized
 * under key 0.
 */
using MessagePack;

namespace Game.Ruskle;

[MessagePackObject]
public readonly record struct CategoryId([property: Key(0)] int Value) : IComparable<CategoryId>, IComparable
{
    public int CompareTo(CategoryId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString();
}
