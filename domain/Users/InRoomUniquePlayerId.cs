/*
 * Names a player by a random number instead of a hashed name, with equality, order and text taken
 * from that number.
 */
using MessagePack;
using VelkCore.Random;

namespace ZaboCore;

/// <summary>A seat's player within one room.</summary>
[MessagePackObject]
public readonly record struct InRoomUniquePlayerId([property: Key(0)] uint Value)
    : IHashedId, IComparable<InRoomUniquePlayerId>, IComparable
{
    /// <summary>
    /// Draws from the shared random source with int.MaxValue as bound.
    /// </summary>
    public static InRoomUniquePlayerId Random() => new((uint)LinqExtensions.DefaultRandom.NextRange(int.MaxValue));

    public int CompareTo(InRoomUniquePlayerId other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString();
}
