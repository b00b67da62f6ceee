using System.Text.RegularExpressions;

namespace Ludaro.Texts;

/// <summary>What authors needn't think of while they write.</summary>
public static partial class Typography
{
    private const string NoBreak = "\u00A0";

    /// <summary>In French, signs stand apart from their words and yet in the same line.</summary>
    public static string Set(string text, string language) => language == "fr" ? FrenchSpace().Replace(text, NoBreak) : text;

    [GeneratedRegex("(?<=«) | (?=[:;!?»])")]
    private static partial Regex FrenchSpace();
}
