namespace Game.Oskary;

public static class Constant
{
    public const int MaxRound = 7;

    public const int Suspects = 3;

    public const int MinPlayers = 2;

    public const int MaxPlayers = 5;

    /// <summary>Who holds more of them ends the game.</summary>
    public const int MaxIneptChips = 4;

    /// <summary>Two who are always innocent, then those with the values from 2 to 8.</summary>
    public static IReadOnlyList<PersonTile> Tiles { get; } =
    [
        PersonTile.CreateWithoutValue(new(0)), PersonTile.CreateWithoutValue(new(1)),
        .. Enumerable.Range(2, 7).Select(value => PersonTile.CreateWithValue(new(value), value)),
    ];

    /// <summary>The tiles in play: the more players, the more innocent people.</summary>
    public static IReadOnlyList<PersonTile> GetTiles(int players) => players switch
    {
        2 or 3 => [.. Tiles.Skip(2)],
        4 => [.. Tiles.Skip(1)],
        5 => Tiles,
        _ => throw new ArgumentOutOfRangeException(nameof(players), players, null),
    };

    /// <summary>A player's own chips, one for each round.</summary>
    public static IEnumerable<Chip> CreateChips(PlayerId owner) =>
        Enumerable.Range(owner.Value * MaxRound, MaxRound).Select(number => new Chip(new(number), owner));

    public static class Achievements
    {
        public static IReadOnlyList<GameAchievement> All { get; } =
            [GameAchievement.Oskary1, GameAchievement.Oskary2, GameAchievement.Oskary3];
    }
}
