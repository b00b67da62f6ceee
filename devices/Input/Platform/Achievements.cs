namespace PlatformEvent;

/// <summary>Passes achievements on to the platform. Everything is told as a total, so that a later call makes up for a lost one.</summary>
public static class Achievements
{
    private static IAchievements backEnd = new PlatformAchievements();
    private static bool changed;

    public static bool EnableOpenAchievements => backEnd.EnableOpenAchievements;

    /// <summary>At the start of the program, before anything else here.</summary>
    public static void Initialize(IAchievements? other = null) => (backEnd, changed) = (other ?? new PlatformAchievements(), false);

    public static void OpenAchievements() => backEnd.OpenAchievements();

    public static void UpdatePlayCount(int plays) => Change(() => backEnd.UpdatePlayCount(plays));

    /// <summary>How many different games were played.</summary>
    public static void UpdateGameCount(int games) => Change(() => backEnd.UpdateGameCount(games));

    /// <summary>How many icons the player has.</summary>
    public static void UpdateIcon(int icons) => Change(() => backEnd.UpdateIcon(icons));

    public static void Unlock(AchievementId[] achievements) => Change(() => backEnd.Unlock(achievements));

    /// <summary>Does something only after a change.</summary>
    public static void Commit()
    {
        if (!changed)
            return;
        changed = false;
        backEnd.Commit();
    }

    private static void Change(Action change)
    {
        changed = true;
        change();
    }
}

public interface IAchievements
{
    bool EnableOpenAchievements { get; }

    void OpenAchievements();

    void Commit();

    void UpdatePlayCount(int plays);

    void UpdateGameCount(int games);

    void UpdateIcon(int icons);

    void Unlock(AchievementId[] achievements);
}
