/*
 * Looks up one text of a category and formats it. Get asks the subclass for the hash and a
 * readable name through KeyOf, then searches the rows for that hash. The two subclasses differ
 * just in where the hash comes from: the name of an enumeration value, or the id itself.
 */
using System.Globalization;
using VelkCore;
using VelkTextMaster.Definition;

namespace VelkTextMaster;

/// <summary>Finds the texts of a category by the hash of their key and fills in their placeholders.</summary>
public abstract class TextMasterCategoryTranslator<T>(ITranslator parent, LocalizeKeyValue[] localizeKeyValues) : ICategoryTranslator<T>
{
    public string Get(T text, params object?[] args)
    {
        var (hash, name) = KeyOf(text);
        foreach (var candidate in localizeKeyValues)
        {
            // Compares the first part of the key; if two rows share it, the earlier one wins. The
            // text goes through string.Format even without arguments, so literal braces in it must
            // be doubled.
            if (candidate.Key[0] == hash)
                return string.Format(
                    CultureInfo.InvariantCulture, candidate.Value,
                    Array.ConvertAll(args, arg => arg is IUnbroken whole ? whole.Unbroken : arg));
        }
        // In the editor a missing text shows up as a marker on the screen; elsewhere it throws.
        return Core.IsEditor ? $"NOT_FOUND({name})" : throw new KeyNotFoundException($"{name} is not found");
    }

    public ICategoryTranslator<T2> GetTranslator<T2>(ITag<IEnumWrapper>? tag)
        where T2 : IEnumWrapper, new() => parent.GetTranslator<T2>(tag);

    public ICategoryTranslator<T2> GetTranslator<T2>(ITag<IHashedId>? tag)
        where T2 : IHashedId => parent.GetTranslator<T2>(tag);

    protected abstract (uint Hash, string Name) KeyOf(T text);
}

/// <summary>Texts for the values of an enumeration.</summary>
public sealed class TextMasterCategoryEnumTranslator<T>(ITranslator parent, LocalizeKeyValue[] localizeKeyValues)
    : TextMasterCategoryTranslator<T>(parent, localizeKeyValues)
    where T : IEnumWrapper
{
    /// <summary>
    /// The hash is taken from the name, so renaming an enumeration value cuts it off from its text.
    /// </summary>
    protected override (uint Hash, string Name) KeyOf(T text) => (HashedId.ToHash(text.Name), text.Name);
}

/// <summary>Texts for ids that are hashes themselves.</summary>
public sealed class TextMasterCategoryHashedIdTranslator<T>(ITranslator parent, LocalizeKeyValue[] localizeKeyValues)
    : TextMasterCategoryTranslator<T>(parent, localizeKeyValues)
    where T : IHashedId
{
    /// <summary>
    /// The id holds no name, so its number in decimal stands in for messages.
    /// </summary>
    protected override (uint Hash, string Name) KeyOf(T text) => (text.Value, text.Value.ToString(CultureInfo.InvariantCulture));
}
