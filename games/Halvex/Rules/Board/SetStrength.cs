/*
 * Packs the card count, the type and the lowest number of a set into one integer, eight bits each,
 * with what matters most on top. The operators and the typed CompareTo then only compare integers,
 * and the properties shift and mask the parts out again.
 */
namespace Game.Halvex;

/// <summary>More cards beat fewer, then equal numbers beat a run, then the higher lowest number wins: all in one comparison.</summary>
public readonly record struct SetStrength(int EncodedValue) : IComparable<SetStrength>, IComparable
{
    /// <summary>
    /// Matching has to stay the larger SetType value, or runs would beat equal numbers. Two 3s give
    /// 2 * 65536 + 256 + 3 = 131331 and beat the run 8-9, which gives 131080.
    /// </summary>
    public SetStrength(int cards, SetType type, int number)
        : this(((cards & 0xFF) << 16) | (((int)type & 0xFF) << 8) | (number & 0xFF))
    {
    }

    /// <summary>Below every set.</summary>
    public static SetStrength Invalid => default;

    public int Cards => (EncodedValue >> 16) & 0xFF;

    public SetType SetType => (SetType)((EncodedValue >> 8) & 0xFF);

    public int Number => EncodedValue & 0xFF;

    public bool Valid => EncodedValue > 0;

    public static bool operator <(SetStrength left, SetStrength right) => left.EncodedValue < right.EncodedValue;

    public static bool operator >(SetStrength left, SetStrength right) => left.EncodedValue > right.EncodedValue;

    public static bool operator <=(SetStrength left, SetStrength right) => left.EncodedValue <= right.EncodedValue;

    public static bool operator >=(SetStrength left, SetStrength right) => left.EncodedValue >= right.EncodedValue;

    public int CompareTo(SetStrength other) => EncodedValue.CompareTo(other.EncodedValue);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => $"Cards:{Cards}, Type:{SetType}, Number:{Number}";
}
