namespace Game.Zentro;

public static class Constant
{
    public const int MinPlayers = 3;

    public const int MaxPlayers = 7;

    /// <summary>The coins of each player at the start of a round.</summary>
    public const int InitialCapitalChip = 10;

    public const int InitialHands = 3;

    /// <summary>Set aside in each round; nobody sees them.</summary>
    public const int RemovedCards = 3;

    /// <summary>What a coin is worth on its other side.</summary>
    public const int FlippedCapitalChipValue = 3;

    public static IReadOnlyList<Company> Companies { get; } = Enum.GetValues<Company>();

    /// <summary>For boards made from now on; computer players know only the real deck.</summary>
    public static Dictionary<Company, int> NumberOfCardsRewritableForDebug { get; } =
        Companies.ToDictionary(company => company, company => 5 + (int)company);

    public static int NumberOfCards(Company company) => NumberOfCardsRewritableForDebug[company];

    /// <summary>By company, numbered from 0.</summary>
    public static IReadOnlyList<Card> GetAllCards() =>
    [
        .. Companies.SelectMany(company => Enumerable.Repeat(company, NumberOfCards(company)))
            .Select((company, number) => new Card(new(number), company)),
    ];

    public static class Achievements
    {
        public const int RichWinner = 30;

        public static IReadOnlyList<GameAchievement> All { get; } =
            [GameAchievement.Zentro1, GameAchievement.Zentro2, GameAchievement.Zentro3];
    }
}
