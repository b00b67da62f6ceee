using System.Security.Cryptography;

namespace Ludaro.Online;

/// <summary>A user's id that follows from the secret of their device: nobody else can show the one that belongs to it.</summary>
public static class ProvenId
{
    private const int Size = 16;

    public static string Create(Guid secret) =>
        Convert.ToBase64String(SHA256.HashData(secret.ToByteArray()).AsSpan(0, Size)).TrimEnd('=');
}
