using System.Globalization;
using System.Text.RegularExpressions;

namespace ZaboCore;

public static partial class StringUtility
{
    /// <summary>Takes out everything that looks like markup.</summary>
    public static string RemoveTags(string text) => Markup().Replace(text, "");

    /// <summary>Cuts a text to a length in UTF-16 units, never through a character.</summary>
    public static string Cut(string text, int length)
    {
        if (text.Length <= length)
            return text;
        var end = 0;
        foreach (var start in StringInfo.ParseCombiningCharacters(text))
        {
            if (start <= length)
                end = start;
        }
        if (end == 0)
            end = char.IsHighSurrogate(text[length - 1]) ? length - 1 : length;
        return text[..end];
    }

    [GeneratedRegex("<.*?>")]
    private static partial Regex Markup();
}
