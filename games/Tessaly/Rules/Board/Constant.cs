namespace Game.Tessaly;

public static class Constant
{
    public const int MinPlayers = 2;
    public const int MaxPlayers = 5;

    /// <summary>So often somebody can let others choose a role first.</summary>
    public const int AssignRolePassCountMax = 3;

    /// <summary>Oxygen cards at the beginning.</summary>
    public const int OpeningHands = 3;

    /// <summary>So many supplies can be put back onto the track in a whole game.</summary>
    public const int MaxAbandoned = 10;

    public const int OgsChips = 5;
    public const int RoutePieces = 10;

    /// <summary>The parts of the track, from the base on.</summary>
    public const int FirstArea = 3;
    public const int Areas = 3;

    /// <summary>Those that somebody can have.</summary>
    public static IReadOnlyList<Role> Roles { get; } = [.. Enum.GetValues<Role>().Where(role => role != Role.Unknown)];

    /// <summary>The faces of a die.</summary>
    public static IReadOnlyList<int> Dice { get; } = [1, 1, 2, 2, 3, 3];

    /// <summary>By their ids: seven of each area, and the farther away, the fewer are damaged.</summary>
    public static IReadOnlyList<SupplyChip> SupplyChips { get; } =
        [.. Enumerable.Range(0, 21).Select(id => new SupplyChip(new(id), FirstArea + id / 7, id % 7 >= 4 - id / 7))];

    /// <summary>By their ids: the storms, then the oxygen.</summary>
    public static IReadOnlyList<Card> Cards { get; } =
    [
        .. Enumerable.Range(0, 4).Select(id => new MagneticStormCard(new(id))),
        .. Enumerable.Range(4, 15).Select(id => new OxygenCard(new(id), id < 14 ? 2 : 3)),
    ];

    /// <summary>So many undamaged supplies everybody together has to bring home.</summary>
    public static int GetMissionCondition(int players) => players switch
    {
        2 => 5,
        3 => 7,
        4 => 8,
        5 => 9,
        _ => throw new ArgumentOutOfRangeException(nameof(players), players, null),
    };

    /// <summary>Cards and supplies share it.</summary>
    public static int GetContainerCapacity(Role? role) => role == Role.Carrier ? 6 : 5;

    /// <param name="Area">The part of the track where it lies at first: 3, 4 or 5.</param>
    /// <param name="Undamaged">It counts for the mission.</param>
    public sealed record SupplyChip(SupplyChipId Id, int Area, bool Undamaged);

    public static class Achievements
    {
        public static IReadOnlyList<GameAchievement> All { get; } =
            [GameAchievement.Tessaly1, GameAchievement.Tessaly2, GameAchievement.Tessaly3];
    }
}
