/*
 * Sorts the achievements by game, by the start of their enum names, and numbers them for the
 * platform. The order of the titles in the map and of the enum values makes the ids, so reordering
 * either changes them.
 */
namespace ZaboCore;

public static class GameAchievementExtensions
{
    /// <summary>The games in the order of their achievements, each with its own.</summary>
    public static IReadOnlyDictionary<GameTitle, GameAchievement[]> GameAchievementsMap { get; } = new[]
    {
        GameTitle.Morvane, GameTitle.Ruskle, GameTitle.Zentro, GameTitle.Tessaly, GameTitle.Pindle, GameTitle.Oskary,
        GameTitle.Ombrel, GameTitle.Halvex, GameTitle.Ferrow, GameTitle.Glimmet, GameTitle.Krandel, GameTitle.Tumbrix,
    }.ToDictionary(
        title => title,
        title => Enum.GetValues<GameAchievement>().Where(medal => medal.ToString().StartsWith(title.ToString())).ToArray());

    public static AchievementId ToAchievementId(this GameAchievement achievement)
    {
        var game = 1;
        foreach (var achievements in GameAchievementsMap.Values)
        {
            // IndexOf gives -1 for another game's medal, hence 0 here; the third medal of Ruskle,
            // the second title, becomes Game2-3.
            var number = Array.IndexOf(achievements, achievement) + 1;
            if (number > 0)
                return new AchievementId($"Game{game}-{number}");
            game++;
        }
        throw new ArgumentOutOfRangeException(nameof(achievement), achievement, null);
    }
}
