using MessagePack;
using VelkCore;
using VelkCore.Random;

namespace VelkMultiplay;

/// <summary>The code under which a room is found: three letters and three digits, or a transport's own name for it.</summary>
[MessagePackObject]
public readonly record struct RoomId([property: Key(0)] string Value) : IComparable<RoomId>, IComparable
{
    /// <summary>Letters that can't be taken for a digit.</summary>
    public const string Alphabet = "ABCDEFGHJKLMNPQRSTUVWXY";
    public const string Number = "0123456789";

    public static RoomId CreateRandom(IRandom? random = null)
    {
        var source = random ?? LinqExtensions.DefaultRandom;
        return new RoomId(string.Concat([
            .. source.SampleWithReplacement(Alphabet.ToCharArray(), 3), .. source.SampleWithReplacement(Number.ToCharArray(), 3)]));
    }

    public bool ValidateBasedOnRandomCreatedRoomIdFormat() =>
        Value is { Length: 6 } && Value[..3].All(Alphabet.Contains) && Value[3..].All(Number.Contains);

    public int CompareTo(RoomId other) => string.CompareOrdinal(Value, other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value;
}
