using System.Buffers.Binary;
using MessagePack;

namespace VelkCore;

/// <summary>
/// Refuses bytes that nest deeper or promise more than they hold, before anything is allocated for them. It also looks at what a
/// reader would skip.
/// </summary>
public static class RecordShape
{
    public const int DeepestLevel = 64;

    /// <summary>
    /// Keys with one hash would take a reader very long. The program's own maps are by games, modes, seats or pieces, and have a few hundred.
    /// </summary>
    private const int MostPairs = 1000;

    public static void Check(ReadOnlySpan<byte> bytes)
    {
        Span<long> left = stackalloc long[DeepestLevel + 1];
        var level = 0;
        left[0] = 1;
        var at = 0;
        while (level >= 0)
        {
            if (left[level] == 0)
            {
                level--;
                continue;
            }
            left[level]--;
            var code = at < bytes.Length ? bytes[at] : 0;
            var (items, size) = ReadHeader(bytes, ref at);
            if (code is 0xDE or 0xDF && items > 2 * MostPairs)
                throw new MessagePackSerializationException("No map of the program is that large.");
            if (size > bytes.Length - at || items > bytes.Length - at)
                throw new MessagePackSerializationException("The data is shorter than it says.");
            at += (int)size;
            if (items == 0)
                continue;
            if (level == DeepestLevel)
                throw new MessagePackSerializationException($"The data nests deeper than {DeepestLevel} levels.");
            left[++level] = items;
        }
    }

    /// <summary>How many values follow inside this one, and how many bytes of its own.</summary>
    private static (long Items, long Size) ReadHeader(ReadOnlySpan<byte> bytes, ref int at)
    {
        var code = Number(bytes, ref at, 1);
        return code switch
        {
            <= 0x7F or >= 0xE0 => (0, 0),
            <= 0x8F => ((code & 0x0F) * 2, 0),
            <= 0x9F => (code & 0x0F, 0),
            <= 0xBF => (0, code & 0x1F),
            0xC0 or 0xC2 or 0xC3 => (0, 0),
            0xC4 or 0xD9 => (0, Number(bytes, ref at, 1)),
            0xC5 or 0xDA => (0, Number(bytes, ref at, 2)),
            0xC6 or 0xDB => (0, Number(bytes, ref at, 4)),
            0xC7 => (0, Number(bytes, ref at, 1) + 1),
            0xC8 => (0, Number(bytes, ref at, 2) + 1),
            0xC9 => (0, Number(bytes, ref at, 4) + 1),
            0xCA => (0, 4),
            0xCB => (0, 8),
            >= 0xCC and <= 0xCF => (0, 1 << (int)(code - 0xCC)),
            >= 0xD0 and <= 0xD3 => (0, 1 << (int)(code - 0xD0)),
            >= 0xD4 and <= 0xD8 => (0, (1 << (int)(code - 0xD4)) + 1),
            0xDC => (Number(bytes, ref at, 2), 0),
            0xDD => (Number(bytes, ref at, 4), 0),
            0xDE => (Number(bytes, ref at, 2) * 2, 0),
            0xDF => (Number(bytes, ref at, 4) * 2, 0),
            _ => throw new MessagePackSerializationException($"No value begins with the byte {code:X2}."),
        };
    }

    private static long Number(ReadOnlySpan<byte> bytes, ref int at, int size)
    {
        if (bytes.Length - at < size)
            throw new MessagePackSerializationException("The data ends too early.");
        var number = bytes.Slice(at, size);
        at += size;
        return size switch
        {
            1 => number[0],
            2 => BinaryPrimitives.ReadUInt16BigEndian(number),
            _ => BinaryPrimitives.ReadUInt32BigEndian(number),
        };
    }
}
