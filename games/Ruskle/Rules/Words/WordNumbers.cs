namespace GameScene.Ruskle;

/// <summary>The same words as numbers only, for games that nobody reads.</summary>
public sealed class WordNumbers : ITitleMaster
{
    private const int WordsInCategory = 40;

    private static readonly TitleId[] Titles = [.. Enumerable.Range(0, WordsInCategory).Select(title => new TitleId(title))];

    public IReadOnlyList<CategoryId> Categories { get; } = [.. Enumerable.Range(0, 20).Select(category => new CategoryId(category))];

    public IReadOnlyList<TitleId> GetTitles(CategoryId category) => Titles;
}
