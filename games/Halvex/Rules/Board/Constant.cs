namespace Game.Halvex;

public static class Constant
{
    public const int MinPlayers = 3;

    public const int MaxPlayers = 5;

    /// <summary>So many representative segments a fair hand has at least, whichever way up it is held.</summary>
    internal const int FewestSegments = 3;

    /// <summary>With three players nobody has a 10, with four nobody the card 9-10, so that all cards can be dealt.</summary>
    public static IReadOnlyList<Card> CreateCards(int players, int deck)
    {
        var cards = Enumerable.Range(0, deck).Select(id => new Card(new(id)));
        return players switch
        {
            3 => [.. cards.Where(card => card.Bottom != 10)],
            4 => [.. cards.Where(card => card.Top != 9)],
            5 => [.. cards],
            _ => throw new ArgumentOutOfRangeException(nameof(players), players, null),
        };
    }

    public static int HighestNumber(int players) => players == 3 ? 9 : 10;

    public static int StartingHands(int players) => players switch
    {
        2 or 4 => 11,
        3 => 12,
        5 => 9,
        _ => throw new ArgumentOutOfRangeException(nameof(players), players, null),
    };

    public static class Achievements
    {
        public const int RichRound = 20;

        public const int LongShow = 7;

        public static IReadOnlyList<GameAchievement> All { get; } =
            [GameAchievement.Halvex1, GameAchievement.Halvex2, GameAchievement.Halvex3];
    }
}
