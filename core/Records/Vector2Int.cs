/*
 * Pairs of whole numbers travel as a MessagePack array of two. The attribute on the struct leads
 * the serializer to the formatter, which writes X before Y and reads them back by position.
 */
using MessagePack;
using MessagePack.Formatters;

namespace VelkCore;

/// <summary>A pair of whole numbers, each written in five bytes.</summary>
[MessagePackFormatter(typeof(Vector2IntFormatter))]
public readonly record struct Vector2Int(int X, int Y);

public sealed class Vector2IntFormatter : IMessagePackFormatter<Vector2Int>
{
    public void Serialize(ref MessagePackWriter writer, Vector2Int value, MessagePackSerializerOptions options)
    {
        writer.WriteArrayHeader(2);
        // WriteInt32 doesn't shorten small numbers: with one byte of array header, a pair takes 1
        // + 5 + 5 = 11 bytes.
        writer.WriteInt32(value.X);
        writer.WriteInt32(value.Y);
    }

    public Vector2Int Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        if (reader.TryReadNil())
            throw new InvalidOperationException("typecode is null, struct not supported");
        var (x, y) = (0, 0);
        var count = reader.ReadArrayHeader();
        // A missing number stays 0, and surplus elements are skipped so that the reader ends
        // behind the array: [7] gives (7, 0).
        for (var i = 0; i < count; i++)
        {
            if (i == 0)
                x = reader.ReadInt32();
            else if (i == 1)
                y = reader.ReadInt32();
            else
                reader.Skip();
        }
        return new Vector2Int(x, y);
    }
}
