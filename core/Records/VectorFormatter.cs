/*
 * Vectors and quaternions share one layout here: an array header, then the components as floats in
 * the order X, Y, Z, W. The Serialize overloads hand their components to Write; the Deserialize
 * methods tell Read how many they know and take those from the Vector4 it returns.
 */
using System.Numerics;
using MessagePack;
using MessagePack.Formatters;

namespace VelkCore;

/// <summary>Points and rotations as arrays of small floating-point numbers. What is missing is zero, and what follows is skipped.</summary>
public sealed class VectorFormatter :
    IMessagePackFormatter<Vector2>, IMessagePackFormatter<Vector3>, IMessagePackFormatter<Quaternion>
{
    public void Serialize(ref MessagePackWriter writer, Vector2 value, MessagePackSerializerOptions options) =>
        Write(ref writer, value.X, value.Y);

    public void Serialize(ref MessagePackWriter writer, Vector3 value, MessagePackSerializerOptions options) =>
        Write(ref writer, value.X, value.Y, value.Z);

    public void Serialize(ref MessagePackWriter writer, Quaternion value, MessagePackSerializerOptions options) =>
        Write(ref writer, value.X, value.Y, value.Z, value.W);

    /// <summary>
    /// The Deserialize methods differ only in what they return, which C# doesn't accept as
    /// overloads, so each implements its interface explicitly.
    /// </summary>
    Vector2 IMessagePackFormatter<Vector2>.Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        var read = Read(ref reader, 2);
        return new Vector2(read.X, read.Y);
    }

    Vector3 IMessagePackFormatter<Vector3>.Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        var read = Read(ref reader, 3);
        return new Vector3(read.X, read.Y, read.Z);
    }

    Quaternion IMessagePackFormatter<Quaternion>.Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        var read = Read(ref reader, 4);
        return new Quaternion(read.X, read.Y, read.Z, read.W);
    }

    private static void Write(ref MessagePackWriter writer, params ReadOnlySpan<float> parts)
    {
        // The header carries the count, one byte for these lengths, and each float takes five: a
        // Vector3 is 1 + 3 * 5 = 16 bytes.
        writer.WriteArrayHeader(parts.Length);
        foreach (var part in parts)
            writer.Write(part);
    }

    /// <summary>
    /// The known count may be 4 at most, since it bounds the index into a Vector4. Nil throws
    /// instead of becoming a zero vector.
    /// </summary>
    private static Vector4 Read(ref MessagePackReader reader, int known)
    {
        if (reader.TryReadNil())
            throw new InvalidOperationException("typecode is null, struct not supported");
        var parts = Vector4.Zero;
        var count = reader.ReadArrayHeader();
        for (var i = 0; i < count; i++)
        {
            // With two known, [1, 2, 3] gives X = 1 and Y = 2; the 3 is still consumed, or the
            // next value would be read from the wrong place.
            if (i < known)
                parts[i] = reader.ReadSingle();
            else
                reader.Skip();
        }
        return parts;
    }
}
