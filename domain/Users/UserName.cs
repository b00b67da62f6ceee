using Ludaro.Engine;
using MessagePack;

namespace ZaboCore;

/// <summary>A name as it was given; its text is what may be shown of it.</summary>
[MessagePackObject]
public readonly record struct UserName([property: Key(0)] string? Value) : IComparable<UserName>, IComparable
{
    public const int MaxLength = 10;

    /// <summary>Cuts the name to its length, never through a character.</summary>
    public static UserName Create(string value) => new(StringUtility.Cut(value, MaxLength));

    public int CompareTo(UserName other) => string.CompareOrdinal(Value, other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    /// <summary>For players to read; tags in it are never obeyed, in whatever text it stands.</summary>
    public override string ToString() =>
        Value == null ? "" : RichMarkup.Literal(NgWordFilter.MaskWithCache(Value, NgWordFilterType.UserName));
}
