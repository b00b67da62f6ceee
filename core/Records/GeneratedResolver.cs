using MessagePack;
using MessagePack.Formatters;
using MessagePack.Resolvers;

namespace VelkCore;

/// <summary>
/// Knows the formatter of every record, union, enumeration and id of the program. The compiler writes the formatters, each project's
/// beside its types, so a game adds its own records by declaring them.
/// </summary>
public sealed class GeneratedResolver : IFormatterResolver
{
    public static GeneratedResolver Instance { get; } = new();

    public IMessagePackFormatter<T>? GetFormatter<T>() => FormatterCache<T>.Formatter;

    private static class FormatterCache<T>
    {
        public static readonly IMessagePackFormatter<T>? Formatter = SourceGeneratedFormatterResolver.Instance.GetFormatter<T>();
    }
}
