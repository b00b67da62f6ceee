/*
 * Turns the chips a diver brought home into a score that can be ranked, with the total points
 * first and the counts of deeper chips to separate equals.
 */
namespace Game.Morvane;

/// <summary>What a diver brought home: its points and, where they are equal, who went deeper.</summary>
public sealed record PlayerScore(int Point, int Level4, int Level3, int Level2, int Level1) : IComparable<PlayerScore>, IComparable
{
    public PlayerScore(IReadOnlyList<Chip> chips)
        : this(
            chips.Sum(chip => chip.Point), chips.Count(chip => chip.Level == 4), chips.Count(chip => chip.Level == 3),
            chips.Count(chip => chip.Level == 2), chips.Count(chip => chip.Level == 1))
    {
    }

    /// <summary>
    /// Tuples compare from left to right: 20 points with one chip of level 4 beat 20 points with
    /// five of level 3.
    /// </summary>
    private (int, int, int, int, int) Key => (Point, Level4, Level3, Level2, Level1);

    public int CompareTo(PlayerScore? other) => other == null ? 1 : Key.CompareTo(other.Key);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);
}

public static class ReadOnlyPlayerExtension
{
    public static PlayerScore GetScore(this IReadOnlyPlayer player) => new(player.PointChips);
}
