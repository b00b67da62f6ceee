using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Ludaro.Engine;

/// <summary>A stretch of text in one look, with a reading above it or a picture in its place.</summary>
internal readonly record struct TextPiece(
    string Text, Color? Color, float? Size, bool Heavy, string? Reading, int? Picture, bool Underlined = false);

/// <summary>
/// Reads the tags of the program's own texts: <c>&lt;b&gt;</c> for heavy and <c>&lt;u&gt;</c> for underlined letters,
/// <c>&lt;color=#RRGGBB&gt;</c>, <c>&lt;size=14&gt;</c> and <c>&lt;ruby=reading&gt;</c>, each closed with its name, and
/// <c>&lt;sprite=12&gt;</c> for a picture. Anything else between angle brackets is text.
/// </summary>
public static partial class RichMarkup
{
    internal const char WordJoiner = '\u2060';
    private const char NoBreakSpace = '\u00A0';

    /// <summary>A text that is shown as it is, tags and all, whether tags are read or not.</summary>
    public static string Literal(string text) => text.Replace("<", "<\u200D");

    /// <summary>Stays in one line as long as it fits into one, whatever it is written in.</summary>
    public static string Unbroken(string text)
    {
        if (text.All(char.IsAsciiLetterOrDigit))
            return text;
        var characters = StringInfo.GetTextElementEnumerator(text);
        var joined = new StringBuilder();
        while (characters.MoveNext())
            joined.Append(joined.Length > 0 ? WordJoiner : "").Append(characters.GetTextElement());
        return joined.Replace(' ', NoBreakSpace).ToString();
    }

    internal static List<TextPiece> Parse(string text)
    {
        var pieces = new List<TextPiece>();
        var open = new Stack<(string Name, TextPiece Look)>();
        var look = new TextPiece("", null, null, false, null, null);
        var at = 0;
        foreach (Match tag in Tag().Matches(text))
        {
            if (tag.Index > at)
                pieces.Add(look with { Text = text[at..tag.Index] });
            at = tag.Index + tag.Length;
            var name = tag.Groups["name"].Value;
            var value = tag.Groups["value"].Value;
            if (tag.Groups["end"].Length > 0)
            {
                if (open.Any(one => one.Name == name))
                {
                    while (open.Peek().Name != name)
                        open.Pop();
                    look = open.Pop().Look;
                }
                continue;
            }
            if (name == "sprite")
            {
                pieces.Add(look with { Text = "", Picture = int.Parse(value, CultureInfo.InvariantCulture) });
                continue;
            }
            open.Push((name, look));
            look = name switch
            {
                "b" => look with { Heavy = true },
                "u" => look with { Underlined = true },
                "color" => look with { Color = Color.Hex(value) },
                "size" => look with { Size = float.Parse(value, CultureInfo.InvariantCulture) },
                _ => look with { Reading = value },
            };
        }
        if (at < text.Length)
            pieces.Add(look with { Text = text[at..] });
        return pieces;
    }

    [GeneratedRegex("<(?:(?<end>/)(?<name>b|u|color|size|ruby)|(?<name>b|u)|(?<name>sprite)=(?<value>[0-9]{1,6})"
        + "|(?<name>color)=#?(?<value>[0-9A-Fa-f]{6}|[0-9A-Fa-f]{8})|(?<name>size)=(?<value>[0-9]{1,2}(?:\\.[0-9]{1,3})?)"
        + "|(?<name>ruby)=(?<value>[^<>]+))>")]
    private static partial Regex Tag();
}
