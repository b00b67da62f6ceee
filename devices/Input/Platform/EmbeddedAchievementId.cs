/*
 * Holds the ids that PlatformAchievements both lists as known and reports progress for. The number
 * in each name is the total at which its report reaches 100 percent, so the two must change
 * together.
 */
namespace PlatformEvent;

/// <summary>The achievements that are counted over all games.</summary>
public static class EmbeddedAchievementId
{
    public static AchievementId PlayCount1 { get; } = new("PlayCount1");

    public static AchievementId PlayCount50 { get; } = new("PlayCount50");

    public static AchievementId PlayCount100 { get; } = new("PlayCount100");

    public static AchievementId GameCount4 { get; } = new("GameCount4");

    public static AchievementId GameCount7 { get; } = new("GameCount7");

    public static AchievementId Icon10 { get; } = new("Icon10");

    public static AchievementId Icon50 { get; } = new("Icon50");

    public static AchievementId Icon100 { get; } = new("Icon100");
}
