/*
 * Holds one row of a table and checks it: names must not be empty, and each translation must
 * exist, have balanced braces and use the same placeholders as the first language. Faults yields
 * messages without a place, and the caller adds file and line.
 */
using System.Text.RegularExpressions;

namespace Ludaro.Texts;

/// <summary>One text in all languages.</summary>
public sealed partial record TextRow(string Category, string Key, string[] Texts)
{
    /// <summary>The names that lead to the text.</summary>
    public string[] Path => Key.Split('/');

    public IEnumerable<string> Faults()
    {
        if (Category.Length == 0 || Path.Contains(""))
            yield return "a category or key without a name";
        var expected = Placeholders(Texts[0]);
        foreach (var (text, language) in Texts.Zip(TextTables.Languages))
        {
            var placeholders = Placeholders(text);
            // An empty text has balanced braces and no placeholders, so this test comes first to
            // name the real cause.
            if (string.IsNullOrWhiteSpace(text))
                yield return $"'{Key}' lacks a translation in {language}";
            else if (placeholders == null)
                yield return $"'{Key}' has an unbalanced brace in {language}";
            else if (expected != null && placeholders != expected)
                yield return $"'{Key}' has other placeholders in {language} than in {TextTables.Languages[0]}";
        }
    }

    /// <summary>Null when the braces make no sense.</summary>
    private static string? Placeholders(string text) => Format().Match(text) is { Success: true } match
        ? string.Join(' ', match.Groups[1].Captures.Select(number => number.Value).Distinct().Order())
        : null;

    /// <summary>
    /// Doubled braces are literal text. Only the number is captured, so "{1:0} of {0}, {1}" gives
    /// "0 1": format, order and repetition don't count.
    /// </summary>
    [GeneratedRegex(@"^(?:[^{}]|\{\{|\}\}|\{(\d+)(?:[,:][^{}]*)?\})*$")]
    private static partial Regex Format();
}
