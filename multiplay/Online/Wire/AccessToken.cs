using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Ludaro.Online;

/// <summary>Proves that somebody knows the key; a new one every ten minutes.</summary>
public static class AccessToken
{
    private const int SecondsPerPeriod = 600;

    public static long PeriodOf(DateTimeOffset time) => time.ToUnixTimeSeconds() / SecondsPerPeriod;

    public static byte[] Create(byte[] key, long period)
    {
        Span<byte> bytes = stackalloc byte[sizeof(long)];
        BinaryPrimitives.WriteInt64BigEndian(bytes, period);
        return HMACSHA256.HashData(key, bytes);
    }

    /// <summary>Clocks differ, so the periods before and after count too.</summary>
    public static bool IsValid(byte[] key, ReadOnlySpan<byte> token, DateTimeOffset now)
    {
        for (var period = PeriodOf(now) - 1; period <= PeriodOf(now) + 1; period++)
        {
            if (CryptographicOperations.FixedTimeEquals(Create(key, period), token))
                return true;
        }
        return false;
    }
}
