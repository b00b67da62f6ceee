using System.Buffers.Binary;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;

namespace VelkMultiplay.Ble;

/// <summary>
/// A connection between a host and a guest that carries short messages. Both ends greet each other with the code of their table and a
/// fresh key; after that nobody else in the network can read or add anything.
/// </summary>
internal sealed class NetworkLink : IDisposable
{
    public const int LongestMessage = 512;

    private const int LengthSize = sizeof(ushort);
    private const int KeySize = 32;

    private readonly NetworkStream stream;
    private readonly Cipher sending;
    private readonly Cipher receiving;

    private NetworkLink(NetworkStream stream, Cipher sending, Cipher receiving) =>
        (this.stream, this.sending, this.receiving) = (stream, sending, receiving);

    /// <summary>The host's end. Throws when the other end isn't a guest who looks for this code.</summary>
    public static async Task<NetworkLink> GreetGuest(Socket socket, string roomCode, CancellationToken token)
    {
        var stream = new NetworkStream(socket, ownsSocket: true);
        using var key = ECDiffieHellman.Create(ECCurve.NamedCurves.nistP256);
        await WriteGreeting(stream, roomCode, key, token);
        var (toGuest, toHost) = MakeCiphers(key, await ReadGreeting(stream, roomCode, token), isHost: true);
        return new NetworkLink(stream, toGuest, toHost);
    }

    /// <summary>The guest's end. It says nothing until the other has greeted properly.</summary>
    /// <param name="accept">Asked then whether this host is still wanted.</param>
    public static async Task<NetworkLink?> GreetHost(Socket socket, string roomCode, Func<bool> accept, CancellationToken token)
    {
        var stream = new NetworkStream(socket, ownsSocket: true);
        using var key = ECDiffieHellman.Create(ECCurve.NamedCurves.nistP256);
        var (toGuest, toHost) = MakeCiphers(key, await ReadGreeting(stream, roomCode, token), isHost: false);
        if (!accept())
            return null;
        await WriteGreeting(stream, roomCode, key, token);
        return new NetworkLink(stream, toHost, toGuest);
    }

    public async Task Send(byte[] message, CancellationToken token) => await Write(stream, sending.Seal(message), token);

    /// <summary>The next message. Throws when the connection ends or brings something else.</summary>
    public async Task<byte[]> Receive(CancellationToken token) =>
        receiving.Open(await Read(stream, LongestMessage + Cipher.TagSize, token));

    public void Dispose()
    {
        stream.Dispose();
        sending.Dispose();
        receiving.Dispose();
    }

    private static ValueTask WriteGreeting(NetworkStream stream, string roomCode, ECDiffieHellman key, CancellationToken token) =>
        Write(stream, [.. Encoding.ASCII.GetBytes(roomCode), .. key.ExportSubjectPublicKeyInfo()], token);

    /// <summary>The other's key.</summary>
    private static async Task<byte[]> ReadGreeting(NetworkStream stream, string roomCode, CancellationToken token)
    {
        var greeting = await Read(stream, LongestMessage, token);
        var code = Encoding.ASCII.GetBytes(roomCode);
        return greeting.AsSpan().StartsWith(code) ? greeting[code.Length..] : throw new InvalidDataException("Someone of another table.");
    }

    private static (Cipher ToGuest, Cipher ToHost) MakeCiphers(ECDiffieHellman own, byte[] otherKey, bool isHost)
    {
        var ownKey = own.ExportSubjectPublicKeyInfo();
        var keys = HKDF.DeriveKey(
            HashAlgorithmName.SHA256, Agree(own, otherKey), 2 * KeySize,
            isHost ? [.. ownKey, .. otherKey] : [.. otherKey, .. ownKey]);
        return (new Cipher(keys[..KeySize]), new Cipher(keys[KeySize..]));
    }

    /// <summary>The secret of both ends. What a stranger sends as a key may be of any kind.</summary>
    private static byte[] Agree(ECDiffieHellman own, byte[] otherKey)
    {
        using var other = ECDiffieHellman.Create();
        try
        {
            other.ImportSubjectPublicKeyInfo(otherKey, out _);
            return own.DeriveRawSecretAgreement(other.PublicKey);
        }
        catch (Exception failure) when (failure is ArgumentException or NotSupportedException)
        {
            throw new InvalidDataException("The key is of another kind.", failure);
        }
    }

    private static ValueTask Write(NetworkStream stream, byte[] bytes, CancellationToken token)
    {
        var packet = new byte[LengthSize + bytes.Length];
        BinaryPrimitives.WriteUInt16BigEndian(packet, (ushort)bytes.Length);
        bytes.CopyTo(packet, LengthSize);
        return stream.WriteAsync(packet, token);
    }

    private static async Task<byte[]> Read(NetworkStream stream, int longest, CancellationToken token)
    {
        var header = new byte[LengthSize];
        await stream.ReadExactlyAsync(header, token);
        var length = BinaryPrimitives.ReadUInt16BigEndian(header);
        if (length > longest)
            throw new InvalidDataException($"A message of {length} bytes is too long.");
        var bytes = new byte[length];
        await stream.ReadExactlyAsync(bytes, token);
        return bytes;
    }
}
