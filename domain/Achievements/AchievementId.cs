using MessagePack;

namespace ZaboCore;

/// <summary>The name under which a platform knows an achievement.</summary>
[MessagePackObject]
public readonly record struct AchievementId([property: Key(0)] string Value) : IComparable<AchievementId>, IComparable
{
    public int CompareTo(AchievementId other) => string.CompareOrdinal(Value, other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value;
}
