using MessagePack;

namespace Game.Oskary;

[MessagePackObject]
public readonly record struct ChipId([property: Key(0)] int Value) : IComparable<ChipId>, IComparable
{
    public int CompareTo(ChipId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString();
}

/// <summary>A detective's word, placed on a suspect.</summary>
public sealed class Chip(ChipId id, PlayerId owner)
{
    public ChipId Id { get; } = id;

    public PlayerId Owner { get; } = owner;

    /// <summary>It lay on an innocent person, and shows its other side from then on.</summary>
    public bool Flip { get; internal set; }

    public override string ToString() => Id.ToString();
}
