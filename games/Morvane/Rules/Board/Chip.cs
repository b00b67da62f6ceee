using MessagePack;

namespace Game.Morvane;

[MessagePackObject]
public readonly record struct ChipId([property: Key(0)] int Value) : IComparable<ChipId>, IComparable
{
    public int CompareTo(ChipId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => other is ChipId id ? CompareTo(id) : throw new ArgumentException("Object must be of type ChipId");

    public override string ToString() => Value.ToString();
}

/// <summary>A treasure. Its level is how deep it lay; nobody sees its points before it is brought home.</summary>
[MessagePackObject]
public readonly record struct Chip([property: Key(0)] ChipId Id, [property: Key(1)] int Level, [property: Key(2)] int Point);
