/*
 * Builds the icon rows from compact lists of picture names: rewards first, then the icons that
 * everybody has. The name serves as both id and sprite, so it must be unique, or the lookup in
 * MainMaster fails.
 */
namespace Master;

/// <summary>The icons by the names of their pictures: groups of similar ones, and rows that are only numbered.</summary>
internal static class UserIconTable
{
    /// <summary>
    /// Only these rewards are marked as unlocked for V3; a name moved to LaterRewards loses that
    /// mark.
    /// </summary>
    private static readonly string[] FirstRewards =
    [
        .. Group("bird", 3), .. Group("ghost", 4), .. Group("robot", 6), .. Group("fish", 7), .. Group("dino", 4), .. Group("monster", 9),
        "crown", .. Group("fruit", 5), "rocket", .. Group("flower", 4), .. Group("gem", 2), "chest", .. Group("planet", 4),
    ];

    private static readonly string[] LaterRewards =
    [
        .. Numbered("a", 18),
        "anchor", "lantern", .. Group("frog", 6), "lighthouse", .. Group("drum", 2), .. Group("cake", 3), .. Group("balloon", 2),
        "snowman", "cactus", .. Group("mushroom", 2), "teapot", "kite", "submarine", .. Group("insect", 6), "magnet", "trophy",
        .. Group("cloud", 3), .. Group("car", 6), .. Group("shell", 3), .. Group("hat", 2), .. Group("star", 5),
    ];

    /// <summary>
    /// Must stay below the two arrays: static initializers run from top to bottom, and above them
    /// it would read null.
    /// </summary>
    public static UserIconMaster[] Rows { get; } =
    [
        .. FirstRewards.Select(sprite => Row(sprite, UserIconType.GameReward, true)),
        .. LaterRewards.Select(sprite => Row(sprite, UserIconType.GameReward)),
        .. Numbered("avt", 110).Select(sprite => Row(sprite, UserIconType.Default)),
    ];

    /// <summary>
    /// Counts from 1 with two digits, so bird and 3 give bird01 to bird03; Numbered uses three, as
    /// in a001.
    /// </summary>
    private static IEnumerable<string> Group(string name, int count) => Enumerable.Range(1, count).Select(n => $"{name}{n:00}");

    private static IEnumerable<string> Numbered(string name, int count) => Enumerable.Range(1, count).Select(n => $"{name}{n:000}");

    private static UserIconMaster Row(string sprite, UserIconType type, bool unlockedForV3 = false) =>
        new(new IconId(sprite), sprite, type, unlockedForV3);
}
