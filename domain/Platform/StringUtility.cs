using System.Text.RegularExpressions;

namespace ZaboCore;

public static partial class StringUtility
{
    /// <summary>Takes out everything that looks like markup.</summary>
    public static string RemoveTags(string text) => Markup().Replace(text, "");

    [GeneratedRegex("<.*?>")]
    private static partial Regex Markup();
}
