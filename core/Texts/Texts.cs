using VelkCore.Repository;

namespace VelkCore;

/// <summary>The texts in the language of the player.</summary>
public static class Texts
{
    public static ICategoryTranslator<T> Of<T>()
        where T : struct, Enum => Static.Repository.Load(Tag<ITranslator>.Type).GetTranslator<T>();
}
