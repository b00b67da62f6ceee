namespace Game.Krandel;

public static class Constant
{
    public const int MinPlayers = 3;

    public const int MaxPlayers = 8;

    /// <summary>Of each player, before the first round gives one more.</summary>
    public const int InitialMedals = 5;

    /// <summary>Nobody bets more on the own card.</summary>
    public const int RaiseMax = 3;

    /// <summary>Nor on another player's.</summary>
    public const int BetOnPlayerMax = 3;

    /// <summary>The cards are numbered from 1 up to that.</summary>
    public static int GetCardValueMax(int players) => 3 * players + 3;

    public static IEnumerable<Card> GetCards(int players) =>
        Enumerable.Range(1, GetCardValueMax(players)).Select(value => new Card(new(value)));

    /// <summary>What the winner of a round gets besides all bets.</summary>
    public static int GetPrize(int round) => round;

    public static class Achievements
    {
        public const int RichWinner = 50;

        /// <summary>So many medals somebody was behind before the last round.</summary>
        public const int Comeback = 15;

        /// <summary>So often a supporter was right.</summary>
        public const int RightSupport = 3;

        public static IReadOnlyList<GameAchievement> All { get; } =
        [
            GameAchievement.Krandel1, GameAchievement.Krandel2, GameAchievement.Krandel3, GameAchievement.Krandel4, GameAchievement.Krandel5,
        ];
    }
}
