using MessagePack;

namespace Game;

/// <summary>A seat at the board of one game.</summary>
[MessagePackObject]
public readonly record struct PlayerId([property: Key(0)] int Value) : IComparable<PlayerId>
{
    public int CompareTo(PlayerId other) => Value.CompareTo(other.Value);

    public override int GetHashCode() => Value;

    public override string ToString() => Value.ToString();
}
