using MessagePack;
using MessagePack.Formatters;

namespace VelkTextMaster.Definition;

/// <summary>All texts of one category, in one language. Names are kept as their hashes.</summary>
[MessagePackObject]
public sealed record TextMaster([property: Key(0)] uint Category, [property: Key(1)] LocalizeKeyValue[] Values);

/// <summary>One text and the path of names that leads to it; a text that is used often is kept once.</summary>
[MessagePackObject]
public sealed record LocalizeKeyValue(
    [property: Key(0)] uint[] Key,
    [property: Key(1), MessagePackFormatter(typeof(StringInterningFormatter))] string Value);
