/*
 * Identifies a card by one number that is also its face value, so that a move can name a card by
 * its id and the board can rebuild it.
 */
using MessagePack;

namespace Game.Krandel;

[MessagePackObject]
public readonly record struct CardId([property: Key(0)] int Value) : IComparable<CardId>, IComparable
{
    public int CompareTo(CardId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString();
}

/// <summary>There is one of each value.</summary>
public readonly record struct Card(CardId Id)
{
    public int Value => Id.Value;

    public override string ToString() => Id.ToString();
}
