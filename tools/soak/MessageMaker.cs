/*
 * Builds MessagePack bytes by walking a type's shape with random choices, and breaks such bytes
 * with random edits. Make starts the recursion in Write, which passes collections to WriteMany,
 * which calls Write again for each part. Damage works on bytes alone and knows nothing of types.
 * Both draw from the one Random given, so the order of calls decides what each of them yields.
 */
using System.Buffers;
using Ludaro.RecordTool;
using MessagePack;
using VelkCore;

namespace Ludaro.Soak;

/// <summary>Makes messages that hold a value of some type, and damages them.</summary>
internal sealed class MessageMaker(Random random)
{
    /// <summary>Beginnings of values that promise much, nest, or exist in no message.</summary>
    private static readonly byte[][] Troubles =
    [
        [0xDD, 0x7F, 0xFF, 0xFF, 0xFF], [0xDF, 0xFF, 0xFF, 0xFF, 0xFF], [0xDC, 0xFF, 0xFF], [0xC6, 0x7F, 0xFF, 0xFF, 0xFF],
        [0xDB, 0xFF, 0xFF, 0xFF, 0xFF], [0xC9, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF], [0xC7, 0x0C, 0xFF], [0xD7, 0xFF], [0xCF, 0xFF, 0xFF],
        [0xD3, 0x80, 0, 0, 0, 0, 0, 0, 0], [0xCB, 0x7F, 0xF8, 0, 0, 0, 0, 0, 0], [0xC1], [0xC0], [0x80], [0x90], [0xA1, 0xFF],
        [.. Enumerable.Repeat((byte)0x91, 70)],
    ];

    public byte[] Make(Type type)
    {
        var buffer = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(buffer);
        Write(ref writer, type);
        // The writer holds back what it has written until it is flushed; without this the buffer
        // would lack the end of the message.
        writer.Flush();
        return buffer.WrittenSpan.ToArray();
    }

    /// <summary>
    /// Makes one to three edits on a copy, so the caller can damage the same message again. It
    /// needs at least one byte, as some cases write to damaged[at].
    /// </summary>
    public byte[] Damage(byte[] message)
    {
        var damaged = new List<byte>(message);
        for (var left = random.Next(1, 4); left > 0; left--)
        {
            var at = random.Next(damaged.Count);
            // From 0 to 8 bytes, but never past the end: with 10 bytes and at = 7 it is 0 to 3. At
            // 0, a removal or a repeat changes nothing.
            var length = random.Next(Math.Min(8, damaged.Count - at) + 1);
            switch (random.Next(6))
            {
                case 0:
                    damaged.RemoveRange(at, length);
                    break;
                case 1:
                    damaged.InsertRange(random.Next(damaged.Count), damaged.GetRange(at, length));
                    break;
                case 2:
                    damaged.InsertRange(at, Troubles[random.Next(Troubles.Length)]);
                    break;
                case 3:
                    damaged[at] ^= (byte)(1 << random.Next(8));
                    break;
                // Takes 4 and 5, so it comes up twice as often as each other case. Unlike the
                // flipped bit, it may put back the byte that was there.
                default:
                    damaged[at] = (byte)random.Next(256);
                    break;
            }
            // A removal can take the last byte, and a further round would have none to work on.
            if (damaged.Count == 0)
                return [];
        }
        return [.. damaged];
    }

    private void Write(ref MessagePackWriter writer, Type type)
    {
        // A nullable value is written as its underlying type, so it isn't made nil below; that
        // happens to one in ten references.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (!type.IsValueType && random.Next(10) == 0)
            writer.WriteNil();
        else if (RecordTypes.GetUnion(type) is { } union)
        {
            var (key, member) = union.ElementAt(random.Next(union.Count));
            writer.WriteArrayHeader(2);
            writer.WriteInt32(key);
            Write(ref writer, member);
        }
        else if (RecordTypes.GetMembers(type) is { } members)
        {
            writer.WriteArrayHeader(members.Count);
            for (var i = 0; i < members.Count; i++)
                Write(ref writer, members[i].Type);
        }
        else if (RecordTypes.GetElement(type) is { } element)
            WriteMany(ref writer, element, type.Name.Contains("Dictionary"));
        else if (type == typeof(string))
            writer.Write(new string((char)random.Next('0', 0x3000), random.Next(12)));
        else if (type == typeof(byte[]))
            writer.Write(new byte[random.Next(40)]);
        else if (type.IsEnum || type == typeof(int) || type == typeof(uint))
            writer.Write(random.Next(random.Next(2) == 0 ? 12 : int.MaxValue));
        else
            writer.WriteRaw(MessagePackSerializer.Serialize(type, Activator.CreateInstance(type), Records.Options));
    }

    /// <summary>
    /// For a map the element is a pair, whose two type arguments are written in turn: a count of 3
    /// gives three keys and three values, and the header says 3. The header must come before the
    /// loop, which counts down to 0.
    /// </summary>
    private void WriteMany(ref MessagePackWriter writer, Type element, bool asMap)
    {
        var count = random.Next(4);
        if (asMap)
            writer.WriteMapHeader(count);
        else
            writer.WriteArrayHeader(count);
        for (; count > 0; count--)
        {
            foreach (var part in asMap ? element.GenericTypeArguments : [element])
                Write(ref writer, part);
        }
    }
}
