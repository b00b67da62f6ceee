/*
 * Gives a controller's number a type of its own, which sorts and prints as the plain number does.
 */
namespace ZaboCore;

/// <summary>The number of an input device.</summary>
public readonly record struct ControllerId(int Value) : IComparable<ControllerId>, IComparable
{
    public int CompareTo(ControllerId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString();
}
