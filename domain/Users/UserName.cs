using System.Globalization;
using Ludaro.Engine;
using MessagePack;

namespace ZaboCore;

/// <summary>A name as it was given; its text is what may be shown of it.</summary>
[MessagePackObject]
public readonly record struct UserName([property: Key(0)] string? Value) : IComparable<UserName>, IComparable
{
    public const int MaxLength = 10;

    /// <summary>Cuts the name to its length, never through a character.</summary>
    public static UserName Create(string value)
    {
        if (value.Length <= MaxLength)
            return new UserName(value);
        var end = 0;
        foreach (var start in StringInfo.ParseCombiningCharacters(value).Append(value.Length))
        {
            if (start <= MaxLength)
                end = start;
        }
        if (end == 0)
            end = char.IsHighSurrogate(value[MaxLength - 1]) ? MaxLength - 1 : MaxLength;
        return new UserName(value[..end]);
    }

    public int CompareTo(UserName other) => string.CompareOrdinal(Value, other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    /// <summary>For players to read; tags in it are never obeyed, in whatever text it stands.</summary>
    public override string ToString() =>
        Value == null ? "" : RichMarkup.Literal(NgWordFilter.MaskWithCache(Value, NgWordFilterType.UserName));
}
