/*
 * Finds the translated name and description of an achievement by the hash of its enum name.
 * GetName first looks for expert medals through GameAchievementsMap and fills one shared format
 * with the game's title; the rest have texts of their own.
 */
namespace ZaboCore;

public readonly record struct GameAchievementName(uint Value) : IHashedId
{
    public GameAchievementName(GameAchievement achievement)
        : this(HashedId.ToHash(achievement.ToString()))
    {
    }
}

/// <summary>
/// Hashes the same text as GameAchievementName, so for one achievement the values are equal; only
/// the type tells the translator which category is meant.
/// </summary>
public readonly record struct GameAchievementDescription(uint Value) : IHashedId
{
    public GameAchievementDescription(GameAchievement achievement)
        : this(HashedId.ToHash(achievement.ToString()))
    {
    }
}

/// <summary>What a medal is called and how it is won.</summary>
public sealed class GameAchievementTranslator(ITranslatorBase translator)
{
    private static readonly GameAchievementName ExpertFormat = new(HashedId.ToHash("ExpertFormat"));

    private readonly ICategoryTranslator<GameTitle> titles = translator.GetTranslator<GameTitle>();

    private readonly ICategoryTranslator<GameAchievementName> names =
        translator.GetTranslator<GameAchievementName>(Tag<IHashedId>.Type);

    private readonly ICategoryTranslator<GameAchievementDescription> descriptions =
        translator.GetTranslator<GameAchievementDescription>(Tag<IHashedId>.Type);

    /// <summary>An expert medal bears the name of its game.</summary>
    public string GetName(GameAchievement achievement)
    {
        foreach (var (title, achievements) in GameAchievementExtensions.GameAchievementsMap)
        {
            // The first medal in a game's array counts as its expert medal. A title without
            // achievements would throw here.
            if (achievements[0] == achievement)
                return names.Get(ExpertFormat, titles.Get(title));
        }
        return names.Get(new GameAchievementName(achievement));
    }

    public string GetDescription(GameAchievement achievement, bool allowNewLine)
    {
        // Without line breaks the lines are joined directly, with no space put between them.
        var text = descriptions.Get(new GameAchievementDescription(achievement));
        return allowNewLine ? text : text.Replace("\n", "");
    }
}
