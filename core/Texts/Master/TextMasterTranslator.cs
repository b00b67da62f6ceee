/*
 * Chooses a translator for a category by hashing the category's name and finding its row in the
 * database. A missing category is no error here: a window gets an empty list, the others get a
 * translator that throws once a text is asked for.
 */
using Master;
using VelkCore;
using VelkTextMaster.Definition;

namespace VelkTextMaster;

/// <summary>The texts of one language by category: of a window, an enumeration or a kind of id.</summary>
public sealed class TextMasterTranslator(TextMemoryDatabase textMaster) : ITranslator
{
    public IWindowTextTranslator GetTranslator(string category) => Find(category) is { } texts
        ? new TextMasterWindowTextTranslator(texts)
        : new EmptyWindowTextTranslator();

    public ICategoryTranslator<T> GetTranslator<T>(ITag<IEnumWrapper>? tag)
        where T : IEnumWrapper, new()
    {
        // An instance is made just to read TypeName: for an EnumWrapper that is the name of the
        // enumeration, while typeof(T).Name would give the wrapper's.
        var category = new T().TypeName;
        return Find(category) is { } texts
            ? new TextMasterCategoryEnumTranslator<T>(this, texts)
            : new EmptyCategoryTranslator<T>(category);
    }

    public ICategoryTranslator<T> GetTranslator<T>(ITag<IHashedId>? tag)
        where T : IHashedId
    {
        var category = typeof(T).Name;
        return Find(category) is { } texts
            ? new TextMasterCategoryHashedIdTranslator<T>(this, texts)
            : new EmptyCategoryTranslator<T>(category);
    }

    /// <summary>
    /// Null means that the category has no row; a row without texts gives an empty array instead.
    /// </summary>
    private LocalizeKeyValue[]? Find(string category) =>
        textMaster.TextMasterTable.TryFindByCategory(HashedId.ToHash(category), out var row) ? row.Values : null;
}
