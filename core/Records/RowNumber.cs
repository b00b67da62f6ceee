using MessagePack;

namespace VelkMaster;

/// <summary>The number of a row of a master table.</summary>
[MessagePackObject]
public readonly record struct RowNumber([property: Key(0)] uint Value) : IComparable<RowNumber>
{
    public int CompareTo(RowNumber other) => Value.CompareTo(other.Value);

    public override int GetHashCode() => (int)Value;

    public override string ToString() => Value.ToString();
}
