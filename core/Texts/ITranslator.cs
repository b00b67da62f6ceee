using VelkCore.Repository;

namespace VelkCore;

/// <summary>Hands out the texts of any category.</summary>
public interface ITranslatorBase
{
    ICategoryTranslator<T2> GetTranslator<T2>(ITag<IEnumWrapper>? tag)
        where T2 : IEnumWrapper, new();

    ICategoryTranslator<T2> GetTranslator<T2>(ITag<IHashedId>? tag)
        where T2 : IHashedId;
}

/// <summary>All texts in the language of the player.</summary>
public interface ITranslator : IStorable<ITranslator, VolatileStorage>, ITranslatorBase
{
    IWindowTextTranslator GetTranslator(string category);
}

/// <summary>The fixed texts of one window.</summary>
public interface IWindowTextTranslator
{
    IEnumerable<(uint[] Key, string Text)> All { get; }
}

/// <summary>The texts of one category, by key.</summary>
public interface ICategoryTranslator<in T> : ITranslatorBase
{
    string Get(T text, params object?[] args);
}

public static class TranslatorExtension
{
    public static ICategoryTranslator<T> GetTranslator<T>(this ITranslatorBase translator)
        where T : struct, Enum =>
        new EnumTranslatorWrapper<T>(translator.GetTranslator<EnumWrapper<T>>(Tag<IEnumWrapper>.Type));
}
