using MessagePack;
using MessagePack.Resolvers;

namespace VelkCore;

/// <summary>
/// Writes and reads everything that is saved or sent: MessagePack, records as arrays in the order of their keys. What is read may
/// come from anyone, so <see cref="RecordShape"/> looks at it first.
/// </summary>
public static class Records
{
    public static MessagePackSerializerOptions Options { get; } = MessagePackSerializerOptions.Standard
        .WithResolver(CompositeResolver.Create([new VectorFormatter()], [GeneratedResolver.Instance, StandardResolver.Instance]))
        .WithSecurity(MessagePackSecurity.TrustedData.WithMaximumObjectGraphDepth(RecordShape.DeepestLevel));

    public static byte[] Write<T>(T value) => MessagePackSerializer.Serialize(value, Options);

    public static T Read<T>(ReadOnlyMemory<byte> bytes)
    {
        RecordShape.Check(bytes.Span);
        return MessagePackSerializer.Deserialize<T>(bytes, Options);
    }
}
