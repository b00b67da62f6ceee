/*
 * Wraps plain numbers as separate types, so that a person, a plank and a chest can't be mixed up,
 * and makes them serializable with MessagePack. They compare by number, which lets the board keep
 * its pieces in sorted dictionaries and go through them in the same order everywhere.
 */
using MessagePack;

namespace Game.Tumbrix;

/// <summary>One of the five people that everybody lifts.</summary>
[MessagePackObject]
public readonly record struct HumanId([property: Key(0)] int Value) : IComparable<HumanId>, IComparable
{
    public int CompareTo(HumanId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString();
}

/// <summary>A plank. They are counted in the order in which they come.</summary>
[MessagePackObject]
public readonly record struct LumberId([property: Key(0)] int Value) : IComparable<LumberId>, IComparable
{
    public int CompareTo(LumberId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString();
}

/// <summary>
/// Numbered on through the seats: with 14 chests each, seat 0 owns 0 to 13 and seat 1 owns 14 to
/// 27.
/// </summary>
[MessagePackObject]
public readonly record struct ChestId([property: Key(0)] int Value) : IComparable<ChestId>, IComparable
{
    public int CompareTo(ChestId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString();
}
