namespace Game.Morvane;

public static class Constant
{
    public const int Rounds = 3;

    /// <summary>Air at the beginning of a round.</summary>
    public const int AirTankCapacity = 25;

    /// <summary>Eight chips of each level, deeper ones worth more.</summary>
    public static IReadOnlyList<Chip> Chips { get; } =
        [.. Enumerable.Range(0, 32).Select(i => new Chip(new ChipId(i), 1 + i / 8, i / 2))];
}
