namespace Game.Halvex;

public enum SetType
{
    Consecutive,
    Matching,
}

/// <summary>Neighbouring cards of equal values, or of values that go up or down by one.</summary>
/// <param name="Relation">From each value to the next: 1, -1, or 0 for equal ones and for a single card.</param>
/// <param name="Number">The lowest value.</param>
public readonly record struct Set(int Length, int Relation, int Number)
{
    public static Set Invalid => default;

    public SetType SetType => Relation == 0 ? SetType.Matching : SetType.Consecutive;

    public bool IsValid => Length > 0;

    public SetStrength Strength => IsValid ? new SetStrength(Length, SetType, Number) : SetStrength.Invalid;

    public static Set Single(int value) => new(1, 0, value);

    public int GetCardValue(int i) => Relation switch
    {
        0 => Number,
        1 => Number + i,
        -1 => Number + Length - 1 - i,
        _ => throw new ArgumentOutOfRangeException(nameof(Relation), Relation, null),
    };

    /// <summary>The lowest value of some of its cards.</summary>
    public int GetValue(int index, int length) => GetCardValue(Relation > 0 ? index : index + length - 1);

    /// <summary>What is left without the first or the last card.</summary>
    public Set RemovedSet(int removeAt)
    {
        if (removeAt != 0 && removeAt != Length - 1)
            throw new IndexOutOfRangeException(nameof(removeAt));
        if (Length == 1)
            return Invalid;
        var losesLowest = removeAt == 0 ? Relation > 0 : Relation < 0;
        return new Set(Length - 1, Length == 2 ? 0 : Relation, losesLowest ? Number + 1 : Number);
    }

    /// <summary>With another card before the first or after the last; invalid when that is no set.</summary>
    public Set AddedSet(int insertAt, int value)
    {
        if (insertAt != 0 && insertAt != Length)
            throw new IndexOutOfRangeException(nameof(insertAt));
        if (Length == 0)
            return Single(value);
        var step = insertAt == 0 ? GetCardValue(0) - value : value - GetCardValue(Length - 1);
        return Length == 1 ? step is >= -1 and <= 1 ? new Set(2, step, Math.Min(Number, value)) : Invalid
            : step == Relation ? new Set(Length + 1, Relation, Math.Min(Number, value))
            : Invalid;
    }

    public override string ToString() => $"Length:{Length}, Relation:{Relation}, Number:{Number}";
}
