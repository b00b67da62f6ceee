/*
 * Encrypts messages with AES-GCM and puts the tag before the ciphertext. The nonce is a counter
 * that isn't sent, so both ends need the same key and must seal and open the same messages in the
 * same order.
 */
using System.Buffers.Binary;
using System.Security.Cryptography;

namespace VelkMultiplay.Ble;

/// <summary>Seals what goes in one direction. It opens in the same order only, and only as it was.</summary>
internal sealed class Cipher(byte[] key) : IDisposable
{
    public const int TagSize = 16;

    private const int NumberSize = 12;

    private readonly AesGcm cipher = new(key, TagSize);
    private readonly byte[] number = new byte[NumberSize];
    private ulong count;

    public byte[] Seal(byte[] message)
    {
        var bytes = new byte[message.Length + TagSize];
        cipher.Encrypt(NextNumber(), message, bytes.AsSpan(TagSize), bytes.AsSpan(0, TagSize));
        return bytes;
    }

    public byte[] Open(byte[] bytes)
    {
        if (bytes.Length < TagSize)
            throw new InvalidDataException("A message is too short.");
        var message = new byte[bytes.Length - TagSize];
        cipher.Decrypt(NextNumber(), bytes.AsSpan(TagSize), bytes.AsSpan(0, TagSize), message);
        return message;
    }

    public void Dispose() => cipher.Dispose();

    private byte[] NextNumber()
    {
        // The counter fills the first eight of twelve bytes and the rest stay zero. A decryption
        // that fails has used up its number too.
        BinaryPrimitives.WriteUInt64LittleEndian(number, count++);
        return number;
    }
}
