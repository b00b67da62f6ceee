using MessagePack;

namespace Game.Halvex;

/// <summary>Which of a card's two numbers is above and counts.</summary>
public enum Orientation
{
    Up,
    Down,
}

public static class OrientationExtensions
{
    public static Orientation Reverse(this Orientation orientation) => orientation == Orientation.Up ? Orientation.Down : Orientation.Up;
}

[MessagePackObject]
public readonly record struct CardId([property: Key(0)] int Value) : IComparable<CardId>, IComparable
{
    public int CompareTo(CardId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => $"{Value}";
}

/// <summary>The two numbers printed on a card, the smaller one first.</summary>
public readonly record struct CardValuePair(int Top, int Bottom)
{
    public override string ToString() => $"{Top}-{Bottom}";
}

/// <summary>One of the 45 cards, wherever it lies. Only the board turns it.</summary>
public sealed class Card(CardId id)
{
    public const int Count = 45;

    private const int Highest = 10;

    /// <summary>Each pair of different numbers, by the smaller and then by the larger one.</summary>
    private static readonly CardValuePair[] Pairs =
        
        [
            .. Enumerable.Range(1, Highest).SelectMany(
                top => Enumerable.Range(top + 1, Highest - top).Select(bottom => new CardValuePair(top, bottom))),
        ];

    public CardId Id => id;

    public Orientation Orientation { get; internal set; }

    public CardValuePair CardValuePair { get; } = GetCardValuePair(id);

    public int Top => CardValuePair.Top;

    public int Bottom => CardValuePair.Bottom;

    /// <summary>The number that counts.</summary>
    public int Value => ValueOf(id, Orientation);

    public int ReversedValue => ValueOf(id, ReversedOrientation);

    public Orientation ReversedOrientation => Orientation.Reverse();

    public static CardValuePair GetCardValuePair(CardId id) =>
        id.Value is >= 0 and < Count ? Pairs[id.Value] : throw new ArgumentOutOfRangeException(nameof(id), id.Value, null);

    public static int ValueOf(CardId id, Orientation orientation) =>
        orientation == Orientation.Up ? GetCardValuePair(id).Top : GetCardValuePair(id).Bottom;

    public override string ToString() => $"{Value}/{ReversedValue}";
}
