using MessagePack;

namespace Game.Oskary;

[MessagePackObject]
public readonly record struct PersonTileId([property: Key(0)] int Value) : IComparable<PersonTileId>, IComparable
{
    public int CompareTo(PersonTileId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString();
}

/// <summary>A person: with a value from 2 to 8, or one who is always innocent.</summary>
public sealed class PersonTile
{
    private const int Reverser = 5;

    private readonly int value;

    private PersonTile(PersonTileId id, int value) => (Id, this.value) = (id, value);

    public PersonTileId Id { get; }

    public int Value => IsInnocent ? throw new InvalidOperationException("The person tile doesn't have value.") : value;

    public bool IsInnocent => value == 0;

    /// <summary>While it is among the suspects, the lowest of them is the criminal.</summary>
    public bool IsReverser => value == Reverser;

    public static PersonTile CreateWithValue(PersonTileId id, int value) =>
        value is >= 2 and <= 8 ? new(id, value) : throw new ArgumentException("value is < 2 or > 8");

    public static PersonTile CreateWithoutValue(PersonTileId id) => new(id, 0);

    public override string ToString() => IsInnocent ? "X" : value.ToString();
}
