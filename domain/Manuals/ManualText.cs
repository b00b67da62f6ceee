namespace ZaboCore;

/// <summary>The words of a manual: chapters with their title, and in them pages, by the hashes of their keys.</summary>
public sealed class ManualText(IEnumerable<(uint[] Key, string Text)> texts)
{
    public IReadOnlyDictionary<uint, ManualCategoryText> Categories { get; } = texts
        .GroupBy(text => text.Key[0])
        .ToDictionary(chapter => chapter.Key, chapter => new ManualCategoryText(
            chapter.Key,
            chapter.Single(text => text.Key.Length == 1).Text,
            chapter.Where(text => text.Key.Length == 2).ToDictionary(page => page.Key[1], page => page.Text)));
}

public sealed record ManualCategoryText(uint Key, string Text, IReadOnlyDictionary<uint, string> Pages);
