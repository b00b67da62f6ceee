/*
 * Holds the fixed limits, tiles and achievements of the rules, which the board reads to check its
 * seats and list what a player earned.
 */
namespace Game.Ferrow;

public static class Constant
{
    /// <summary>
    /// One seat is allowed: a person alone can earn only Ferrow4 and Ferrow5.
    /// </summary>
    public const int MinPlayers = 1;

    public const int MaxPlayers = 100;

    /// <summary>In each player's square, three by three.</summary>
    public const int Tiles = 9;

    /// <summary>
    /// Must agree with the tiles below: 9 tiles × 2 sides = 18, and 18 / 6 = 3 sides each.
    /// </summary>
    public const int Patterns = 6;

    /// <summary>The same nine for everybody. Each pattern is on three of their sides.</summary>
    public static IReadOnlyList<TileReference> TileReferences { get; } =
    [
        new(new(0), Pattern.Orange, Pattern.Camel), new(new(1), Pattern.Orange, Pattern.Yellow), new(new(2), Pattern.Pink, Pattern.Orange),
        new(new(3), Pattern.Camel, Pattern.Blue), new(new(4), Pattern.Camel, Pattern.Green), new(new(5), Pattern.Yellow, Pattern.Pink),
        new(new(6), Pattern.Yellow, Pattern.Blue), new(new(7), Pattern.Green, Pattern.Pink), new(new(8), Pattern.Blue, Pattern.Green),
    ];

    public static class Achievements
    {
        /// <summary>
        /// GetAchievements filters this list, so its order is kept, and a granted achievement
        /// missing here wouldn't be returned.
        /// </summary>
        public static IReadOnlyList<GameAchievement> All { get; } =
        [
            GameAchievement.Ferrow1, GameAchievement.Ferrow2, GameAchievement.Ferrow3, GameAchievement.Ferrow4, GameAchievement.Ferrow5,
        ];
    }
}
