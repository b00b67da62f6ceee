namespace Game.Ruskle;

/// <summary>The words that can be drawn, by number. Lists, so that every member draws from them in the same way.</summary>
public interface ITitleMaster
{
    IReadOnlyList<CategoryId> Categories { get; }

    IReadOnlyList<TitleId> GetTitles(CategoryId category);
}
