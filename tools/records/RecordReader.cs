using System.Buffers;
using System.Globalization;
using MessagePack;
using VelkCore;

namespace Ludaro.RecordTool;

/// <summary>Names the fields of saved or sent bytes, and says what the program would not accept in them.</summary>
public sealed class RecordReader
{
    private const int MostBytes = 64;

    private readonly List<string> faults = [];

    public IReadOnlyList<string> Faults => faults;

    /// <summary>Without a type the values are shown as they stand. So is what doesn't fit its type.</summary>
    public Shown Read(ReadOnlyMemory<byte> bytes, Type? type)
    {
        var name = type?.Name ?? "The data";
        try
        {
            RecordShape.Check(bytes.Span);
        }
        catch (MessagePackSerializationException damage)
        {
            faults.Add($"{name} is damaged: {damage.Message}");
            return new Shown(Convert.ToHexString(bytes.Span));
        }
        var reader = new MessagePackReader(bytes);
        var shown = Read(ref reader, type);
        if (!reader.End)
            faults.Add($"{name} ends before the last {bytes.Length - reader.Consumed} bytes.");
        try
        {
            MessagePackSerializer.Deserialize(type ?? typeof(object), bytes, Records.Options);
        }
        catch (MessagePackSerializationException refusal)
        {
            faults.Add($"{name} can't be read: {refusal.GetBaseException().Message}");
        }
        return shown;
    }

    private Shown Read(ref MessagePackReader reader, Type? type)
    {
        var raw = reader.ReadRaw();
        var inner = new MessagePackReader(raw);
        if (inner.TryReadNil())
            return new Shown("none");
        try
        {
            return type == null ? ReadPlain(ref inner) : ReadTyped(ref inner, Nullable.GetUnderlyingType(type) ?? type);
        }
        catch (Exception misfit) when (misfit is MessagePackSerializationException or OverflowException)
        {
            inner = new MessagePackReader(raw);
            return type == null ? new Shown(Convert.ToHexString(raw.ToArray())) : Read(ref inner, null);
        }
    }

    private Shown ReadPlain(ref MessagePackReader reader) => reader.NextMessagePackType switch
    {
        MessagePackType.Array => ReadList(ref reader, null),
        MessagePackType.Map => ReadMap(ref reader, null, null),
        _ => ReadValue(ref reader, typeof(object)),
    };

    private Shown ReadTyped(ref MessagePackReader reader, Type type)
    {
        if (type == typeof(KeyValuePair<string, byte[]>))
            return ReadStored(ref reader);
        if (RecordTypes.GetUnion(type) is { } union)
            return ReadUnion(ref reader, union);
        if (RecordTypes.GetMembers(type) is { } members)
            return ReadRecord(ref reader, type, members);
        return RecordTypes.GetElement(type) switch
        {
            null => ReadValue(ref reader, type),
            { GenericTypeArguments: [var key, var value] } when reader.NextMessagePackType == MessagePackType.Map =>
                ReadMap(ref reader, key, value),
            var element => ReadList(ref reader, element),
        };
    }

    /// <summary>A record in a save file stands behind the name of its type.</summary>
    private Shown ReadStored(ref MessagePackReader reader)
    {
        var (name, bytes) = MessagePackSerializer.Deserialize<KeyValuePair<string, byte[]>>(ref reader, Records.Options);
        var shown = Read(bytes, RecordTypes.Find(name) is [var type] ? type : null);
        return shown.Text == name ? shown : shown.Named(name);
    }

    private Shown ReadUnion(ref MessagePackReader reader, IReadOnlyDictionary<int, Type> union)
    {
        reader.ReadArrayHeader();
        var key = reader.ReadInt32();
        return union.TryGetValue(key, out var member) ? Read(ref reader, member) : Read(ref reader, null).Named($"Unknown {key}");
    }

    private Shown ReadRecord(ref MessagePackReader reader, Type type, IReadOnlyDictionary<int, (string Name, Type Type)> members)
    {
        var parts = new List<(string? Name, Shown Value)>();
        var count = reader.ReadArrayHeader();
        for (var i = 0; i < count; i++)
        {
            var isKnown = members.TryGetValue(i, out var member);
            parts.Add((isKnown ? member.Name : $"{i}", Read(ref reader, isKnown ? member.Type : null)));
        }
        return type.IsValueType && parts is [("Value", var value)] ? value : new Shown(type.Name, parts);
    }

    private Shown ReadList(ref MessagePackReader reader, Type? element)
    {
        var parts = new List<(string? Name, Shown Value)>();
        for (var left = reader.ReadArrayHeader(); left > 0; left--)
            parts.Add((null, Read(ref reader, element)));
        return new Shown("", parts);
    }

    private Shown ReadMap(ref MessagePackReader reader, Type? key, Type? value)
    {
        var parts = new List<(string? Name, Shown Value)>();
        for (var left = reader.ReadMapHeader(); left > 0; left--)
            parts.Add((Read(ref reader, key).InOneLine(), Read(ref reader, value)));
        return new Shown("", parts);
    }

    private static Shown ReadValue(ref MessagePackReader reader, Type type) =>
        new(MessagePackSerializer.Deserialize(type, ref reader, Records.Options) switch
        {
            string text => $"\"{text}\"",
            byte[] { Length: > MostBytes } bytes => $"{Convert.ToHexString(bytes.AsSpan(0, MostBytes))}... ({bytes.Length} bytes)",
            byte[] bytes => Convert.ToHexString(bytes),
            DateTime time => time.ToString("O"),
            DateTimeOffset time => time.ToString("O"),
            var value => Convert.ToString(value, CultureInfo.InvariantCulture)!,
        });
}
