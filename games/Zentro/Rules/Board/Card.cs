using MessagePack;

namespace Game.Zentro;

[MessagePackObject]
public readonly record struct CardId([property: Key(0)] int Value) : IComparable<CardId>, IComparable
{
    public int CompareTo(CardId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString();
}

/// <summary>A share of a company.</summary>
public readonly record struct Card(CardId Id, Company Company);

/// <param name="Coins">They go to whoever takes the card.</param>
public readonly record struct MarketCard(Card Card, int Coins);
