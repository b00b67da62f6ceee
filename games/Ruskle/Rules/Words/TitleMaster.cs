/*
 * Loads the word lists once, in the constructor, and afterwards only looks them up by number. Both
 * dictionaries get the same keys, so a category listed in Categories has a name as well as titles.
 * The lookups throw KeyNotFoundException for any other category.
 */
using System.Globalization;

namespace GameScene.Ruskle;

/// <summary>All words in the language of this device. Members tell each other only their numbers.</summary>
public sealed class TitleMaster : ITitleMaster
{
    private const int MostCategories = 100;
    private const string NotFound = "NOT_FOUND";

    private readonly Dictionary<CategoryId, string> categoryToString = [];
    private readonly Dictionary<CategoryId, string[]> titleToString = [];

    public TitleMaster(ITranslator translator)
    {
        var categories = translator.GetTranslator<RuskleCategory>(Tag<IHashedId>.Type);
        var titles = translator.GetTranslator<RuskleTitle>(Tag<IHashedId>.Type);
        for (var number = 0; number < MostCategories; number++)
        {
            var key = number.ToString(CultureInfo.InvariantCulture);
            // A category needs both texts; otherwise its number is skipped and later ones keep
            // theirs, so numbers can have gaps.
            if (Find(categories, new RuskleCategory(key)) is not { } category || Find(titles, new RuskleTitle(key)) is not { } words)
                continue;
            categoryToString.Add(new(number), category);
            // A title's number is its line's index: "a\nb" gives a 0 and b 1. Trimming keeps outer
            // line breaks from becoming empty titles.
            titleToString.Add(new(number), words.Trim().Split('\n'));
        }
        Categories = [.. categoryToString.Keys];
    }

    public IReadOnlyList<CategoryId> Categories { get; }

    public IReadOnlyList<TitleId> GetTitles(CategoryId category) =>
        [.. Enumerable.Range(0, titleToString[category].Length).Select(title => new TitleId(title))];

    public string GetText(CategoryId category) => categoryToString[category];

    public string GetText(CategoryId category, TitleId title) => titleToString[category][title.Value];

    private static string? Find<T>(ICategoryTranslator<T> texts, T key)
    {
        try
        {
            var text = texts.Get(key);
            // A missing text may come back as a marker instead of an exception; both end as null.
            return text.Contains(NotFound, StringComparison.Ordinal) ? null : text;
        }
        catch (KeyNotFoundException)
        {
            return null;
        }
    }
}
