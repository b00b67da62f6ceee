using Ludaro.Engine;
using MessagePack;
using VelkCore;

namespace ZaboCore;

/// <summary>A name as it was given, cut to its length wherever it comes from; its text is what may be shown of it.</summary>
[MessagePackObject]
public readonly record struct UserName(string? Value) : IComparable<UserName>, IComparable, IUnbroken
{
    public const int MaxLength = 10;

    /// <summary>Never ends in the middle of a character.</summary>
    [Key(0)]
    public string? Value { get; } = Value == null ? null : StringUtility.Cut(Value, MaxLength);

    string IUnbroken.Unbroken => RichMarkup.Unbroken(ToString());

    public static UserName Create(string value) => new(value);

    public int CompareTo(UserName other) => string.CompareOrdinal(Value, other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    /// <summary>For players to read; tags in it are never obeyed, in whatever text it stands.</summary>
    public override string ToString() =>
        Value == null ? "" : RichMarkup.Literal(NgWordFilter.MaskWithCache(Value, NgWordFilterType.UserName));
}
