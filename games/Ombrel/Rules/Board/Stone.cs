/*
 * Identifies a stone by its number alone and derives the colour from that, so the colour needs no
 * storing or sending.
 */
using MessagePack;

namespace Game.Ombrel;

[MessagePackObject]
public readonly record struct StoneId([property: Key(0)] int Value) : IComparable<StoneId>, IComparable
{
    public int CompareTo(StoneId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString();
}

/// <summary>
/// The order matters: GetColor computes these numbers, StoneColorDictionary uses them as array
/// indexes, and equal colours are ranked by them.
/// </summary>
public enum StoneColor
{
    Gold,
    Red,
    Orange,
    Yellow,
    Green,
    Blue,
}

public sealed class Stone(StoneId id)
{
    private const int GoldStones = 20;
    private const int StonesPerColor = 12;

    public StoneId Id { get; } = id;

    public StoneColor Color => GetColor(Id);

    /// <summary>
    /// Ids 0 to 19 are gold, then each 12 form a colour. Id 45 gives 25 / 12 = 2, plus 1 is 3:
    /// Yellow.
    /// </summary>
    public static StoneColor GetColor(StoneId id) =>
        id.Value < GoldStones ? StoneColor.Gold : (StoneColor)((id.Value - GoldStones) / StonesPerColor + 1);

    public override string ToString() => $"{Color}{Id}";
}
