/*
 * Wraps a plain value in an EnumWrapper, whose name serves as the key, and lets the parent
 * translator find and format the text.
 */
namespace VelkCore;

/// <summary>Lets callers ask with plain enumeration values.</summary>
public sealed class EnumTranslatorWrapper<T>(ICategoryTranslator<EnumWrapper<T>> parent) : ICategoryTranslator<T>
    where T : struct, Enum
{
    public string Get(T text, params object?[] args) => parent.Get(new EnumWrapper<T>(text), args);

    /// <summary>
    /// Other categories don't depend on T, so the parent answers for them.
    /// </summary>
    public ICategoryTranslator<T2> GetTranslator<T2>(ITag<IEnumWrapper>? tag)
        where T2 : IEnumWrapper, new() => parent.GetTranslator<T2>(tag);

    public ICategoryTranslator<T2> GetTranslator<T2>(ITag<IHashedId>? tag)
        where T2 : IHashedId => parent.GetTranslator<T2>(tag);
}
