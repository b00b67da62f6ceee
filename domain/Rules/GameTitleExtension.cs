namespace ZaboCore;

public static class GameTitleExtension
{
    /// <summary>Seconds for drawing in Glimmet, from the shortest level on.</summary>
    public static IReadOnlyList<int> GlimmetMakeLimit { get; } = [40, 80, 120, 160, 200, 240];

    /// <summary>The seconds of the six levels of a game.</summary>
    public static int[] GetTimeLimitIntList(GameRule? rule, GameTitle title) => title switch
    {
        GameTitle.Tessaly or GameTitle.Pindle => [30, 60, 90, 120, 150, 180],
        GameTitle.Ombrel or GameTitle.Halvex or GameTitle.Glimmet => [20, 40, 60, 80, 100, 120],
        _ when Enum.IsDefined(title) => [10, 20, 30, 40, 50, 60],
        _ => throw new ArgumentOutOfRangeException(nameof(title), title, null),
    };

    /// <summary>The seconds of the table's own game; 0 without a limit.</summary>
    public static int GetTimeLimitInt(GameRule rule, GameTitle title)
    {
        var level = rule.GetTimeLimit(rule.Title);
        return level == GameTimeLimit.None ? 0 : GetTimeLimitIntList(rule, title)[(int)level - 1];
    }

    /// <summary>A set of achievements as one number, a bit for each.</summary>
    public static byte[] SerializeAchievements(GameAchievement[] achievements) =>
        Records.Write(achievements.Aggregate(0UL, (bits, achievement) => bits | 1UL << (int)achievement));

    public static IReadOnlyList<GameAchievement> DeserializeAchievements(ReadOnlyMemory<byte> bytes)
    {
        if (bytes.IsEmpty)
            return [];
        var bits = Records.Read<ulong>(bytes);
        return [.. Enumerable.Range(0, 64).Where(bit => (bits >> bit & 1) != 0).Select(bit => (GameAchievement)bit)];
    }
}
