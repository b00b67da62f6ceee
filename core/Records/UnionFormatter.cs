using MessagePack;
using MessagePack.Formatters;

namespace VelkCore;

public interface IUnionFormatter
{
    /// <summary>The records of the union by their keys.</summary>
    IReadOnlyDictionary<int, Type> Members { get; }
}

/// <summary>
/// A value that is one of several records, written as [key, record] with the key in five bytes. A derived formatter lists the
/// records in its constructor. An unknown key reads as null, so that newer players can send more than older ones know.
/// </summary>
public abstract class UnionFormatter<T> : IMessagePackFormatter<T?>, IUnionFormatter
    where T : class
{
    private readonly Dictionary<Type, IMember> byType = [];
    private readonly Dictionary<int, IMember> byKey = [];

    private interface IMember
    {
        int Key { get; }

        void Write(ref MessagePackWriter writer, T value, MessagePackSerializerOptions options);

        T? Read(ref MessagePackReader reader, MessagePackSerializerOptions options);
    }

    public IReadOnlyDictionary<int, Type> Members => byType.ToDictionary(member => member.Value.Key, member => member.Key);

    public void Serialize(ref MessagePackWriter writer, T? value, MessagePackSerializerOptions options)
    {
        if (value == null || !byType.TryGetValue(value.GetType(), out var member))
        {
            writer.WriteNil();
            return;
        }
        writer.WriteArrayHeader(2);
        writer.WriteInt32(member.Key);
        member.Write(ref writer, value, options);
    }

    public T? Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        if (reader.TryReadNil())
            return null;
        if (reader.ReadArrayHeader() != 2)
        {
            var name = typeof(T).FullName!.Replace('+', '.');
            throw new InvalidOperationException($"Invalid Union data was detected. Type:global::{name}");
        }
        options.Security.DepthStep(ref reader);
        T? value = null;
        if (byKey.TryGetValue(reader.ReadInt32(), out var member))
            value = member.Read(ref reader, options);
        else
            reader.Skip();
        reader.Depth--;
        return value;
    }

    protected void Add<TRecord>(int key)
        where TRecord : class, T
    {
        var member = new Member<TRecord>(key);
        byType.Add(typeof(TRecord), member);
        byKey.Add(key, member);
    }

    private sealed record Member<TRecord>(int Key) : IMember
        where TRecord : class, T
    {
        public void Write(ref MessagePackWriter writer, T value, MessagePackSerializerOptions options) =>
            options.Resolver.GetFormatterWithVerify<TRecord>().Serialize(ref writer, (TRecord)value, options);

        public T? Read(ref MessagePackReader reader, MessagePackSerializerOptions options) =>
            options.Resolver.GetFormatterWithVerify<TRecord>().Deserialize(ref reader, options);
    }
}
