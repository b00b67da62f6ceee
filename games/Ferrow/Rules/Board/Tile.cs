/*
 * Defines what a square is made of: patterns, sides, tile ids, places, the printed tile and the
 * laid tile. A Tile adds a changeable side and place to its fixed TileReference, and derives both
 * the shown and the hidden pattern from that side. Its Flip and Swap only hand over to the owning
 * TileSet, which writes Side and Position and keeps its lookup by place in step.
 */
using MessagePack;

namespace Game.Ferrow;

public enum Pattern
{
    Blue,
    Camel,
    Green,
    Yellow,
    Orange,
    Pink,
}

/// <summary>
/// Front must stay 0 and Back 1: masks with a bit for each tile are cast to Side and compared with
/// it.
/// </summary>
public enum Side
{
    Front,
    Back,
}

public static class Extension
{
    public static Side GetOtherSide(this Side side) => side == Side.Front ? Side.Back : Side.Front;

    /// <summary>Takes an element out at once; the last one comes to its place.</summary>
    public static T SwapLastAndRemove<T>(this List<T> list, int index)
    {
        var last = list.Count - 1;
        (list[index], list[last]) = (list[last], list[index]);
        var removed = list[last];
        list.RemoveAt(last);
        return removed;
    }
}

[MessagePackObject]
public readonly record struct TileId([property: Key(0)] int Value) : IComparable<TileId>, IComparable
{
    public int CompareTo(TileId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override int GetHashCode() => Value;

    public override string ToString() => Value.ToString();
}

/// <summary>A place in the square, row by row from the upper left.</summary>
public readonly record struct Position(int Index)
{
    /// <summary>
    /// Column 2 in row 1 gives index 5, and X = 5 % 3 and Y = 5 / 3 lead back to it. Without the
    /// checks, (3, 0) would quietly become (0, 1); the constructor that takes an index checks
    /// nothing.
    /// </summary>
    public Position(int x, int y)
        : this(x + 3 * y)
    {
        if (y is < 0 or > 2)
            throw new ArgumentOutOfRangeException(nameof(y));
        if (x is < 0 or > 2)
            throw new ArgumentOutOfRangeException(nameof(x));
    }

    public static IReadOnlyList<Position> All { get; } = [.. Enumerable.Range(0, Constant.Tiles).Select(index => new Position(index))];

    public int X => Index % 3;

    public int Y => Index / 3;

    public override string ToString() => $"({X}, {Y})";
}

/// <summary>What is printed on a tile.</summary>
public sealed record TileReference(TileId Id, Pattern Front, Pattern Back)
{
    public Pattern GetPattern(Side side) => side == Side.Back ? Back : Front;
}

/// <summary>One tile in a player's square.</summary>
public sealed class Tile(TileSet tileSet, TileReference reference)
{
    public TileSet TileSet { get; } = tileSet;

    public TileReference Reference { get; } = reference;

    public TileId Id => Reference.Id;

    public Side Side { get; internal set; }

    public Position Position { get; internal set; }

    public Pattern Pattern => Reference.GetPattern(Side);

    public Pattern HiddenPattern => Reference.GetPattern(Side.GetOtherSide());

    public void Flip() => TileSet.Flip(this);

    public void Swap(Tile other) => TileSet.Swap(this, other);
}
