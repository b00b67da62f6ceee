/*
 * Wraps plain numbers in separate types, so that the compiler refuses a card's id where a supply's
 * is wanted; CardId and SupplyChipId can also be sorted and packed by MessagePack.
 */
using MessagePack;

namespace Game.Tessaly;

/// <summary>An oxygen or a storm card.</summary>
[MessagePackObject]
public readonly record struct CardId([property: Key(0)] int Value) : IComparable<CardId>, IComparable
{
    public int CompareTo(CardId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    /// <summary>
    /// Gives "7" instead of the record's own "CardId { Value = 7 }".
    /// </summary>
    public override string ToString() => Value.ToString();
}

/// <summary>
/// Also the index into Constant.SupplyChips: 8 is in area 3 + 8 / 7 = 4.
/// </summary>
[MessagePackObject]
public readonly record struct SupplyChipId([property: Key(0)] int Value) : IComparable<SupplyChipId>, IComparable
{
    public int CompareTo(SupplyChipId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString();
}

/// <summary>A mark that lies where a supply was gathered.</summary>
public readonly record struct CollectedChipId(int Value)
{
    public override string ToString() => Value.ToString();
}

/// <summary>An oxygen generator.</summary>
public readonly record struct OgsChipId(int Value)
{
    public override string ToString() => Value.ToString();
}

/// <summary>
/// Board stacks 0 to 9, so 9 is on top at first.
/// </summary>
public readonly record struct RoutePieceId(int Value)
{
    public override string ToString() => Value.ToString();
}
