/*
 * Wraps the plain numbers of cards, chips and tags in types of their own, so that one can't be
 * passed for another. Each compares by its number, which is what keeps the sorted tables of
 * Constant in numeric order.
 */
using MessagePack;

namespace Game.Pindle;

/// <summary>A card with a phrase: 1 to 80.</summary>
[MessagePackObject]
public readonly record struct CardId([property: Key(0)] int Value) : IComparable<CardId>, IComparable
{
    public int CompareTo(CardId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    /// <summary>Under which its phrase is found.</summary>
    public uint GetTranslateKey() => HashedId.ToHash($"{Value}");

    /// <summary>
    /// Replaces the text that a record makes by itself: the state and the notes show 54, not CardId
    /// { Value = 54 }.
    /// </summary>
    public override string ToString() => Value.ToString();
}

/// <summary>The phrase of a card.</summary>
public readonly record struct PindleCardId(uint Value) : IHashedId;

/// <summary>
/// FaceParts knows the numbers 0 to 27; the flow checks a chip against it before its layout is
/// taken.
/// </summary>
[MessagePackObject]
public readonly record struct ChipId([property: Key(0)] int Value) : IComparable<ChipId>, IComparable
{
    public int CompareTo(ChipId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString();
}

[MessagePackObject]
public readonly record struct TagId([property: Key(0)] int Value) : IComparable<TagId>, IComparable
{
    public int CompareTo(TagId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString();
}
