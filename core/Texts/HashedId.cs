namespace VelkCore;

/// <summary>Something that is addressed by the hash of its name.</summary>
public interface IHashedId
{
    uint Value { get; }
}

public static class HashedId
{
    public static uint ToHash(string value) => FastHash.CalculateHash(value);

    /// <summary>A multiplicative hash of the 16-bit units; the same for every player and in every save.</summary>
    public static class FastHash
    {
        public const uint Factor = 0x9E3779B1;

        public static uint CalculateHash(string read)
        {
            var hash = Factor;
            foreach (var unit in read)
                hash = unchecked((hash + unit) * Factor);
            return hash;
        }
    }
}
