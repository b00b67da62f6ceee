using MessagePack;

namespace ZaboCore;

/// <summary>One installation of the program, and so its player.</summary>
[MessagePackObject]
public readonly record struct UserId([property: Key(0)] string Value) : IComparable<UserId>, IComparable
{
    /// <summary>Twenty-two random characters.</summary>
    public static UserId Create() => new(Convert.ToBase64String(Guid.NewGuid().ToByteArray()).TrimEnd('='));

    /// <summary>What rooms publish in place of the id.</summary>
    public ulong CalcShortUserId() => FastHashLong.CalculateHash(Value);

    public int CompareTo(UserId other) => string.CompareOrdinal(Value, other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value;

    /// <summary>As <see cref="FastHash"/>, with 64 bits.</summary>
    public static class FastHashLong
    {
        public static ulong CalculateHash(string text)
        {
            ulong hash = FastHash.Factor;
            foreach (var unit in text)
                hash = unchecked((hash + unit) * FastHash.Factor);
            return hash;
        }
    }
}
