namespace ZaboCore;

/// <summary>The hash of names (<see cref="HashedId"/>), also over numbers: the same value for every player.</summary>
public static class FastHash
{
    public const uint Factor = HashedId.FastHash.Factor;

    public static uint CalculateHash(string text) => HashedId.ToHash(text);

    public static uint CalculateHash(params ReadOnlySpan<uint> numbers)
    {
        var hash = Factor;
        foreach (var number in numbers)
            hash = unchecked((hash + number) * Factor);
        return hash;
    }
}
