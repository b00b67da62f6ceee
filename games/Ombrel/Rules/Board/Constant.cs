namespace Game.Ombrel;

public static class Constant
{
    public const int MinPlayers = 2;

    public const int MaxPlayers = 4;

    /// <summary>So many of a colour score nothing.</summary>
    public const int Overeager = 5;

    public static IReadOnlyList<StoneId> StoneIds { get; } = [.. Enumerable.Range(0, 80).Select(id => new StoneId(id))];

    public static IReadOnlyList<StoneColor> Colors { get; } = Enum.GetValues<StoneColor>();

    public static IReadOnlyList<StoneColor> ColorsWithoutGold { get; } = [.. Colors.Where(color => color != StoneColor.Gold)];

    /// <summary>Ends rounds sooner, to try things out.</summary>
    public static int? DebugStoneCountForRoundEnd { get; set; }

    /// <summary>So many stones of one colour in the trash end the round.</summary>
    public static int StoneCountForRoundEnd(int players) => DebugStoneCountForRoundEnd ?? players switch
    {
        >= MinPlayers and <= MaxPlayers => players + 4,
        _ => throw new ArgumentOutOfRangeException(nameof(players), players, null),
    };

    public static class Achievements
    {
        public static IReadOnlyList<GameAchievement> All { get; } =
            [GameAchievement.Ombrel1, GameAchievement.Ombrel2, GameAchievement.Ombrel3];
    }
}
