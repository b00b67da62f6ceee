/*
 * Turns totals into percentages for the achievement service. The update methods divide a total by
 * each goal, and Report filters, scales and sends the share. Nothing is kept here, so what is
 * reported while nobody is signed in is dropped.
 */
using static PlatformEvent.EmbeddedAchievementId;

namespace PlatformEvent;

/// <summary>Reports to the platform's service while the player is signed in there.</summary>
internal sealed class PlatformAchievements : IAchievements
{
    /// <summary>All that the platform knows.</summary>
    private static readonly HashSet<AchievementId> Known =
    [
        PlayCount1, PlayCount50, PlayCount100, GameCount4, GameCount7, Icon10, Icon50, Icon100, new AchievementId("Special1"),
        .. Enum.GetValues<GameAchievement>().Select(medal => medal.ToAchievementId()),
    ];

    public bool EnableOpenAchievements => Service != null;

    /// <summary>
    /// Looked up at each use, so signing in or out counts from the next call.
    /// </summary>
    private static IAchievementService? Service => PlatformServices.Achievements is { IsSignedIn: true } service ? service : null;

    public void OpenAchievements() => Service?.Show();

    public void Commit()
    {
    }

    public void UpdatePlayCount(int plays)
    {
        Report(PlayCount1, plays);
        // The 50.0 keeps the fraction: whole-number division would give 0 up to 49 plays.
        Report(PlayCount50, plays / 50.0);
        Report(PlayCount100, plays / 100.0);
    }

    public void UpdateGameCount(int games)
    {
        Report(GameCount4, games / 4.0);
        Report(GameCount7, games / 7.0);
    }

    public void UpdateIcon(int icons)
    {
        Report(Icon10, icons / 10.0);
        Report(Icon50, icons / 50.0);
        Report(Icon100, icons / 100.0);
    }

    public void Unlock(AchievementId[] achievements)
    {
        foreach (var achievement in achievements)
            Report(achievement, 1);
    }

    private static void Report(AchievementId achievement, double part)
    {
        // Unknown ids are skipped silently. For PlayCount50, 25 plays give 50 percent, and 120
        // give 240, cut to 100.
        if (Known.Contains(achievement))
            Service?.Report(achievement, Math.Clamp(part * 100, 0, 100));
    }
}
